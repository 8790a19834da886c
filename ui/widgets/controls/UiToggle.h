// A switch. A tap turns it over, and so does a push of the knob to the other side.
#pragma once
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/paint/UiPalette.h"

class UiPart;

class UiToggle : public TouchItem {
    Q_OBJECT
    Q_PROPERTY(bool on READ isOn WRITE SetOn NOTIFY turned)
public:
    explicit UiToggle(QQuickItem* parent = nullptr);
    bool isOn() const { return m_on; }
    void SetOn(bool on);
    std::function<void(bool)> onChange; // the player turned it over

    bool contains(const QPointF& point) const override { return IsInReach(this, point); }

signals:
    void turned();

protected:
    void onHeld(bool held) override;
    bool takesClick() override;

private:
    void TurnOver();
    void Show(double share);                          // 0 off, 1 on
    UiPart *const m_off, *const m_lit, *const m_knob; // the lit trough fades in over the grey one
    bool m_on = false;
    double m_shown = 0;
    QPointF m_from; // where the finger came down
};
