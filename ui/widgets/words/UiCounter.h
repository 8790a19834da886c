// What the player owns of something, or how much of it is left. A new amount counts up or down while the picture hops.
// The whole of it is the button that leads to more (onClick).
#pragma once
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/paint/UiPainted.h"

class Picture;
class UiPart;
class UiText;

class UiCounter : public UiClickable {
    Q_OBJECT
    LOOK(QString, icon, SetIcon)
    LOOK(QString, timer, SetTimer)                                         // in the pill below; empty: none
    LOOK(bool, plus, SetPlus, true)                                        // a plus sign: there is more to get
    LOOK(bool, endless, SetEndless)                                        // shows "∞": it doesn't run out now
    Q_PROPERTY(double value READ value WRITE SetValue NOTIFY valueChanged) // templates know no larger whole number
public:
    explicit UiCounter(QQuickItem* parent = nullptr);
    qint64 value() const { return m_value; }
    qint64 shown() const { return m_shown; } // how far it has counted
    void SetValue(qint64 value);
    void Hop(); // for something that has flown in
    Picture* picture() const { return m_picture; }

signals:
    void lookChanged();
    void valueChanged();

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    void Show(qint64 value);
    void Refresh();
    void Paint(QPainter& painter) const;
    UiText* const m_number;
    UiPart* const m_pill;
    UiText* const m_timerText;
    Picture* const m_picture;
    qint64 m_value = 0, m_shown = 0;
};
