/*
 * Uncovers or wipes away an item stroke by stroke, by moving clipped windows over it. Fill()
 * builds a turned holder with two windows, each with its own copy of the sheet turned back
 * upright. Show() places the windows for a given share, and Play() runs Show() over time while
 * Tip() leads the tool. Fill() has to come first, since the others need the holder and its
 * windows.
 */
#include "minigame/host/jigsaw/BrushStrokes.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(BrushStrokes)

constexpr double slant = -28; // degrees

void BrushStrokes::Fill(const std::function<QQuickItem*()>& copy)
{
    delete m_turned;
    m_turned = new QQuickItem(this);
    // The turned holder must cover the whole view, so it takes the size of the view's turned
    // bounding box: 100 by 100 at 28 degrees needs about 135 by 135.
    const QSizeF room = QTransform().rotate(slant).mapRect(boundingRect()).size();
    m_turned->setSize(room);
    m_turned->setPosition(boundingRect().center() - QPointF(room.width(), room.height()) / 2);
    m_turned->setRotation(slant);
    for (auto& [frame, sheet] : m_windows) {
        frame = new QQuickItem(m_turned);
        frame->setClip(true);
        sheet = copy();
        sheet->setParentItem(frame);
        sheet->setSize(size());
        sheet->setRotation(-slant);
    }
    Show(0);
}

void BrushStrokes::Window::Open(const QRectF& place) const
{
    frame->setPosition(place.topLeft());
    frame->setSize(place.size());
    const auto* around = frame->parentItem();
    // The sheet belongs in the middle of the holder. Taking off the window's corner cancels the
    // window's own movement, so the picture stands still while the window slides over it.
    const QPointF corner = QPointF(around->width() - sheet->width(), around->height() - sheet->height()) / 2;
    sheet->setPosition(corner - place.topLeft());
}

static bool isBack(int stroke) { return stroke % 2; }

void BrushStrokes::Show(double share)
{
    // With 5 strokes, a share of .5 gives 2.5: stroke 2, half done. That stroke runs from left to
    // right, so a coming sheet shows the left half of the row, and a going one keeps the right
    // half.
    const int stroke = share * strokes;
    const double done = share * strokes - stroke, width = m_turned->width(), height = m_turned->height() / strokes;
    const double top = stroke * height, foot = std::min(top + height, m_turned->height());
    const double part = width * (m_wipes ? 1 - done : done);
    m_windows[0].Open({ isBack(stroke) == m_wipes ? 0 : width - part, top, part, foot - top });
    constexpr double seam = 2; // the two windows overlap a little, or a gap would show
    m_windows[1].Open(
        m_wipes ? QRectF(0, foot - seam, width, m_turned->height() - foot + seam) : QRectF(0, 0, width, top + seam));
}

QPointF BrushStrokes::Tip(double share) const
{
    // At a share of 1 the product is 5, one past the last stroke. Held at 4, `done` becomes 1 and
    // the tip rests at the end of the last row.
    const int stroke = std::min<int>(share * strokes, strokes - 1);
    const double done = share * strokes - stroke;
    const QPointF tip(
        (isBack(stroke) ? 1 - done : done) * m_turned->width(), (stroke + .5) / strokes * m_turned->height());
    const QPointF here = m_turned->mapToItem(this, tip);
    // The holder is larger than the view, so a stroke may end outside; the tool then waits at the
    // edge.
    return { std::clamp(here.x(), 0., width()), std::clamp(here.y(), 0., height()) };
}

tw::PlayPtr BrushStrokes::Play(double seconds, QQuickItem* tool)
{
    const auto show = [this, tool](double share) {
        Show(share);
        tool->setPosition(mapToItem(tool->parentItem(), Tip(share)));
    };
    show(0);
    return motion::play(tw::value(seconds, show, QEasingCurve::Linear), this);
}
