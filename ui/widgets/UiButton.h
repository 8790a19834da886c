// A button like a boiled sweet. Its whole face is one shared picture.
#pragma once
#include "engine/Touch.h"
#include "ui/widgets/UiPalette.h"

// Each property writes its member directly and then emits lookChanged, which leads to a repaint; a
// new property that changes the drawing also needs its place in the picture's key.
class UiButton : public TouchItem {
    Q_OBJECT
    Q_PROPERTY(UiRamp ramp MEMBER m_ramp NOTIFY lookChanged)
    Q_PROPERTY(QString text MEMBER m_text NOTIFY lookChanged)
    Q_PROPERTY(QString icon MEMBER m_icon NOTIFY lookChanged)
    Q_PROPERTY(double px MEMBER m_px NOTIFY lookChanged)
    Q_PROPERTY(double radius MEMBER m_radius NOTIFY lookChanged)
public:
    explicit UiButton(QQuickItem* parent = nullptr);

signals:
    void lookChanged();

protected:
    void onHeld(bool held) override;
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    void paint(QPainter& painter) const;
    UiRamp m_ramp = palette().green;
    QString m_text, m_icon;
    // The radius is cut to half the shorter side where the body is drawn.
    double m_px = 46, m_radius = 36;
};
