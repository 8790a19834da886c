// A short answer in words, over the thing that was touched; it goes by itself. Disabled buttons tell this way why they
// refuse.
#pragma once
#include "ui/widgets/UiPainted.h"

class UiTip : public UiPainted {
    Q_OBJECT
    LOOK(QString, text, SetText)
public:
    explicit UiTip(QQuickItem* parent = nullptr);
    static void Say(const QQuickItem* over, const QString& text);      // the one before makes room
    static void PlaceOver(QQuickItem* bubble, const QQuickItem* item); // or below it, whole on the screen

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(8, 20); }

private:
    void Measure();
    void Play();
    paint::Words m_words;
};
