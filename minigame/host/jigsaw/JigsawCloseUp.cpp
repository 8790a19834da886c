/*
 * Shows one jigsaw piece very large and plays its change to colour. PieceSpot::PlaceOf() decides
 * where the piece lies, and Show() lines up painting, flash and paper with that one place, so they
 * cover each other exactly. Colour() and StepBack() animate what Show() has set up, so Show() must
 * come before them.
 */
#include "minigame/host/jigsaw/JigsawCloseUp.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/paint/JigsawShape.h"

REGISTER(PieceSpot)
REGISTER(JigsawCloseUp)

using Match::JigsawActiveManager;

QRectF PieceSpot::PlaceOf(int piece, const QSizeF& view)
{
    constexpr int across = JigsawActiveManager::width, down = JigsawActiveManager::height;
    constexpr QSizeF size(420, 529);
    const auto along = [](int at, int count, double size, double room) {
        // The middle is wanted, but the picture's edge must not come inside the view. In a view
        // 916 wide the middle is 248; column 0 is held at 0, and the last column at 916 - 420 =
        // 496. The limits are in order as long as the picture is at least as large as the view.
        return std::clamp((room - size) / 2, room - (count - at) * size, at * size);
    };
    return { { along(piece % across, across, size.width(), view.width()),
                 along(piece / across, down, size.height(), view.height()) },
        size };
}

void PieceSpot::paint(QPainter& painter, const QRectF& rect) const
{
    const QPainterPath shape = jigsawShape(number(), PlaceOf(number(), rect.size()));
    if (dark()) {
        QPainterPath others = shape;
        // With the view's rectangle added to the path, the piece becomes a hole in it, and the
        // dark falls on what is around.
        others.addRect(rect);
        painter.fillPath(others, paint::faint(palette().night, .5));
    }
    PuzzlePiece::PaintOutline(painter, shape);
}

void JigsawCloseUp::Show(const Match::JigsawGroupInfo& picture, int piece)
{
    painting->Show(picture);
    const QRectF place = PieceSpot::PlaceOf(piece, size()), from = painting->PlaceOf(piece);
    // The width alone sets the scale: a painting 876 wide has pieces of 175.2, which makes about
    // 2.4 for 420. The position below counts on scaling from the upper left corner.
    const double scale = place.width() / from.width();
    painting->setScale(scale);
    painting->setPosition(place.topLeft() - from.topLeft() * scale);
    spot->SetNumber(piece);
    spot->SetDark(!picture.IsAllComplete());
    flash->SetNumber(piece);
    flash->setSize(place.size());
    flash->setPosition(place.topLeft());

    constexpr double knob = 112;
    // Knobs reach beyond the piece's place, and the stroke windows clip, so the paper gets a
    // margin on each side: 644 by 753 for a piece of 420 by 529. The piece within is moved in by
    // the same margin and so lands on its place again.
    paper->setSize(place.size() + QSizeF(2 * knob, 2 * knob));
    paper->setPosition(place.topLeft() - QPointF(knob, knob));
    paper->Fill([&] {
        auto* sheet = new QQuickItem;
        auto* part = new PuzzlePiece(sheet);
        part->SetNumber(piece);
        part->setSize(place.size());
        part->setPosition({ knob, knob });
        return sheet;
    });
}

void JigsawCloseUp::Colour()
{
    paper->Play(seconds, brush);
    const auto story = tw::sequence();
    // The flash waits until the strokes are done; the brush fades and the sparks start at that
    // same moment.
    story->interval(seconds).append(tw::fade(flash, .9, .08)).append(tw::fade(flash, 0, .5));
    story->insert(seconds, tw::fade(brush, 0, .25)).callAt(seconds, [this] { sparks->play(14); });
    motion::play(story, this);
}

void JigsawCloseUp::StepBack()
{
    constexpr double mat = 36, stepping = .8;
    const double scale = (height() - 2 * mat) / painting->height();
    const QPointF corner((width() - painting->width() * scale) / 2, mat);
    const auto story = tw::sequence();
    story->append(tw::scale(painting, scale, stepping, QEasingCurve::InOutCubic))
        .join(tw::move(painting, corner, stepping, QEasingCurve::InOutCubic))
        .join(tw::fade(spot, 0, .3));
    motion::play(story, painting);
}
