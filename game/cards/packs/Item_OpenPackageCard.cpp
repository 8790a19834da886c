/*
 * Moves one card through its life in an opened pack: RefreshCard gives it its face, Fly throws it
 * out of the pack, Turn shows its face and Gather draws it together with the others. The flight is
 * played on the card itself and the turn on its face, so the two can overlap and Rest can end them
 * one after the other.
 */
#include "game/cards/packs/Item_OpenPackageCard.h"
#include "base/AnimTools.h"
#include "base/AudioManager.h"
#include "game/cards/module/CollectCardSystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(Item_OpenPackageCard)

void Item_OpenPackageCard::RefreshCard(const QString& card)
{
    face->Show(card);
    face->SetSpare(0);
    // The count must already include this copy, so the pack has to be opened in the album before
    // this is called.
    face->SetNew(CollectCardSystem::Instance().Count(card) == 1); // the player's first copy
}

void Item_OpenPackageCard::Fly(QPointF from, QPointF to, double tilt, double delay)
{
    // Measured once for the whole flight, so the card needs its final width before Fly.
    const QPointF middle = boundingRect().center();
    setVisible(true);
    setPosition(from - middle);
    setScale(0);
    setRotation(3 * tilt - 20);
    const QPointF over(from.x() + .3 * (to.x() - from.x()), to.y() - 160);
    const auto way = [=, this](double t) { setPosition(AnimTools::Bezier(from, over, to, t) - middle); };
    const auto story = tw::sequence();
    story->append(tw::value(.42, way, QEasingCurve::OutCubic))
        .join(tw::scale(this, 1, .42, QEasingCurve::OutBack))
        .join(tw::turn(this, tilt, .5, QEasingCurve::OutBack));
    motion::play(story, this)->delay = delay;
}

void Item_OpenPackageCard::Show(double share)
{
    m_isOpen = share >= .5;
    // The angle jumps from 90 to -90 halfway, when the card is seen edge on, so the face isn't
    // mirrored: a share of .25 gives 45, .75 gives -45, and 1 gives 0.
    m_angle = 180 * (m_isOpen ? share - 1 : share);
    emit turned();
}

void Item_OpenPackageCard::Turn()
{
    AudioManager::PlayEffect(IsGolden() ? &AudioClipSO::cardGolden : &AudioClipSO::cardTurn);
    const auto turn = [this](double share) { Show(share); };
    motion::play(tw::value(.36, turn, QEasingCurve::InOutSine), face);
    if (!IsGolden())
        return;
    setZ(-1); // the rays lie behind all cards
    rays->setVisible(true);
    rays->setScale(0);
    motion::play(tw::scale(rays, 1, .5, QEasingCurve::OutBack), rays)->delay = .18;
}

void Item_OpenPackageCard::Rest()
{
    tw::kill(this, true);
    // A turn that is past its half is only finished below; otherwise it is started here, and the
    // second kill brings it to its end at once.
    if (!m_isOpen)
        Turn();
    tw::kill(face, true);
}

void Item_OpenPackageCard::Gather(QPointF to, double seconds)
{
    // Turn has put a golden card behind the others; here it comes back among them.
    setZ(0);
    rays->setVisible(false);
    motion::play(tw::move(this, to - boundingRect().center(), seconds, QEasingCurve::InOutQuad), this);
    motion::play(tw::scale(this, .5, seconds, QEasingCurve::InQuad), this);
}
