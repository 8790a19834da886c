// What a pencil draws, or a brush takes away: a sheet comes or goes in slanting strokes, to and fro. Its
// visible part is seen through two windows, one for the last stroke and one for all others: so nothing is painted anew.
//
//   sketch->Fill([] { return new PieceSketch; });
//   sketch->Play(.6, pencil);
#pragma once
#include "engine/run/Tween.h"
#include "engine/scene/Node.h"

class BrushStrokes : public Node {
    Q_OBJECT
    Q_PROPERTY(bool wipes MEMBER m_wipes) // true: the sheet goes; false: it comes
public:
    using Node::Node;
    void Fill(const std::function<QQuickItem*()>& copy); // `copy` makes the sheet, once for each window
    void Show(double share);                             // `share` of the strokes is done, 0 to 1
    tw::PlayPtr Play(double seconds, QQuickItem* tool);  // the upper left corner of `tool` follows the strokes

private:
    QPointF Tip(double share) const; // where the last stroke ends

    static constexpr int strokes = 5;
    struct Window {
        QQuickItem *frame, *sheet;
        void Open(const QRectF& place) const;
    };
    std::array<Window, 2> m_windows {};
    QPointer<QQuickItem> m_turned; // holds the windows, turned as the strokes slant
    bool m_wipes = false;
};
