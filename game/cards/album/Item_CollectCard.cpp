/*
 * Shows one card that opens large when tapped. InitCard only stores the name; RefreshCard brings
 * it to the face. For an entrance, Await hides the face and Slap later drops it into place.
 */
#include "game/cards/album/Item_CollectCard.h"
#include "base/AudioManager.h"
#include "game/cards/album/UIPanel_CardTipData_Vorl.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(Item_CollectCard)

void Item_CollectCard::onCreated()
{
    // The name is read at the tap, so a later InitCard is followed.
    onClick = [this] { UISystem::Instance().ShowUI(UIPanel_CardTipData_Vorl(m_card), { .skipHide = true }); };
}

void Item_CollectCard::RefreshCard()
{
    setObjectName(m_card);
    face->Show(m_card);
}

bool Item_CollectCard::Shines() const { return face->golden() && face->side() == CardFace::Front; }

void Item_CollectCard::Await()
{
    m_isAwaited = true;
    face->setOpacity(0);
}

bool Item_CollectCard::Slap(double delay)
{
    // Clears the mark, so a second Slap neither moves the card nor sounds again.
    if (!std::exchange(m_isAwaited, false))
        return false;
    const auto fall = [this](double share) {
        // Fully visible halfway down, when the scale is still 1.2.
        face->setOpacity(std::min(1., share * 2));
        face->setScale(1.4 - .4 * share);
    };
    const auto story = tw::sequence();
    story->interval(delay).append(tw::value(.2, fall, QEasingCurve::InQuad)).call([] {
        AudioManager::PlayEffect(&AudioClipSO::put_down);
    });
    motion::play(story, face);
    return true;
}
