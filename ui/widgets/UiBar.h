// How far something has come. A new value runs there, as long as somebody can see it.
#pragma once
#include "engine/Node.h"
#include "ui/widgets/UiPalette.h"

class UiPart;

class UiBar : public Node {
    Q_OBJECT
    Q_PROPERTY(double value READ value WRITE SetValue NOTIFY valueChanged)
    Q_PROPERTY(QString text MEMBER m_text NOTIFY lookChanged)
    Q_PROPERTY(UiRamp ramp MEMBER m_ramp NOTIFY lookChanged)
public:
    explicit UiBar(QQuickItem* parent = nullptr);
    double value() const { return m_value; }
    double shown() const { return m_shown; } // what the fill has reached
    void SetValue(double value);             // 0 to 1
    void JumpTo(double value);               // without the run

signals:
    void valueChanged();
    void lookChanged();

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    void Refresh();
    void SetShown(double value);

    QQuickItem *const m_body, *const m_end;
    UiPart *const m_bodyFill, *const m_endFill, *const m_label;
    double m_value = 0, m_shown = 0;
    QString m_text;
    UiRamp m_ramp = palette().green;
};
