// A short answer in words, over the thing that was touched; it goes by itself. Disabled buttons tell this way why they
// refuse.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class UiTip : public UiPainted {
    Q_OBJECT
    LOOK(QString, text, SetText)
    LOOK(QColor, color, SetColor, palette().lamp) // of the letters and the rim
public:
    explicit UiTip(QQuickItem* parent = nullptr);
    static void Say(const QQuickItem* over, const QString& text); // the last tip goes

    // For bubbles of any kind. Puts its middle at a point of the canvas, or as near as the edges allow.
    static void PlaceAt(QQuickItem* bubble, QPointF middle);
    static void PlaceOver(QQuickItem* bubble, const QQuickItem* item); // or below the item, if there is no room

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(8, 20); }

private:
    void Measure();
    void Play();
    paint::Words m_words;
};
