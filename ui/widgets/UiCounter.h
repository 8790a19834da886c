// What the player owns of something, or how much of it is left. A new amount counts up or down while the picture hops.
// The whole of it is the button that leads to more (onClick).
#pragma once
#include "engine/Picture.h"
#include "engine/Touch.h"
#include "ui/widgets/UiPart.h"

class UiCounter : public TouchItem {
    Q_OBJECT
    Q_PROPERTY(QString icon READ icon WRITE SetIcon NOTIFY lookChanged)
    Q_PROPERTY(double value READ value WRITE SetValue NOTIFY valueChanged) // templates know no larger whole number
    Q_PROPERTY(QString timer READ timer WRITE SetTimer NOTIFY lookChanged) // the pill below; empty: none
    Q_PROPERTY(bool plus MEMBER m_plus NOTIFY lookChanged)                 // there is more to get
public:
    explicit UiCounter(QQuickItem* parent = nullptr);
    QString icon() const { return m_icon->source(); }
    void SetIcon(const QString& address);
    qint64 value() const { return m_value; }
    qint64 shown() const { return m_shown; }
    void SetValue(qint64 value);
    QString timer() const { return m_timer; }
    void SetTimer(const QString& text);
    void Hop(); // something arrived

signals:
    void valueChanged();
    void lookChanged();

protected:
    void onHeld(bool held) override;
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    void Show(qint64 value);
    void Arrange();
    void paint(QPainter& painter) const;
    UiPart *const m_number, *const m_pill;
    Picture* const m_icon;
    qint64 m_value = 0, m_shown = 0;
    QString m_timer;
    bool m_plus = true;
};
