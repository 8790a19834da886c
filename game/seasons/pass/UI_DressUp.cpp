/*
 * Brings the square's pieces in line with DressUpManager and plays the scene in which a new one
 * appears. RefreshUI() sets the looks of all pieces at once, except one that is being unveiled.
 * Unveil() takes a single piece from Chalk through Coming to There on a timeline, with one baker,
 * heap, light and burst shared by all pieces. Idle motion follows m_time, which onTick() advances
 * and which stands still while the square is frozen or holds its breath.
 */
#include "game/seasons/pass/UI_DressUp.h"
#include "engine/data/Catalogue.h"
#include "engine/data/Json.h"
#include "engine/run/Loop.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/seasons/pass/DressUpItem.h"
#include "game/seasons/pass/DressUpManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "sdk/core/run/EventManager.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/ObjectAnim.h"

REGISTER(UI_DressUp)

void UI_DressUp::onCreated()
{
    m_isFrozen = UISystem::Instance().HasUIInShow(); // a panel is open if the player has chosen the square in it
    Quelto::EventManager::RegisterEvent("dressupanimsetfreezeevent", this, &UI_DressUp::SetFreeze);
    DressUpManager::Instance().begun.listen(this, &UI_DressUp::RefreshUI);
}

void UI_DressUp::onTick(double seconds)
{
    constexpr double pace = .06; // nothing here is so fast that it needs each frame
    // The sum comes last, so time spent frozen or holding the breath isn't counted, and motion
    // goes on where it stopped instead of jumping.
    if (m_isFrozen || m_holdsBreath || loop().idleMotionsRest() || (m_sinceMove += seconds) < pace)
        return;
    // The whole sum is passed on, not just the pace: four frames of .016 move the time by .064, so
    // nothing runs slow.
    m_time += std::exchange(m_sinceMove, 0);
    emit moved();
}

void UI_DressUp::SetFreeze(bool isfreeze) { m_isFrozen = isfreeze; }

QRectF UI_DressUp::PlaceOf(const QString& picture) const
{
    // Read once and kept for all later calls; each entry is x, y, width and height.
    static const Json places = Json::parse(catalogue().read("settings/TownSquare.json"));
    const Json& place = places[picture.toStdString()];
    return { place[0].toDouble(), place[1].toDouble(), place[2].toDouble(), place[3].toDouble() };
}

void UI_DressUp::RefreshUI()
{
    const auto& there = DressUpManager::Instance().unlockList();
    // A piece that is Coming is left alone: if the list already holds it, There would cut its
    // unveiling short. ShowPiece() sets that look in its own time.
    for (int number = 1; number <= DressUpManager::Pieces; ++number)
        if (auto* piece = Piece(number); piece && piece->look() != DressUpPiece::Coming)
            piece->Show(there.contains(number) ? DressUpPiece::There : DressUpPiece::Chalk);
    FindNext();
    if (const auto* month = BattlePassSystem::Instance().GetBPAssetData())
        m_look = month->look;
    emit lookChanged();
}

void UI_DressUp::FindNext()
{
    m_next = 0;
    // Counting down lets the lowest number win: with 1 and 2 there, the result is 3. A piece that
    // is Coming still counts as missing.
    for (int number = DressUpManager::Pieces; number > 0; --number)
        if (const auto* piece = Piece(number); piece && piece->look() != DressUpPiece::There)
            m_next = number;
    emit nextChanged();
}

DressUpPiece* UI_DressUp::Piece(int number) const
{
    for (auto* item : childItems())
        if (auto* piece = qobject_cast<DressUpPiece*>(item); piece && piece->number() == number)
            return piece;
    return nullptr;
}

// Puts the baker beside the piece, on the side with more room, and always on the ground.
void UI_DressUp::PutBaker(const DressUpPiece* beside)
{
    const double unit = width() / 1080, half = baker->width() / 2;
    const double left = beside->x(), right = left + beside->width(), foot = beside->y() + beside->height();
    // On a square 1080 wide, a piece from 700 to 900 has 180 free on its right, so he stands
    // there. One from 850 to 1000 has only 80, so his middle goes to 850 - 110 = 740. A piece
    // close to the left edge gets him on the right in any case.
    const bool isRight = width() - right > 100 * unit || left < 100 * unit;
    const double middle = isRight ? std::min(right + 20 * unit, width() - .7 * half) : left - 110 * unit;
    // His feet are never higher than 1240 units: beside a piece whose foot is at 900 he still
    // stands at 1240, and beside a lower one at its foot.
    baker->setPosition({ middle - half, std::max(foot, 1240 * unit) - baker->height() });
    baker->setOpacity(0);
    heap->setScale(0);
}

void UI_DressUp::ShowPiece(DressUpPiece* piece)
{
    m_holdsBreath = false;
    piece->Show(DressUpPiece::There);
    // Must follow Show(): only a piece that is There is passed over in the search for the next.
    FindNext();
    ObjectAnim::PlayGrabbed(piece);
    light->stackBefore(piece);
    light->setPosition(piece->position() + piece->boundingRect().center() - light->boundingRect().center());
    light->setOpacity(1);
    paper->setPosition(piece->position() + piece->boundingRect().center());
    paper->play(40);
    GameManager::ShowArrival(FlyTargets::MiddleOf(piece));
}

void UI_DressUp::Unveil(int number, std::function<void()> done)
{
    // The scene before has to end first, because both would move the same baker, heap and light.
    if (m_unveiling)
        m_unveiling->kill(true);
    auto* piece = Piece(number);
    // The caller hears that it is done even if there is no such piece, so whatever waits for the
    // scene goes on.
    if (!piece)
        return done ? done() : void();
    m_holdsBreath = true;
    piece->Show(DressUpPiece::Coming);
    PutBaker(piece);

    const double standing = baker->y(), below = standing + .4 * baker->height();
    baker->setY(below);
    QQuickItem *const chalk = piece->chalk, *const cloth = piece->cloth;
    const double width = piece->width(), height = piece->height();
    cloth->setPosition({});
    cloth->setScale(1);
    cloth->setOpacity(1);
    // The cloth's position counts from the piece's corner, so the baker's middle is converted to
    // that. His standing height is used because he has just been moved below it.
    const QPointF arms = baker->boundingRect().center() + QPointF(baker->x(), standing) - piece->position();

    // Seconds from the start. The cloth falls from 1.1 to 1.45 and so covers the place before the
    // piece appears at 1.5; a longer fall needs a later show.
    constexpr double wipe = 1, show = 1.5, leave = 3.4;
    const auto story = tw::sequence();
    story->insert(.6, tw::y(baker, standing, .35, QEasingCurve::OutBack)).insert(.6, tw::fade(baker, 1, .1));
    story->insert(wipe, tw::value(.35, [=](double share) { chalk->setProperty("rest", 1 - share); }));
    story->insert(wipe, tw::scale(piece->step, 0, .2, QEasingCurve::InBack));
    story->insert(wipe + .1, tw::value(.35, [=](double share) { cloth->setHeight(height * share); }));
    story->callAt(show, [=, this] { ShowPiece(piece); });
    // Half the piece's size is taken off so that the cloth's middle, not its corner, ends in his
    // arms.
    story->insert(show, tw::move(cloth, arms - QPointF(width, height) / 2, .35, QEasingCurve::InQuad));
    story->insert(show, tw::scale(cloth, .2, .35)).insert(show + .2, tw::fade(cloth, 0, .15));
    story->insert(show + .25, tw::scale(heap, 1, .3, QEasingCurve::OutBack));
    story->insert(show + .4, tw::fade(light, 0, 1.2));
    story->insert(leave, tw::y(baker, below, .25, QEasingCurve::InQuad)).insert(leave, tw::fade(baker, 0, .25));
    m_unveiling = tw::play(story, this);
    m_unveiling->completed = [=, this] {
        cloth->setHeight(0);
        if (done)
            done();
    };
}
