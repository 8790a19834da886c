/*
 * Builds a cell for each reward of the parcel, lets the cells pop in one after another, and passes
 * cells and ticket on when the player taps or the time is up. The ticket in the panel's data
 * decides who gives the rewards: Collect() moves it to GameManager, while OnHideUI() lets go of
 * one that is still there.
 */
#include "game/shell/rewards/UIPanel_ShowRewards.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/Item_Reward.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_ShowRewards)

void UIPanel_ShowRewards::OnInitUI()
{
    UIPanelBase::OnInitUI();
    textTitle->SetText(Localization::Translate("Obj/Main/Tasks/Text2"));
    btnClose->SetText(Localization::Translate("Obj/Chain/DiacoverDescribe5"));
    btnClose->onClick = [this] { Collect(); };

    const auto* request = data<ShowRewardsData>();
    const auto* parcel = OwedRewards::Instance().Find(*request->parcel);
    if (!parcel)
        return;
    t_desc->SetText(request->desc);
    for (const auto& reward : parcel->rewards) {
        auto* cell = qobject_cast<Item_Reward*>(AssetSystem::Instance().Instantiate("Item_Reward", groupTrans));
        cell->SetData(reward, request->isDouble, int(m_cells.size()));
        m_cells << cell;
    }
    Arrange();
}

void UIPanel_ShowRewards::Arrange() // in rows of nearly equal length, each in the middle
{
    constexpr double gap = 24;
    auto cells = m_cells;
    // Works on a copy: hidden cells leave no gap, but stay in m_cells.
    cells.removeIf([](auto* cell) { return !cell->isVisible(); });
    // Five cells make 2 rows of at most 3. In the second row one is missing, so its two cells move
    // right by half a place. Thirteen cells may stand 5 in a row, which gives rows of 5, 5 and 3.
    const int count = int(cells.size()), most = count > 12 ? 5 : 4;
    const int rows = (count + most - 1) / most, inRow = rows ? (count + rows - 1) / rows : 0;
    for (int i = 0; i < count; ++i) {
        const int missing = std::max(0, (i / inRow + 1) * inRow - count);
        const QSizeF place = cells[i]->size() + QSizeF(gap, gap);
        cells[i]->setPosition({ (i % inRow + missing / 2.) * place.width(), i / inRow * place.height() });
        groupTrans->setSize({ inRow * place.width() - gap, rows * place.height() - gap });
    }
}

static void pop(QQuickItem* item, double delay)
{
    motion::play(tw::scale(item, 1, .3, QEasingCurve::OutBack), item)->delay = delay;
}

Steps UIPanel_ShowRewards::OnShowUI()
{
    // Shrunk before the popup opens, or all would be seen at full size until their turn to pop in.
    btnClose->setScale(0);
    for (auto* cell : m_cells)
        cell->setScale(0);
    co_await UIPanelBase::OnShowUI();
    for (int i = 0; i < m_cells.size(); ++i)
        pop(m_cells[i], .3 + .07 * i);
    co_await WaitSeconds { .35, true }; // until it has opened, the popup is drawn as one picture
    confetti->play(40);
    co_await WaitSeconds { .65, true }; // the button comes late, so that nobody taps the prizes away unseen
    pop(btnClose, 0);
    if (const double stays = data<ShowRewardsData>()->stays; stays > 0)
        loop().after(stays, this, [this] {
            // The player may have tapped while the timer ran. Collect() has then disabled the
            // button and given the ticket away, so it must not run again.
            if (mainGroup->isEnabled() && btnClose->isEnabled()) // in sight, and not tapped yet
                Collect();
        });
}

Steps UIPanel_ShowRewards::OnHideUI()
{
    // After Collect() this is empty already. Otherwise the ticket goes before the closing is
    // awaited, so that the rewards needn't wait for it.
    data<ShowRewardsData>()->parcel.reset();
    co_await UIPanelBase::OnHideUI();
}

void UIPanel_ShowRewards::Collect()
{
    // The popup stays for another half second, in which a second tap would hand over an empty
    // ticket.
    btnClose->setEnabled(false);
    loop().after(.5, this, [this] { Close(); });
    auto* request = data<ShowRewardsData>();
    for (auto* cell : m_cells) // the cells still fly when the popup has closed
        reparentInPlace(cell, UISystem::Instance().GetUIParent(UIShowLayer::Top));
    for (QQuickItem* rest : { static_cast<QQuickItem*>(btnClose), static_cast<QQuickItem*>(t_desc) })
        motion::play(tw::scale(rest, 0, .3), rest);
    // The exchange empties the panel's ticket, so from here on the popup no longer keeps the
    // parcel open, and closing it gives nothing early.
    GameManager::Instance().GiveRewardByPopup(std::exchange(request->parcel, {}), m_cells, request->cb);
}
