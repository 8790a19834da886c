/*
 * Draws one poster of the carousel as a card with a frame, and lays a dark sheet over it that
 * deepens with the distance from the middle. The picture is loaded from the constructor and may
 * come later; until then Paint shows plain paper. UpdatePosition places the card by scale, turn,
 * depth and opacity.
 */
#include "game/promotion/carousel/Cell_CrossPromotionAD.h"
#include "engine/drawing/Picture.h"
#include "sdk/core/content/RemoteTextureSystem.h"
#include "ui/widgets/paint/UiPart.h"

constexpr double radius = 48, rim = 6, band = 18; // the picture's own corners stay under the band

Cell_CrossPromotionAD::Cell_CrossPromotionAD(const CrossPromotionADInfo& info) : m_shade(new UiPart(this))
{
    setFlag(ItemHasContents);
    connect(this, &Cell_CrossPromotionAD::lookChanged, this, &QQuickItem::update);
    m_shade->Show({ "poster in the shade",
        [](QPainter& painter, const QRectF& rect) { paint::box(painter, rect, radius, palette().night); } });
    Quelto::RemoteTextureSystem::LoadTextureAsync(info.image, this, [this](const Quelto::RemotePicture& poster) {
        // The size is set before the address, as Paint needs it to scale the picture.
        m_pictureSize = poster.size;
        SetPicture(poster.address);
    });
    // The QML engine calls this for items it creates; one made in C++ has to do it itself.
    componentComplete();
}

void Cell_CrossPromotionAD::UpdatePosition(double steps)
{
    const double away = std::abs(steps), near = std::min(away, 1.);
    setScale(1 - .2 * near);
    setRotation(4 * std::clamp(steps, -1., 1.));
    setZ(-away);
    // Fully visible up to one step away, half at 1.25, gone from 1.5 on.
    setOpacity(std::clamp(3 - 2 * away, 0., 1.)); // a poster changes sides unseen
    m_shade->setOpacity(.45 * near);
    setEnabled(away < .05); // a poster that still moves would be tapped by mistake
}

void Cell_CrossPromotionAD::geometryChange(const QRectF& now, const QRectF& before)
{
    UiClickable::geometryChange(now, before);
    m_shade->setSize(now.size());
}

void Cell_CrossPromotionAD::Paint(QPainter& painter) const
{
    const QRectF rect = boundingRect(), canvas = rect.adjusted(band, band, -band, -band);
    paint::shadow(painter, rect, radius, 16, 30, .6);
    paint::box(painter, rect, radius, palette().paper);
    if (!picture().isEmpty()) {
        // The picture fills the canvas and the clip cuts what sticks out: a square of 200 on a
        // canvas of 300 by 400 becomes 400 wide and loses 50 on either side.
        QRectF whole({}, m_pictureSize.scaled(canvas.size(), Qt::KeepAspectRatioByExpanding));
        whole.moveCenter(canvas.center());
        painter.save();
        painter.setClipRect(canvas);
        paintPicture(painter, whole, { .address = picture() });
        painter.restore();
    }
    const auto frame = [&](double from, double to, const QColor& color) {
        // A pen paints to both sides of its line, so the line runs midway: from 0 to 6 it lies at
        // 3, with a corner radius of 45.
        const double middle = (from + to) / 2;
        painter.setPen(QPen(color, to - from));
        painter.setBrush(Qt::NoBrush);
        painter.drawRoundedRect(rect.adjusted(middle, middle, -middle, -middle), radius - middle, radius - middle);
    };
    // The milk band runs from 5 to 20, one under the golden rim and two over the picture, so no
    // gap shows at either edge. The rim has to be painted after it.
    frame(rim - 1, band + 2, palette().milk);
    frame(0, rim, palette().honey.lip);
}

QSGNode* Cell_CrossPromotionAD::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    // The spill has the same 16 and 30 as the shadow in Paint; change them together, or the shadow
    // may be cut off.
    return paintedNode(
        old, this, lookOf(this), paint::shadowSpill(16, 30), [this](QPainter& painter) { Paint(painter); });
}
