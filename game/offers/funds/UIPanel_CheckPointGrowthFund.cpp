/*
 * Lists the levels of one group of the town fund, the lowest at the ground, with the group's price
 * or a mark that it is bought. OnShowUI collects the rows, adds up their progress and lets the
 * vine grow to that sum; GrowTo passes each step to the cells, and `m_reached` keeps it for cells
 * bound later. The purchase event is heard from OnShowUI to OnHideUI and refreshes price and
 * cells.
 */
#include "game/offers/funds/UIPanel_CheckPointGrowthFund.h"
#include "base/Localization.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/offers/funds/GrowthFundManager.h"
#include "game/offers/funds/Item_CheckPointGrowthFund.h"
#include "sdk/core/run/EventManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_CheckPointGrowthFund)

using Localization::Translate;
using Quelto::EventManager;

constexpr double townRow = 250, ground = 130; // ground: room below the last row for the window box's flowers
constexpr auto bought = "CheckPointGrowthFundBuyRefresh";

static const GrowthFund& townFund() { return funds().CheckPointFund(); }

void UIPanel_CheckPointGrowthFund::OnInitUI()
{
    UIPanelBase::OnInitUI();
    scrollManager->count = [this] { return int(m_rows.size()); };
    // With 3 rows in a view 1000 high the lowest gets max(380, 1000 - 500) = 500, so that a short
    // list still fills the view.
    scrollManager->sizeAt = [this](int row) {
        const int above = int(m_rows.size()) - 1; // the lowest row reaches down to the ground
        return row < above ? townRow : std::max(townRow + ground, scrollManager->height() - above * townRow);
    };
    // The list counts from the top, cells from the ground: of 5 rows, list row 4 becomes cell row
    // 0. SetData comes first, as Grow works with the row it stores.
    scrollManager->bind = [this](QQuickItem* item, int row) {
        auto* cell = static_cast<Item_CheckPointGrowthFund*>(item);
        cell->SetData(m_rows[row], int(m_rows.size()) - 1 - row);
        cell->Grow(m_reached);
    };
    connect(scrollManager->view, &QQuickItem::heightChanged, this, [this] { scrollManager->changed(0); });
}

Steps UIPanel_CheckPointGrowthFund::OnShowUI()
{
    t_title->SetText(Translate("LevelPass/Title"));
    t_tips->SetText(Translate("LevelPass/Tip"));
    t_level->SetText(Translate("GrowthFund/Level", { QString::number(TaskGoalsManager::Instance().curLevelIndex()) }));
    t_buyTitle->SetText(Translate("GrowthFund/AllGold"));
    t_bought->SetText(Translate("GrowthFund/Yours"));
    EventManager::RegisterEvent(bought, this, &UIPanel_CheckPointGrowthFund::RefreshAfterBuyGroup);

    curGroup = funds().GetCPCurGroup();
    m_rows.clear();
    double reached = 0;
    for (const auto& step : townFund().Steps())
        if (townFund().GroupOf(step.key)->group == curGroup) {
            m_rows.prepend(step);
            // Progress values of 1, 1 and .4 make 2.4: two flowers open, and the third is next.
            reached += funds().GetCheckPointProgressValue(step.key);
        }
    const auto isReady = [](const auto& step) { return townFund().IsReady(step.key); };
    const auto lowest = std::find_if(m_rows.rbegin(), m_rows.rend(), isReady);
    // Cells bound by the reload start bare; the tween below then grows them to `reached`.
    m_reached = 0;
    scrollManager->reload();
    // A reverse iterator's base lies one place further on, hence the - 1: if row 3 is the lowest
    // one ready, the base is 4. If none is ready, rbegin leads to the last row, at the ground.
    scrollManager->jump(int((lowest == m_rows.rend() ? m_rows.rbegin() : lowest).base() - m_rows.begin()) - 1);
    Refresh();
    motion::play(tw::value(
                     .7, [=, this](double share) { GrowTo(reached * share); }, QEasingCurve::OutQuad),
        this);

    co_await UIPanelBase::OnShowUI();
    funds().SettlePastGroups({ .desc = Translate("LevelPass/Left") });
}

Steps UIPanel_CheckPointGrowthFund::OnHideUI()
{
    EventManager::UnregisterEvent(bought, this, &UIPanel_CheckPointGrowthFund::RefreshAfterBuyGroup);
    co_await UIPanelBase::OnHideUI();
}

void UIPanel_CheckPointGrowthFund::Refresh()
{
    const bool isBought = townFund().IsBought(curGroup);
    btn_buy->setVisible(!isBought && townFund().Pack(curGroup).IsValid());
    go_bought->setVisible(isBought);
    if (!m_rows.isEmpty())
        t_levels->SetText(Translate(
            "GrowthFund/Levels", { QString::number(m_rows.last().key), QString::number(m_rows.first().key) }));
    if (!isBought)
        btn_buy->Sell(townFund().Pack(curGroup));
}

void UIPanel_CheckPointGrowthFund::RefreshAfterBuyGroup()
{
    Refresh();
    for (auto* cell : scrollManager->cells<Item_CheckPointGrowthFund>())
        cell->Refresh();
}

void UIPanel_CheckPointGrowthFund::GrowTo(double reached)
{
    m_reached = reached;
    for (auto* cell : scrollManager->cells<Item_CheckPointGrowthFund>())
        cell->Grow(reached);
}
