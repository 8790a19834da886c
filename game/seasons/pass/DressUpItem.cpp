/*
 * Decides whether a tap on the square hits an item and what the item answers. A hit must lie
 * inside the item's rectangle and on an opaque part of its shape; only an item with a type then
 * plays its sound and motion, and one of type tips speaks as well. A piece adds the tap on its
 * number and a look that signals its changes.
 */
#include "game/seasons/pass/DressUpItem.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Random.h"
#include "engine/wiring/Single.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "ui/widgets/motion/ObjectAnim.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(DressUpItem)
REGISTER(DressUpPiece)

void DressUpItem::onCreated()
{
    onClick = [this] {
        if (m_type == none)
            return;
        AudioManager::PlayEffect(&AudioClipSO::Tap_Eliminate);
        ObjectAnim::PlayGrabbed(this);
        if (m_type == tips)
            Say();
    };
}

bool DressUpItem::contains(const QPointF& point) const
{
    constexpr double coarse = 8; // no finger is more exact
    if (!TouchItem::contains(point))
        return false;
    const QImage shape = pictureOf({ .address = m_shape, .pixels = (size() / coarse).toSize() });
    const QPoint there = (point / coarse).toPoint();
    // Rounding can land just outside the picture: in an item 400 wide, 399 / 8 becomes 50, but the
    // last column is 49. valid() makes that a miss.
    return shape.valid(there) && qAlpha(shape.pixel(there)) > 128;
}

void DressUpItem::Say() const
{
    static constexpr const char* contentList[] { "BP/Decoration/Tip1", "BP/Decoration/Tip2", "BP/Decoration/Tip3" };
    struct LastSaid {
        int count = 0;
    };
    auto& last = single<LastSaid>().count; // so that nobody repeats what was said last
    // A step of 1 or 2 among three texts can't return to the same one: after 2 comes 0 or 1.
    last = (last + 1 + chance().below(2)) % int(std::size(contentList));
    UiTip::Say(this, Localization::Translate(contentList[last]));
}

void DressUpPiece::onCreated()
{
    DressUpItem::onCreated();
    step->onClick = [] { BattlePassSystem::Instance().OpenBPPanel(); };
}

void DressUpPiece::Show(Look look)
{
    if (look == Chalk && chalk && step) {
        // Unveiling leaves the drawing wiped and the number at scale 0, so a piece that turns back
        // to chalk needs both restored.
        chalk->setProperty("rest", 1);
        step->setScale(1);
    }
    if (look != std::exchange(m_look, look))
        emit lookChanged();
}
