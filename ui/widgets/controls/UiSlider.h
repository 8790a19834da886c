// A value under the finger: drag the knob, or tap the trough and it comes.
#pragma once
#include "engine/run/Tween.h"
#include "engine/scene/Touch.h"
#include "ui/widgets/surfaces/UiBar.h"

class UiSlider : public TouchItem {
    Q_OBJECT
    Q_PROPERTY(double value READ value WRITE SetValue NOTIFY valueChanged)
    Q_PROPERTY(int steps MEMBER m_steps)
public:
    explicit UiSlider(QQuickItem* parent = nullptr);
    double value() const { return m_value; }
    void SetValue(double value);          // 0 to 1; with `steps` it lands on the nearest
    std::function<void(double)> onChange; // the player moved it

signals:
    void valueChanged();

protected:
    void onHeld(bool held) override;
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    double Nearest(double value) const;
    double ValueAt(double x) const;
    void Choose(double value, bool fromAfar);
    void Glide();
    void Show(double value);

    UiBar* const m_bar;
    UiPart* const m_knob;
    tw::PlayPtr m_glide; // while the knob is on its way to where the finger is already
    double m_value = 0, m_shown = 0;
    int m_steps = 0;   // 0: any value
    QPointF m_from;    // where the finger came down
    double m_grip = 0; // from the knob's middle to there
    bool m_onKnob = false, m_sliding = false;
};
