/*
 * Shows one item of a chain in one of three states, read from BookSaveSystem. RefreshItemState()
 * turns the state into the painted properties and makes or removes the gift, a child item that
 * lies over the cell. paint() then works from these properties alone. After the state changes in
 * the save system, RefreshItemState() has to be called, as the cell doesn't notice by itself.
 */
#include "game/menu/book/CollectionItems.h"
#include "base/AssetSystem.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Scene.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/RarityRamp.h"
#include "game/menu/book/BookSaveSystem.h"
#include "ui/widgets/motion/UiMotion.h"

using enum MergeItemDiscoveryState;

CollectionItems::CollectionItems(const MergeItemDefinition& item, bool isLast, QQuickItem* parent)
    : UiPainted(cell, parent), item(item)
{
    setObjectName(item.PrefabName);
    SetIcon(AssetSystem::PictureOfItem(item.PrefabName));
    // Each star is drawn, so the number is kept within 0 to 5.
    SetStars(std::clamp(item.RarityType, 0, 5));
    SetLast(isLast);
    RefreshItemState();
}

void CollectionItems::RefreshItemState()
{
    const auto now = BookSaveSystem::Instance().State(item.PrefabName);
    SetSecret(now <= Undiscovered);
    SetStuckIn(now == Discovered);
    SetText(now == Discovered ? item.GetTranslatedItemName() : now == Unlock ? "" : "? ? ?");
    // The pointer is cleared along with the removal, so HasGift() is false from here on.
    if (m_gift && now != Unlock)
        destroyItem(std::exchange(m_gift, nullptr));
    if (!m_gift && now == Unlock) {
        m_gift = qobject_cast<CollectionGift*>(AssetSystem::Instance().Instantiate("CollectionGift", this));
        // A tap on the gift and one on its button do the same. `onOpen` is read only at the tap,
        // which lets the owner set it after the constructor, where this gift may already have been
        // made.
        m_gift->onClick = m_gift->open->onClick = [this] { onOpen(); };
    }
    if (m_gift)
        m_gift->RefreshLanguageText();
    setZ(m_gift ? 1 : 0); // the gift's light falls on the cells beside it
}

// Call it only while HasGift() is true.
void CollectionItems::Call(bool isNext) { m_gift->Call(isNext); }

void CollectionItems::Slap()
{
    setScale(1.4);
    motion::play(tw::scale(this, 1, .2, QEasingCurve::InQuad), this);
}

static std::pair<QColor, QColor> rarity(int stars) // rim and face
{
    // 0 and 1 star share the plain colours; from 2 on the rarity has a ramp of its own.
    if (stars < 2)
        return { palette().oddCellRim, palette().oddCell };
    const auto& ramp = RarityRamp(stars);
    return { ramp.light.darker(112), ramp.pale(.55) };
}

void CollectionItems::PaintPlace(QPainter& painter) const
{
    const QRectF place(22, 14, 176, 176);
    // The rarity colours the place only until the item is found; then it is white.
    const auto [rim, face] = secret() ? rarity(stars()) : std::pair(palette().cellRim, QColor(Qt::white));
    paint::box(painter, place, 40, rim);
    paint::box(painter, place.adjusted(4, 4, -4, -4), 36, face);
}

void CollectionItems::paint(QPainter& painter, const QRectF&) const
{
    const auto& c = palette();
    PaintPlace(painter);
    // The arrow reaches from 203 to 237, past the cell's width of 220, which is why spill() asks
    // for 20 more on the right.
    if (!last())
        paint::icon(painter, { 203, 84, 34, 34 }, "next", { .color = c.line });
    if (!secret() && !stuckIn())
        return; // a gift covers this place
    const QRectF picture(40, 28, 140, 140);
    if (secret()) {
        painter.setOpacity(.2);
        paintPicture(painter, picture, { .address = icon(), .tint = c.shadow.darker(200) });
        painter.setOpacity(1);
    } else {
        paint::ground(painter, { 52, 142, 116, 36 });
        paint::icon(painter, picture, icon());
    }
    // Centres the row on 110: three stars start at 65, 93 and 121, and the last one ends at 155.
    for (int i = 0; i < stars(); ++i)
        paint::icon(painter, { 110 + 28 * (i - stars() / 2.) - 3, 2, 34, 34 }, "2b50", {}, secret() ? .55 : 1);
    const paint::Lettering letters { .size = 28, .color = secret() ? c.hint : c.ink, .weight = QFont::DemiBold };
    const QRectF room(2, 194, 216, 64); // for two lines
    paint::words(painter, room, paint::set(text(), letters, { .width = room.width(), .lines = 2 }), letters,
        Qt::AlignHCenter | Qt::AlignTop);
}
