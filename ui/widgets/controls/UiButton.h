// A button like a boiled sweet. Its whole face is one shared picture.
//
// Disabled, it shakes when tapped and tells why. While it waits for a reply, its label is a turning picture and it
// takes no click. Nor does a button take the second of two quick taps, be it the same one or another that has come to
// its place. The touch area is at least 110 x 110, also where it is drawn smaller.
//
// A button that costs something isn't paid by tapping on and on: where the last tap was, it takes none for a moment,
// and for longer if something else stood there, or another price. The first tap in another place counts at once.
#pragma once
#include "engine/run/Tween.h"
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/paint/UiPainted.h"

class UiButton : public UiClickable {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().green)
    LOOK(QString, text, SetText)
    LOOK(QString, sub, SetSub)      // a small second line
    LOOK(QString, icon, SetIcon)    // left of the text: a picture, or a drawn sign such as "cross" or "plus"
    LOOK(double, px, SetPx, 46)     // letter size; a long text is written smaller
    LOOK(double, iconPx, SetIconPx) // 0: as large as its place asks for
    LOOK(double, radius, SetRadius, 36)
    LOOK(bool, disabled, SetDisabled) // `enabled: false` only takes it out of reach, and nobody sees why
    LOOK(bool, waiting, SetWaiting)
    LOOK(bool, pulse, SetPulse) // for the screen's main call
    Q_PROPERTY(QString whyNot MEMBER whyNot)
    Q_PROPERTY(bool quick MEMBER quick)
    Q_PROPERTY(bool costs MEMBER costs)
public:
    explicit UiButton(QQuickItem* parent = nullptr);
    bool contains(const QPointF& point) const override { return IsInReach(this, point); }

    QString whyNot;     // why it is disabled
    bool quick = false; // takes every tap, however fast; not for buttons that cost something
    bool costs = false; // money, gems, coins or an item

    // Call this when the button is for something else now. A change of its text, picture or place calls it by itself.
    void Renew();
    void onEnabled() override { Renew(); }
    void onTick(double seconds) override;

signals:
    void lookChanged();

protected:
    void onHeld(bool held) override;
    bool takesClick() override;
    void geometryChange(const QRectF& now, const QRectF& before) override;
    void itemChange(ItemChange change, const ItemChangeData& data) override;
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    bool IsPressed() const { return isHeld() && !disabled() && !waiting(); }
    bool IsHasty() const; // the finger that comes down can't have seen yet what the button is for
    void Refresh();
    void PlaceHourglass();
    void Move(tw::PlayPtr motion);
    void Paint(QPainter& painter) const;
    void PaintLabel(QPainter& painter, const QRectF& rect, const UiRamp& color) const;

    tw::PlayPtr m_motion;
    bool m_pulsing = false, m_isHasty = false;
    QString m_offer;    // picture and text that were last shown
    QPointF m_place;    // on the canvas
    double m_since = 0; // when the button became what it is now, by the loop's unscaledTime
    QPointer<QQuickItem> m_hourglass;
};
