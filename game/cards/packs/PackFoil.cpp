#include "game/cards/packs/PackFoil.h"
#include "engine/Node.h"
#include "engine/Picture.h"
#include <QPainterPath>

REGISTER(PackFoil)

using paint::faint;

static constexpr QSizeF drawn { 560, 780 }; // all the figures below

static const struct { // by rarity
    const UiRamp UiPalette::*ramp;
    const char* sign;
} packs[] {
    { &UiPalette::green, "2663-fe0f" },
    { &UiPalette::blue, "2666-fe0f" },
    { &UiPalette::rose, "2665-fe0f" },
    { &UiPalette::berry, "2660-fe0f" },
    { &UiPalette::honey, "1f31b" },
};

namespace {

class FoilPainter {
public:
    FoilPainter(QPainter& painter, double scale, int rarity)
        : p(painter), pack(packs[std::clamp(rarity, 1, int(std::size(packs))) - 1]), ramp(palette().*pack.ramp)
    {
        p.scale(scale, scale);
    }

    void Foil(PackFoil::Piece piece)
    {
        if (piece == PackFoil::Pouch)
            Mouth();
        const QPainterPath form = Form(piece);
        p.fillPath(form.translated(0, 16), faint(palette().shadow, .3));
        p.fillPath(form, Shine());
        if (piece != PackFoil::Strip)
            Print();
        if (piece != PackFoil::Pouch)
            Crimp(all.top() + 4);
        if (piece != PackFoil::Strip)
            Crimp(all.bottom() - 12 - crimp);
        p.fillPath(form,
            paint::down(all,
                { { 0, faint(Qt::white, .2) }, { .3, faint(Qt::white, 0) }, { .7, faint(ramp.edge, 0) },
                    { 1, faint(ramp.edge, .5) } }));
        p.strokePath(form, QPen(ramp.edge, 7, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        if (piece != PackFoil::Whole)
            p.strokePath(TornEdge(), QPen(palette().milk, 6, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        else
            for (double x = all.left() + 26; x < all.right() - 30; x += 26) // where it will tear
                p.fillRect(QRectF(x, all.top() + PackFoil::tear - 2, 13, 4), faint(ramp.edge, .45));
    }

private:
    static constexpr double crimp = 64, tooth = 20;

    QPainterPath TornEdge() const // from left to right
    {
        QPainterPath path;
        constexpr int teeth = 16;
        const double left = all.left() + 8, wide = all.width() - 16;
        for (int i = 0; i <= teeth; ++i) {
            const QPointF at(
                left + wide * i / teeth, all.top() + PackFoil::tear + (i % 2 ? 11 : -11) + 9 * std::sin(i * 1.7));
            i ? path.lineTo(at) : path.moveTo(at);
        }
        return path;
    }

    void Teeth(QPainterPath& path, double from, double to, double y, double depth) const // of a crimped end
    {
        const int count = qRound(std::abs(to - from) / tooth);
        for (int i = 1; i <= count; ++i)
            path.lineTo(from + (to - from) * i / count, y + (i % 2 ? depth : 0));
    }

    QPainterPath Form(PackFoil::Piece piece) const
    {
        const QRectF in = all.adjusted(8, 4, -8, -12);
        const QPointF belly(10, 0); // it is full of cards
        QPainterPath path;
        if (piece == PackFoil::Pouch)
            path = TornEdge();
        else {
            path.moveTo(in.topLeft());
            Teeth(path, in.left(), in.right(), in.top(), 8);
        }
        if (piece == PackFoil::Strip) {
            path.connectPath(TornEdge().toReversed());
            path.closeSubpath();
            return path;
        }
        path.cubicTo(QPointF(in.right(), all.top() + .4 * all.height()) + belly,
            QPointF(in.right(), all.top() + .7 * all.height()) + belly, in.bottomRight());
        Teeth(path, in.right(), in.left(), in.bottom(), 8);
        path.cubicTo(QPointF(in.left(), all.top() + .7 * all.height()) - belly,
            QPointF(in.left(), all.top() + .4 * all.height()) - belly, path.elementAt(0));
        path.closeSubpath();
        return path;
    }

    QBrush Shine() const
    {
        QLinearGradient foil(all.topLeft(), all.topRight());
        foil.setStops({ { 0, ramp.lip }, { .1, ramp.base }, { .2, ramp.pale(.7) }, { .3, ramp.light },
            { .42, ramp.base }, { .72, ramp.base }, { .86, ramp.light }, { 1, ramp.lip } });
        return foil;
    }

    void Print()
    {
        const QPointF middle(all.center().x(), all.top() + .56 * all.height());
        p.save();
        p.setClipRect(all.adjusted(11, PackFoil::tear + 20, -11, -12 - crimp));
        p.setOpacity(.5);
        p.drawImage(
            paint::square(middle, 900), pictureOf({ .address = "rays", .tint = ramp.pale(.8) })); // soft as it is
        p.restore();
        const auto disc
            = [&](double side, const QBrush& fill) { paint::box(p, paint::square(middle, side), side / 2, fill); };
        paint::box(p, paint::square(middle + QPointF(0, 8), 304), 152, faint(ramp.edge, .4));
        disc(300, ramp.edge);
        disc(286, palette().lamp);
        const QRectF face = paint::square(middle, 258);
        const bool isNight = pack.ramp == &UiPalette::honey;
        disc(258,
            isNight ? QBrush(palette().berry.base)
                    : paint::down(face, { { 0, palette().cardTop }, { 1, ramp.pale() } }));
        paintPicture(p, paint::square(middle, 196), { .address = pack.sign });
    }

    void Crimp(double y)
    {
        const QRectF band(all.left() + 11, y, all.width() - 22, crimp);
        p.fillRect(band, faint(ramp.edge, .12));
        QLinearGradient ribs(band.topLeft(), band.topLeft() + QPointF(tooth, 0));
        ribs.setSpread(QGradient::RepeatSpread);
        ribs.setStops({ { 0, faint(ramp.edge, .35) }, { .3, faint(ramp.edge, 0) }, { .6, faint(Qt::white, .35) },
            { 1, faint(ramp.edge, .35) } });
        p.fillRect(band, ribs);
        p.fillRect(QRectF(band.left(), y > all.center().y() ? band.top() : band.bottom(), band.width(), 4),
            faint(ramp.edge, .4));
    }

    void Mouth() // its back, as far as one can see into it
    {
        const QRectF mouth(all.left() + 12, all.top() + PackFoil::tear - 44, all.width() - 24, 110);
        p.setPen(Qt::NoPen);
        p.setBrush(ramp.edge);
        p.drawEllipse(mouth);
        p.setBrush(palette().lamp);
        p.drawEllipse(mouth.adjusted(14, 10, -14, -10));
    }

    QPainter& p;
    const QRectF all { {}, drawn };
    const std::remove_extent_t<decltype(packs)>& pack;
    const UiRamp& ramp;
};

}

PackFoil::PackFoil(QQuickItem* parent) : UiPainted(drawn, parent) {}

void PackFoil::paint(QPainter& painter, const QRectF& rect) const
{
    FoilPainter(painter, rect.width() / drawn.width(), rarity()).Foil(piece());
}
