// A short answer in words, over the thing that was touched; it goes by itself. Disabled buttons tell this way why they
// refuse.
#pragma once
#include "ui/widgets/UiPainted.h"

class UiTip : public UiPainted {
    Q_OBJECT
    LOOK(QString, text, SetText)
    LOOK(QColor, color, SetColor, palette().lamp) // of the letters and the rim
public:
    explicit UiTip(QQuickItem* parent = nullptr);
    void PlaceAt(QPointF middle);                                 // on the canvas, or as near as its edges allow
    static void Say(const QQuickItem* over, const QString& text); // the one before makes room

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(8, 20); }

private:
    void Measure();
    void PlaceOver(const QQuickItem* item);
    void Play();
    paint::Words m_words;
};
