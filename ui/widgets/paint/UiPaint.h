// The brush strokes that every widget is made of: soft shadow, rim and face, gloss, pictures, lettering. They are drawn
// once for each size and colour and then shared (engine/drawing/Picture.h: paintedNode).
#pragma once
#include "ui/widgets/paint/UiPalette.h"
#include <QPainter>

namespace paint {

// Soft brown shadow below a rounded shape.
void shadow(QPainter& painter, const QRectF& shape, double radius, double offset, double spread, double strength = .45);
QMarginsF shadowSpill(double offset, double spread); // the room that a shadow needs around its shape
void ground(QPainter& painter, const QRectF& rect, double strength = .38); // the shadow on which a picture stands
void glow(QPainter& painter, const QRectF& rect, double strength);         // white light behind a picture

void box(QPainter& painter, const QRectF& rect, double radius, const QBrush& fill);
QRectF square(QPointF middle, double side);
QBrush down(const QRectF& rect, std::initializer_list<QGradientStop> stops); // from top to bottom
QColor faint(QColor color, double opacity);
QColor mix(const QColor& colour, const QColor& other, double share);  // share 0: the first colour alone
void lamps(QPainter& painter, const QPainterPath& string, int count); // lit lamps on a string

// A rounded board: the rim shows all around and thicker at the foot. Gives the face inside it.
QRectF slab(QPainter& painter, const QRectF& rect, double radius, const QColor& rim, const QColor& top,
    const QColor& foot, double side = 6, double below = 11);

// A button's or plate's body: edge, lip and gradient face with gloss. Held, the face stands lower. Gives the face.
QRectF sweet(
    QPainter& painter, const QRectF& rect, double radius, const UiRamp& ramp, bool held = false, bool gloss = true);

struct Lettering {
    double size = 46;
    QColor color = Qt::white;
    double outline = 0; // 0: none
    QColor edge = Qt::transparent;
    QFont::Weight weight = QFont::Bold;
};
Lettering on(const UiRamp& ramp, double size, double outline = 0); // readable on this ramp; outline 0: by the size
double heavier(const Lettering& lettering); // how much further the outline reaches below, as if lit from above
QFont font(const Lettering& lettering);
QSizeF measure(const QString& text, const Lettering& lettering);
void text(QPainter& painter, const QRectF& rect, const QString& text, const Lettering& lettering,
    Qt::Alignment alignment = Qt::AlignCenter);

// A longer text, set into a room as a printer sets type. One that is too wide shrinks, but not below 70 %: then it
// wraps, in letters as large as its height can hold. Without `shrinks` it wraps at once. Where that would break or cut
// a word it shrinks on to the smallest readable size, and only then ends in "…". A long word may say by soft hyphens
// where it can be broken.
struct Room {
    double width = 0, height = 0; // 0: without end
    int lines = 0;                // at most; 0: as many as the height holds
    bool shrinks = true;
    double least = 26; // the smallest letters, but for a word below a picture
};
struct Words {
    QStringList lines;
    double size = 0;  // of the letters
    double whole = 0; // width of the text in one line, unshrunk
    QSizeF area;
    bool isCut = false; // the text ends in "…", or a word is broken
    QString text;       // the whole text
};
Words set(const QString& text, const Lettering& lettering, const Room& room);
void words(QPainter& painter, const QRectF& rect, const Words& words, Lettering lettering,
    Qt::Alignment alignment = Qt::AlignCenter);
QStringList takeCut(); // texts that had no room where they were painted, since the last call

// A picture of the catalogue or one of the drawn signs: "plus", "cross", "tick", "back", "next".
void icon(QPainter& painter, const QRectF& rect, const QString& name, const Lettering& sign = {}, double opacity = 1);
bool isSign(const QString& name);

// A round badge with a white ring.
void dot(QPainter& painter, const QRectF& rect, const UiRamp& ramp, const QString& text, const QString& icon = {});

}
