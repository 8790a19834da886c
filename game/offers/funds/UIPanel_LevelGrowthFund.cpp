#include "game/offers/funds/UIPanel_LevelGrowthFund.h"
#include "base/Localization.h"
#include "game/offers/funds/GrowthFundManager.h"
#include "game/offers/funds/Item_LevelGrowthFund.h"
#include "game/shell/player/MergeLevelDefinition.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/core/run/EventManager.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_LevelGrowthFund)

using Localization::Translate;
using Quelto::EventManager;

constexpr double rowHeight = 250, flowers = 130; // those of the window box stand in front of the last row
constexpr int above = 3;                         // levels that stay in view above the next one
static constexpr const char* changed = "LevelGFRedTipRefresh";

static const GrowthFund& fund() { return GrowthFundManager::Instance().LevelFund(); }
static int passedLevels()
{
    const int experience = PlayerData::Instance().Experience;
    return int(std::ranges::count_if(MergeLevelDefinition::All(), [=](auto& row) { return row.AllExp <= experience; }));
}

void UIPanel_LevelGrowthFund::OnInitUI()
{
    UIPanelBase::OnInitUI();
    scrollManager->count = [this] { return int(m_rows.size()); };
    scrollManager->sizeAt = [this](int row) { return row + 1 < m_rows.size() ? rowHeight : rowHeight + flowers; };
    scrollManager->bind = [this](QQuickItem* item, int row) {
        auto* cell = static_cast<Item_LevelGrowthFund*>(item);
        cell->SetData(m_rows[row], row);
        cell->Grow(m_reached, m_isGrowing);
        cell->Refresh();
    };
    connect(scrollManager->view, SIGNAL(contentYChanged()), this, SLOT(Follow()));
    go_animMask->onPress = [this](QPointF) {
        if (m_growth)
            m_growth->kill(true);
    };
}

Steps UIPanel_LevelGrowthFund::OnShowUI()
{
    t_title->SetText(Translate("PlayerLevelPass/Title"));
    t_free->SetText(Translate("GrowthFund/Free"));
    t_vip->SetText(Translate("GrowthFund/Gold"));
    t_levelBuyTitle->SetText(Translate("GrowthFund/AllGold"));
    t_bought->SetText(Translate("GrowthFund/Yours"));
    EventManager::RegisterEvent(changed, this, &UIPanel_LevelGrowthFund::Refresh);

    m_rows = fund().Steps();
    const int experience = PlayerData::Instance().Experience, passed = passedLevels();
    m_isGrowing = save_AnimIndex < passed;
    m_reached = m_isGrowing ? save_AnimIndex : passed;
    go_animMask->setVisible(m_isGrowing);
    SetProgressText(std::min<int>(save_AnimExp, experience)); // there may be less, of another saved game
    scrollManager->reload();
    const int claimable = m_isGrowing ? 0 : GrowthFundManager::Instance().LevelHasReward();
    scrollManager->jump(claimable ? claimable - 1 : std::max(0, int(m_reached) - above));
    m_group = 0;
    Follow();

    co_await UIPanelBase::OnShowUI();
    ShowGains();
}

Steps UIPanel_LevelGrowthFund::OnHideUI()
{
    EventManager::UnregisterEvent(changed, this, &UIPanel_LevelGrowthFund::Refresh);
    if (const auto growth = std::exchange(m_growth, {}))
        growth->kill(); // the next time shows it anew
    co_await UIPanelBase::OnHideUI();
}

void UIPanel_LevelGrowthFund::SetProgressText(int experience)
{
    const auto* level = MergeLevelDefinition::OfExperience(experience);
    if (!level)
        return;
    const int has = std::min(experience - (level->AllExp - level->CountExp), level->CountExp);
    const bool isLast = level->level == MergeLevelDefinition::maxLevel();
    t_level->SetText(Translate("GrowthFund/Level", { QString::number(level->level) }));
    t_missing->SetText(isLast ? QString()
                              : Translate("GrowthFund/Missing",
                                  { QString::number(level->CountExp - has), QString::number(level->level + 1) }));
    t_levelProgress->SetText(QString("%1 / %2").arg(has).arg(level->CountExp));
    t_levelProgress->JumpTo(double(has) / level->CountExp);
}

// ---- The group in view

void UIPanel_LevelGrowthFund::Follow()
{
    const int row = scrollManager->rowAt(scrollManager->position() + (scrollManager->height() - flowers) / 2);
    const auto* group = row < m_rows.size() ? fund().GroupOf(m_rows[row].key) : nullptr;
    if (group && group->group != m_group)
        ShowGroup(*group);
}

void UIPanel_LevelGrowthFund::ShowGroup(const GrowthFundGroupInfo& group)
{
    const bool isFirst = !std::exchange(m_group, group.group);
    const auto isIn = [&](const auto& step) { return group.defList.contains(step.key); };
    const auto first = std::find_if(m_rows.begin(), m_rows.end(), isIn);
    const double top = (first - m_rows.begin()) * rowHeight, from = trellis->y(), before = trellis->height(),
                 height = std::count_if(first, m_rows.end(), isIn) * rowHeight;
    const auto glide = [=, this](double share) {
        trellis->setY(from + (top - from) * share);
        trellis->setHeight(before + (height - before) * share);
    };
    tw::kill(trellis);
    if (isFirst)
        glide(1);
    else {
        motion::play(tw::value(.25, glide, QEasingCurve::OutCubic), trellis);
        buyBar->SwallowTaps(.3);
    }
    RefreshShowGroupInfo();
}

void UIPanel_LevelGrowthFund::RefreshShowGroupInfo()
{
    const auto isIn = [this](const auto& step) { return fund().GroupOf(step.key)->group == m_group; };
    const auto first = std::find_if(m_rows.begin(), m_rows.end(), isIn);
    const auto last = std::find_if(m_rows.rbegin(), m_rows.rend(), isIn);
    if (first == m_rows.end())
        return;
    const bool isBought = fund().IsBought(m_group);
    btn_buyGroup->setVisible(!isBought);
    go_bought->setVisible(isBought);
    t_levels->SetText(Translate("GrowthFund/Levels", { QString::number(first->key), QString::number(last->key) }));
    if (!isBought)
        btn_buyGroup->Sell(fund().Pack(m_group));
}

void UIPanel_LevelGrowthFund::Refresh()
{
    RefreshShowGroupInfo();
    if (!m_isGrowing)
        GrowTo(passedLevels());
    for (auto* cell : Cells())
        cell->Refresh();
}

// ---- What he has gained since

QList<Item_LevelGrowthFund*> UIPanel_LevelGrowthFund::Cells() const
{
    QList<Item_LevelGrowthFund*> cells;
    for (int row = 0; row < m_rows.size(); ++row)
        if (auto* cell = scrollManager->cellOf(row))
            cells << static_cast<Item_LevelGrowthFund*>(cell);
    return cells;
}

void UIPanel_LevelGrowthFund::GrowTo(double reached)
{
    m_reached = reached;
    for (auto* cell : Cells())
        cell->Grow(reached, m_isGrowing);
}

void UIPanel_LevelGrowthFund::ShowGains()
{
    const int to = PlayerData::Instance().Experience, from = std::min<int>(save_AnimExp, to);
    const auto story = tw::sequence();
    if (from < to)
        story->interval(.5)
            .append(tw::value(
                .5, [=, this](double share) { SetProgressText(from + int((to - from) * share)); },
                QEasingCurve::Linear))
            .call([=, this] { save_AnimExp = to; });
    if (m_isGrowing) {
        const int before = save_AnimIndex, after = passedLevels();
        const double seconds = std::min(2., .5 * (after - before));
        const auto grow = [=, this](double share) { GrowTo(before + (after - before) * share); };
        story->call([=, this] { scrollManager->jump(std::max(0, after - above), seconds, QEasingCurve::Linear); })
            .append(tw::value(seconds, grow, QEasingCurve::Linear))
            .call([=, this] { EndGrowth(after); });
    }
    m_growth = motion::play(story, this);
}

void UIPanel_LevelGrowthFund::EndGrowth(int reached)
{
    save_AnimIndex = reached;
    m_isGrowing = false;
    go_animMask->setVisible(false);
    scrollManager->jump(std::max(0, reached - above)); // it may have been cut short
    GrowTo(reached);
    for (auto* cell : Cells())
        cell->ShowAllBtn();
    SwallowTaps(.3);
    if (PlayerData::Instance().CurExpLevel() == 2)
        UI_TutorManager::Instance().TeachOnce("YurnLevelReward2");
}
