#include "game/menu/pages/Page_Dungeon.h"
#include "base/AssetSystem.h"
#include "engine/drawing/Burst.h"
#include "engine/run/Loop.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/menu/pages/BranchItem.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/seasons/boards/DungeonSystem.h"
#include "game/seasons/boards/FestivalSystem.h"
#include "sdk/core/time/TimerSystem.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(Page_Dungeon)

using L = MergeLevelType;

static L openDay()
{
    const auto& daily = DailyActiveSystem::Instance();
    return daily.GetNoComplete() ? daily.Daily_Type() : L::none;
}

void Page_Dungeon::InitUI()
{
    m_stands = { { "BranchItem", [] { return FestivalSystem::Instance().OpenFestival(); } }, { "DailyGoItem", openDay },
        { "BranchItem", BranchItem::OpenSeason } };
    for (const auto& dungeon : DungeonDefinition::All())
        m_stands << Stand { "DungeonItem", [this, board = dungeon.type] {
                               const auto all = DungeonSystem::Instance().GetCurrentDungeonState();
                               const bool isThere = std::ranges::any_of(all, [&](auto& one) {
                                   return one.definition->type == board
                                       && (one.state != DungeonState::finished || board == m_completed);
                               });
                               return isThere ? board : L::none;
                           } };
    DungeonSystem::Instance().CheckDungeonEventByComplete.listen(this, [this](L board) { m_completed = board; });
    connect(layout, &QQuickItem::heightChanged, this, [this] { SwallowTaps(.3); }); // stalls slide under the finger
    connect(scroll, SIGNAL(contentYChanged()), this, SLOT(GreetWhoeverStandsInTheMiddle()));
}

void Page_Dungeon::Refresh()
{
    for (auto& [address, board, stall] : m_stands)
        if (const L open = board(); stall && !stall->IsClosing()) {
            stall->setVisible(open != L::none);
            if (open != L::none)
                stall->Show(open);
        }
    stage->Refresh();
    loop().startSteps(this, [this] { return MakeStalls(); })->outlivesHiding = true;
}

Steps Page_Dungeon::MakeStalls() // one stall in each frame, so that no frame takes long
{
    for (int i = 0; i < m_stands.size(); ++i) {
        auto& stand = m_stands[i];
        const L open = stand.board();
        if (stand.stall || open == L::none)
            continue;
        stand.stall = qobject_cast<StallItem*>(AssetSystem::Instance().Instantiate(stand.address, layout));
        for (int next = i + 1; next < m_stands.size(); ++next)
            if (auto* below = m_stands[next].stall.get()) {
                stand.stall->stackBefore(below);
                break;
            }
        connect(stand.stall, &StallItem::entered, this, [this, stall = stand.stall.get()] { RunInto(stall); });
        connect(stand.stall, &StallItem::gone, this, &Page_Dungeon::Refresh);
        stand.stall->Show(open);
        co_await WaitFrame {};
    }
}

void Page_Dungeon::OnEnter()
{
    int open = 0;
    for (const auto& stand : m_stands)
        // If a finger has drawn the page in, the player has seen the stalls open already.
        if (stand.stall && stand.stall->isVisible() && !IsInSight())
            stand.stall->RollOut(.06 * open++);
}

void Page_Dungeon::onEnabled()
{
    MenuPage::onEnabled();
    DailyActiveSystem::Instance().refreshDaily.listen(this, &Page_Dungeon::Refresh);
    BranchSystem::Instance().refreshed.listen(this, &Page_Dungeon::Refresh);
    FestivalSystem::Instance().refreshed.listen(this, &Page_Dungeon::Refresh);
    DungeonSystem::Instance().CheckDungeonEventByOpen.listen(this, &Page_Dungeon::Refresh);
    Quelto::TimerSystem::Instance().OnUpdatePerSecond.listen(stage.get(), &FairStage::Refresh); // midnight may come
    Refresh();
    if (m_completed != L::none)
        loop().startSteps(this, [this] { return ShowCompleted(); });
}

void Page_Dungeon::onDisabled()
{
    DailyActiveSystem::Instance().refreshDaily.forget(this);
    BranchSystem::Instance().refreshed.forget(this);
    FestivalSystem::Instance().refreshed.forget(this);
    DungeonSystem::Instance().CheckDungeonEventByOpen.forget(this);
    Quelto::TimerSystem::Instance().OnUpdatePerSecond.forget(stage.get());
    MenuPage::onDisabled();
}

static double middleOf(const QQuickItem* item) { return item->y() + item->height() / 2; }

void Page_Dungeon::GreetWhoeverStandsInTheMiddle()
{
    const double middle = layout->mapFromItem(this, { 0, height() / 2 }).y();
    for (const auto& stand : m_stands)
        if (auto* stall = stand.stall.get(); stall && stall->isVisible() && std::abs(middleOf(stall) - middle) < 120)
            if (std::exchange(m_greeted, stall) != stall)
                stall->Greet();
}

void Page_Dungeon::GlideTo(const StallItem* stall)
{
    const double from = scroll->property("contentY").toDouble(), start = -scroll->property("topMargin").toDouble(),
                 end = scroll->property("contentHeight").toDouble() - scroll->height(),
                 to = std::clamp(middleOf(stall) - height() / 2, start, std::max(start, end));
    const auto glide = [=, this](double share) { scroll->setProperty("contentY", std::lerp(from, to, share)); };
    motion::play(tw::value(.5, glide, QEasingCurve::InOutQuad), scroll);
    SwallowTaps(.8); // other stalls slide under the finger
}

// The page grows towards the stall that the player enters, until the curtain has come down.
void Page_Dungeon::RunInto(const StallItem* stall)
{
    const QPointF middle = boundingRect().center(), away = mapFromItem(stall, stall->boundingRect().center()) - middle;
    const auto run = [=, nudge = Nudge::Of(this)](double share) {
        const double scale = 1 + share;
        nudge->pose = { .stretch { scale, scale }, .shift = (1 - share - scale) * away };
        nudge->update();
    };
    motion::play(tw::value(.3, run), this)->killed = [run] { run(0); };
}

// Scrolls to the expedition that the player has completed, and closes its stall.
Steps Page_Dungeon::ShowCompleted()
{
    co_await WaitSeconds { .7 };
    const auto stand = std::ranges::find_if(m_stands, [this](auto& one) { return one.board() == m_completed; });
    if (stand == m_stands.end() || !stand->stall)
        co_return;
    const QPointer<StallItem> stall = stand->stall;
    GlideTo(stall);
    co_await WaitSeconds { .6 };
    confetti->setPosition(confetti->parentItem()->mapFromItem(stall, stall->boundingRect().center()));
    confetti->play(60);
    m_completed = L::none;
    co_await WaitSeconds { 1.5 };
    stall->Close();
}
