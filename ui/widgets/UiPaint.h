// The brush strokes that every widget is made of: soft shadow, rim and face, gloss, outlined text. They are drawn once
// for each size and colour and then shared (engine/Picture.h: paintedNode).
#pragma once
#include "ui/widgets/UiPalette.h"
#include <QPainter>

namespace paint {

// Soft brown shadow below a rounded shape.
void shadow(QPainter& painter, const QRectF& shape, double radius, double offset, double spread, double strength = .45);
QMarginsF shadowSpill(double offset, double spread); // the room it needs around the shape

void box(QPainter& painter, const QRectF& rect, double radius, const QBrush& fill);
QBrush down(const QRectF& rect, std::initializer_list<QGradientStop> stops); // from top to bottom

// A button's or plate's body: edge, lip and gradient face with gloss. Held, the face stands lower.
void sweet(QPainter& painter, const QRectF& rect, double radius, const UiRamp& ramp, bool held = false);

struct Lettering {
    double size = 46;
    QColor color = Qt::white;
    double outline = 0; // 0: none
    QColor edge = Qt::transparent;
    QFont::Weight weight = QFont::Bold;
};
QFont font(const Lettering& lettering);
QSizeF measure(const QString& text, const Lettering& lettering);
void text(QPainter& painter, const QRectF& rect, const QString& text, const Lettering& lettering,
    Qt::Alignment alignment = Qt::AlignCenter);

}
