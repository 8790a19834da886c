/*
 * Places a lever's parts by one number, m_shown: 0 is down, 1 is up. Show() turns it into
 * positions and the word on the knob. The constructor calls it directly for the first state; after
 * that the doubleEnergy signal runs Snap(), which animates Show() towards the new state. The lever
 * only follows the switch and never turns it itself.
 */
#include "game/shell/wallet/EnergyLever.h"
#include "game/shell/wallet/MergeTwoSystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(EnergyLever)

constexpr QSizeF knob { 348, 152 };
// y grows downwards, so the highest place has the smaller number.
constexpr double highest = 44, lowest = 364; // y of the knob

static void paintPlate(QPainter& painter, const QRectF& rect)
{
    const auto &steel = palette().steel, &green = palette().green;
    paint::slab(painter, rect, 78, steel.edge, Qt::white, steel.pale(.4), 8, 14);
    const QRectF slot = paint::square(rect.center(), 88).adjusted(0, -158, 0, 158);
    paint::box(painter, slot, 44, steel.edge);
    const QRectF depth = slot.adjusted(8, 10, -8, -6);
    paint::box(painter, depth, 36, paint::down(depth, { { 0, green.base }, { .6, green.edge }, { 1, steel.edge } }));
    for (const auto& [word, y] : { std::pair("x2", rect.y() + 16), { "x1", rect.bottom() - 92 } })
        paint::text(painter, { rect.x(), y, rect.width(), 72 }, word, paint::on(steel, 60));
}

static void paintArm(QPainter& painter, const QRectF& rect)
{
    const auto& steel = palette().steel;
    paint::slab(painter, rect, 22, steel.edge, Qt::white, steel.pale(.4), 7, 7);
}

static void paintKnob(QPainter& painter, const QRectF& rect)
{
    paint::shadow(painter, rect, rect.height() / 2, 16, 24, .6);
    paint::sweet(painter, rect, rect.height() / 2, palette().coral);
}

EnergyLever::EnergyLever(QQuickItem* parent)
    : UiClickable(parent),
      m_plate(new UiPart(this)),
      m_arm(new UiPart(this)),
      m_knob(new UiPart(this)),
      m_mode(new UiTitle(m_knob)),
      m_sparks(new Burst(this))
{
    setImplicitSize(knob.width(), 560);
    // The plate and the arm are centred on the knob's width of 348: 57 + 234 + 57 for the plate,
    // 145 + 58 + 145 for the arm.
    m_plate->setPosition({ 57, 26 });
    m_plate->setSize({ 234, 508 });
    m_plate->Show({ "lever", paintPlate });
    m_arm->setX(145);
    m_arm->setSize({ 58, 248 });
    m_arm->Show({ "lever-arm", paintArm });
    m_knob->setSize(knob);
    m_knob->Show({ "lever-knob", paintKnob, paint::shadowSpill(16, 24) });
    m_mode->setSize({ knob.width(), knob.height() - 12 });
    m_mode->SetAlignment(Qt::AlignCenter);
    m_mode->SetPx(84);
    m_mode->SetOutline(7);
    m_mode->SetEdge(palette().coral.edge);
    m_sparks->setProperty("source", "26a1");
    m_sparks->setX(knob.width() / 2);
    m_sparks->componentComplete();
    // Moves every part and sets the word, so it comes after they are all set up.
    Show(MergeTwoSystem::Instance().DoubleEnergyType());
    MergeTwoSystem::Instance().doubleEnergy.listen(this, [this] { Snap(); });
}

void EnergyLever::Snap()
{
    // Starting from m_shown lets a switch that is turned back in mid-swing continue from where the
    // lever is, without a jump.
    const double from = m_shown, to = MergeTwoSystem::Instance().DoubleEnergyType();
    const auto show = [=, this](double share) { Show(from + (to - from) * share); };
    // An earlier swing must stop first, or both would move the parts.
    tw::kill(m_knob);
    // OutBack runs past its end before it settles, so `share` briefly leaves the range from 0 to 1
    // and the knob overshoots.
    const auto snap = motion::play(tw::value(.18, show, QEasingCurve::OutBack), m_knob);
    snap->completed = [this] { m_sparks->play(12); };
}

void EnergyLever::Show(double share)
{
    m_shown = share;
    // Half way, the knob is at 364 - 320 * .5 = 204 and the arm at 156.
    m_knob->setY(lowest + (highest - lowest) * share);
    m_arm->setY(188 - 64 * share); // less than the knob: the arm swings about its middle
    m_sparks->setY(m_knob->y() + knob.height() / 2);
    m_mode->SetText(share > .5 ? "x2" : "x1");
}
