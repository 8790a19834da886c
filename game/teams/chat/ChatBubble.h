// What somebody says in the chat is written on it, or what he asks for; its tip points to him.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class ChatBubble : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().cream)
    LOOK(bool, own, SetOwn)        // the player's: he stands on the right
    LOOK(QString, light, SetLight) // "glow" or "rays" behind what it is about
    LOOK(QString, icon, SetIcon)   // in that light
public:
    explicit ChatBubble(QQuickItem* parent = nullptr) : UiPainted({ 900, 212 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 24, 12, 24, 20 }; }
};
