// The curves on which things fly. `t` goes from 0 to 1.
#pragma once
#include <QPointF>
#include <algorithm>

namespace AnimTools {

inline QPointF Bezier(QPointF p0, QPointF p1, QPointF p2, double t) // starts off towards p1
{
    return (1 - t) * (1 - t) * p0 + 2 * t * (1 - t) * p1 + t * t * p2;
}

inline QPointF Parabola(QPointF start, QPointF end, double height, double t) // `height`: how much higher the middle is
{
    return start + (end - start) * std::clamp(t, 0., 1.) - QPointF(0, 4 * height * (t - t * t));
}

}
