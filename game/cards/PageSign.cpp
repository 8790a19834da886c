/*
 * Paints a page's round sign, either from the game's own sign or from the page's picture. Show
 * decides which by asking the catalogue, and the picture reaches the property through the inner
 * Picture's signal.
 */
#include "game/cards/PageSign.h"
#include "engine/data/Catalogue.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include "game/shell/GameManager.h"
#include <QPainterPath>

REGISTER(PageSign)

PageSign::PageSign(QQuickItem* parent) : UiPainted({ 98, 98 }, parent), m_original(new Picture(this))
{
    connect(m_original, &Picture::changed, this, [this] { SetPicture(m_original->source()); });
}

void PageSign::Show(const QString& page)
{
    const QString sign = "Atlas_CollectCard[" + page + "]";
    SetIsPlace(!catalogue().has(sign));
    // Reads the choice made just above, so the two lines can't be swapped.
    GameManager::ShowPicture(m_original, isPlace() ? page : sign);
}

void PageSign::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    if (chosen()) {
        paint::box(painter, rect.adjusted(-9, -9, 9, 9), rect.width(), c.honey.edge);
        paint::box(painter, rect.adjusted(-5, -5, 5, 5), rect.width(), paint::mix(c.honey.light, c.honey.base, .5));
    }
    paint::box(painter, rect, rect.width(), chosen() ? c.milk : paper());
    if (!isPlace())
        return paint::icon(painter, paint::square(rect.center(), rect.width() * .78), picture());
    const QRectF photo = rect.adjusted(6, 6, -6, -6);
    QPainterPath round;
    round.addEllipse(photo);
    painter.setClipPath(round);
    // On a sign of 98 the photo is 86 high, from 6 to 92. The picture is drawn 172 high, from -37
    // to 135, and the round clip leaves its middle.
    const double half = photo.height() / 2; // a page's own picture is twice as high as wide
    paintPicture(painter, photo.adjusted(0, -half, 0, half), { .address = picture() });
}
