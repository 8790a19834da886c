// A bar that tells how far something has come. Its fill runs to a new value, as long as somebody can see it.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/paint/UiPainted.h"

class UiPart;
class UiTitle;

class UiBar : public Node {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().green)
    LOOK(QString, text, SetText)
    Q_PROPERTY(double value READ value WRITE SetValue NOTIFY valueChanged)
public:
    explicit UiBar(QQuickItem* parent = nullptr);
    double value() const { return m_value; }
    double shown() const { return m_shown; } // how far the fill has run
    void SetValue(double value);             // 0 to 1
    void JumpTo(double value);               // without the run; for a value that moves with every frame

signals:
    void lookChanged();
    void valueChanged();

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    void Refresh();
    void Show(double value);

    QQuickItem *const m_body, *const m_end; // the fill, through two windows
    UiPart *const m_bodyFill, *const m_endFill;
    UiTitle* const m_label;
    double m_value = 0, m_shown = 0;
};
