/*
 * Plays the open board by making the same choice over and over until the event's target is met:
 * use a free consumable, else merge a pair, else tap a container, else let ten seconds go by.
 * Use(), Merge() and TapProducer() do one action at most and return at once, because the list they
 * walk may be out of date after it. Each action moves the clocks on through Pass(), so energy
 * grows back while he plays. PlayToAim() has to set m_event and empty m_day first, since
 * IsWanted() and the tally rely on them.
 */
#include "tests/game/events/DailyPlayer.h"
#include "engine/Clock.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/items/MergeItemChain.h"
#include "game/shell/wallet/Currencies.h"

using Item = MergeItemDefinition;

static MergeMapData& board() { return *MergeMapData::Open(); }
static const QList<MergeItemPtr> items() { return board().Items().items(); } // as they are now: they change meanwhile

void DailyPlayer::Pass(int seconds)
{
    m_day.hours += seconds / 3600.;
    // The server's clock is set to the phone's, so a difference between the two is gone after the
    // first step.
    clocks().device.set(clocks().device.now() + seconds * 1000);
    clocks().server.set(clocks().device.now());
    Currencies::Instance().RefreshEnergyValue();
    BoardRules::Tick();
}

// Nobody merges away what the host has asked for.
bool DailyPlayer::IsWanted(const MergeItemData& item) const
{
    return std::ranges::any_of(m_event->AmiMergeItems, [&](auto& aim) { return aim.name == item.PrefabName(); });
}

// Energy and coins; hearts once they can't grow any more.
bool DailyPlayer::Use()
{
    for (const auto& item : items())
        if (item->IsFree() && item->Definition.CategoryType == Item::consumable
            && (!item->Definition.Strength.IsRewardLove() || !item->CanMerge())) {
            if (item->Definition.Strength.IsRewardEnergy())
                m_day.energy -= item->Definition.Strength.num;
            BoardRules::Tap(item);
            ++m_day.taps;
            Pass(1);
            return true;
        }
    return false;
}

bool DailyPlayer::Merge()
{
    for (const bool isFind : { true, false }) // what frees something comes first
        for (const auto& item : items())
            if (item->IsFree() && !IsWanted(*item))
                for (const auto& other : items())
                    if (other->IsLocked == isFind && item->CanMergeWith(*other)) {
                        BoardRules::Drop(item, other->GridPos);
                        ++m_day.drags;
                        Pass(2);
                        if (isFind)
                            m_day.lastFind = Minutes();
                        return true;
                    }
    return false;
}

bool DailyPlayer::TapProducer()
{
    for (const auto& item : items())
        if (item->IsFree() && item->Definition.CategoryType == Item::container && item->CanSpawnItem()) {
            for (const auto& event : BoardRules::Tap(item))
                if (event.kind == BoardEvent::NoEnergy) {
                    // These 12,000 seconds, 3 hours and 20 minutes, go into hours but not into
                    // rest, so Minutes() doesn't take them for playing. The tap that found no
                    // energy still counts as one below.
                    Pass(100 * 120);
                    ++m_day.sittings;
                } else if (event.kind == BoardEvent::NoRoom)
                    throw std::logic_error("the board is full");
                else if (event.kind == BoardEvent::Thrown)
                    ++m_day.energy;
            ++m_day.taps;
            Pass(1);
            return true;
        }
    return false;
}

double DailyPlayer::Minutes() const { return (m_day.taps + 2.5 * m_day.drags + m_day.rest) / 60.; }

DailyPlayer::Day DailyPlayer::PlayToAim()
{
    const auto& event = DailyActiveSystem::Instance();
    m_event = DailyDefinition::Find(event.Daily_Type());
    m_day = {};
    while (!event.IsTargetMet())
        if (!Use() && !Merge() && !TapProducer()) {
            Pass(10);
            m_day.rest += 10;
        }
    m_day.minutes = Minutes();
    return m_day;
}
