#include "game/teams/look/TeamFlag.h"
#include "engine/data/Catalogue.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"

REGISTER(TeamFlag)

static QString pictureOfFlag(const QString& name) { return "FlagsAtlas[" + name + "]"; }

void TeamFlag::SetTeamFlag(const QString& name) { SetFlag(catalogue().has(pictureOfFlag(name)) ? name : QString()); }

void TeamFlag::paint(QPainter& painter, const QRectF& rect) const
{
    const double wide = rect.width(), high = rect.height(), pole = high * .1;
    paint::shadow(
        painter, rect.adjusted(wide * .08, pole, -wide * .1, -high * .06), wide * .08, wide * .06, wide * .08);
    if (!flag().isEmpty())
        return paintPicture(painter, rect, { .address = pictureOfFlag(flag()) });

    const auto cloth = [&](double inset) {
        const QRectF sheet
            = rect.adjusted(wide * .11 + inset, pole / 2, -wide * .11 - inset, -high * .02 - inset * 1.4);
        return QPolygonF({ sheet.topLeft(), sheet.topRight(), { sheet.right(), high * .78 - inset / 2 },
            { sheet.center().x(), sheet.bottom() }, { sheet.left(), high * .78 - inset / 2 } });
    };
    painter.setPen(Qt::NoPen);
    painter.setBrush(palette().linenRim);
    painter.drawPolygon(cloth(0));
    painter.setBrush(paint::down(rect, { { 0, palette().linen }, { 1, palette().linenFold } }));
    painter.drawPolygon(cloth(wide * .03));
    paint::slab(painter, { wide * .05, high * .02, wide * .9, pole }, pole / 2, palette().bark, palette().woodLight,
        palette().wood, pole * .15, pole * .3);
}
