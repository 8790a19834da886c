#include "minigame/host/OwnCounters.h"
#include "ui/panels/UISystem.h"

bool OwnCounters::Refresh(bool isInFront, double seconds)
{
    constexpr double flight = 1.5; // seconds that prizes take to fly once their popup has gone
    auto& panels = UISystem::Instance();
    m_untilTheyLand = panels.TryGetUIOnlyOpen("UIPanel_ShowRewards") ? flight : m_untilTheyLand - seconds;
    const bool haveRoom = isInFront && m_untilTheyLand < 0;
    if (haveRoom)
        panels.HideTopResource();
    else
        panels.ShowTopResource();
    return haveRoom;
}
