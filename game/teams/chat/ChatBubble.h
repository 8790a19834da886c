// The bubble behind a chat message. Its tip points to the sender's portrait.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class ChatBubble : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().cream)
    LOOK(bool, own, SetOwn)        // the player's own message: the tip is on the right
    LOOK(QString, light, SetLight) // "glow" or "rays" behind the icon; empty: no icon either
    LOOK(QString, icon, SetIcon)   // what the message is about
public:
    explicit ChatBubble(QQuickItem* parent = nullptr) : UiPainted({ 900, 212 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 24, 12, 24, 20 }; }
};
