// What a pencil draws, or a brush takes away: a sheet comes or goes in slanting strokes, to and fro. What is there of it
// is seen through two windows, the last stroke and all others, so that nothing is painted anew on the way.
//
//   sketch->Fill([] { return new PieceSketch; });
//   sketch->Play(.6, pencil);
#pragma once
#include "engine/run/Tween.h"
#include "engine/scene/Node.h"

class BrushStrokes : public Node {
    Q_OBJECT
    Q_PROPERTY(bool wipes MEMBER m_wipes) // it goes
public:
    using Node::Node;
    void Fill(const std::function<QQuickItem*()>& copy); // as large as this item
    void Show(double share);                             // so much has been done
    tw::PlayPtr Play(double seconds, QQuickItem* tool);  // whose upper left corner follows the strokes

private:
    QPointF Tip(double share) const; // where the last stroke ends

    static constexpr int strokes = 5;
    struct Window {
        QQuickItem *frame, *sheet;
        void Open(const QRectF& place) const;
    };
    std::array<Window, 2> m_windows {};
    QPointer<QQuickItem> m_turned; // they stand in it
    bool m_wipes = false;
};
