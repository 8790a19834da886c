#include "game/teams/look/Portrait.h"
#include "engine/data/Catalogue.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(Portrait)

static QString pictureOfAvatar(const QString& name) { return "UISpriteAtlas_Avatar[" + name + "]"; }

static QString knownAvatar(const QString& name) { return catalogue().has(pictureOfAvatar(name)) ? name : "Avatar1"; }

QString Portrait::PictureOf(const QString& avatar) { return pictureOfAvatar(knownAvatar(avatar)); }

void Portrait::Show(const QString& avatar, bool hasPass)
{
    SetAvatar(knownAvatar(avatar));
    SetHasPass(hasPass);
}

QMarginsF Portrait::spill() const
{
    const double crown = hasPass() ? width() * .2 : 0;
    return paint::shadowSpill(6, 14) + QMarginsF(0, crown, crown, 0);
}

void Portrait::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const double unit = rect.width() / 118;
    const auto inside = [&](double inset) { return rect.marginsRemoved(QMarginsF() + inset * unit); };
    const auto person = [&](const QRectF& place) {
        if (!avatar().isEmpty())
            paintPicture(painter, place, { .address = pictureOfAvatar(avatar()) });
    };

    if (kind() == Window) {
        paint::box(painter, rect, 26 * unit, wall().darker(200));
        paint::box(painter, inside(4), 23 * unit, c.milk);
        const QRectF light = inside(14);
        paint::box(painter, light, 14 * unit, paint::down(light, { { 0, c.sunTop }, { 1, c.sunFoot.lighter(112) } }));
        person(inside(13));
        const QRectF sill(rect.x() - 4 * unit, rect.bottom() - 16 * unit, rect.width() + 8 * unit, 20 * unit);
        paint::box(painter, sill, 8 * unit, wall().darker(200));
        paint::box(painter, sill.adjusted(4 * unit, 2 * unit, -4 * unit, -6 * unit), 6 * unit, c.milk);
        return;
    }

    const bool isRound = kind() == Round;
    const double radius = isRound ? rect.width() / 2 : 22 * unit;
    const UiRamp frame = hasPass() ? c.honey : ramp();
    const bool isWood = !isRound && !hasPass();
    paint::shadow(painter, rect, radius, 6 * unit, 14 * unit);
    paint::box(painter, rect, radius, isWood ? c.bark : frame.edge);
    paint::box(painter, inside(3), radius - 3 * unit,
        paint::down(rect, { { 0, isWood ? c.woodLight : frame.light }, { 1, isWood ? c.wood : frame.base } }));
    const QRectF photo = inside(isRound ? 10 : 12);
    const double corner = radius - (isRound ? 10 : 9) * unit;
    paint::box(painter, photo, corner, paint::down(photo, { { 0, c.skyLow }, { 1, c.sky.lighter(108) } }));
    painter.save();
    QPainterPath glass;
    glass.addRoundedRect(photo, corner, corner);
    painter.setClipPath(glass);
    person(isRound ? photo.adjusted(2 * unit, 0, -2 * unit, -4 * unit) : photo);
    painter.restore();
    if (hasPass()) {
        painter.translate(rect.right() - 12 * unit, rect.top() + 10 * unit);
        painter.rotate(14);
        paintPicture(painter, paint::square({}, 56 * unit), { .address = "1f451" });
    }
}
