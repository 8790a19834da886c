/*
 * Copies the player's lives into properties for the hearts and writes either the surplus or the
 * time beside them, afresh at each Refresh().
 */
#include "minigame/host/jigsaw/MatchHearts.h"
#include "minigame/host/MatchLives.h"

REGISTER(MatchHearts)

void MatchHearts::onCreated() { MatchLives::Follow(this, &MatchHearts::Refresh); }

void MatchHearts::Refresh()
{
    auto& player = Match::GameManager::Instance();
    m_lives = player.Power();
    m_endless = player.IsPowerUnlimit();
    m_places = player.PowerMaxValue();
    emit changed();
    // 7 lives on 5 places show "+2"; with 5 or fewer, or endless ones, the time is shown.
    const int more = m_endless ? 0 : m_lives - m_places;
    time->SetText(more > 0 ? QString("+%1").arg(more) : MatchLives::TimeLeft());
    plate->setVisible(!time->text().isEmpty());
}
