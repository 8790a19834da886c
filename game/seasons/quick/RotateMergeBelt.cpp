/*
 * Draws the kitchen, moves the plates along the belt and turns touches into moves of the run. Ride
 * is the heartbeat: it tells the run how long the belt is, then matches the plates on screen to
 * the run's list. Begin must come first, since Ride and the touches use the run it stores. A press
 * picks the nearest plate's item into m_held; a tap puts it on the board, while a pull lends it to
 * the board until PutDown settles where it ends. At turns a distance along the belt into a point,
 * and Path draws the same line.
 */
#include "game/seasons/quick/RotateMergeBelt.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "game/board/controller/MergeController.h"
#include "game/items/MergeItemChain.h"
#include "game/seasons/quick/UI_RotateMergeMoveItem.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/paint/UiPart.h"
#include <QPainterPath>

REGISTER(RotateMergeBelt)

// The belt's middle line: how far from the middle of the screen, how far from the table's edge, and how it bends.
static constexpr double beltSide = 454, beltTop = 82, bend = 96, quarter = bend * M_PI / 2;
// Also the length after which the row of arrows looks the same again, which Ride relies on.
static constexpr double arrowStep = 240;

static UiLook beltArrow()
{
    return { "beltArrow", [](QPainter& painter, const QRectF& rect) {
                painter.setPen(QPen(QColor(190, 226, 245, 140), 9, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
                const QPointF tip = rect.center() - QPointF(0, 10);
                painter.drawPolyline(QPolygonF { tip + QPointF(-20, 20), tip, tip + QPointF(20, 20) });
            } };
}

RotateMergeBelt::RotateMergeBelt(QQuickItem* parent) : TouchItem(parent)
{
    setFlag(ItemHasContents);
    keepsFinger = true;
    connect(this, &RotateMergeBelt::changed, this, &QQuickItem::update);
    onPress = [this](QPointF canvas) { Press(canvas); };
    // m_held is emptied before the item is put. If its plate has left meanwhile, the item starts
    // from the belt's mouth instead.
    onClick = [this] {
        const auto item = std::exchange(m_held, nullptr);
        const auto* plate = PlateOf(item);
        Put(item, plate ? FlyTargets::MiddleOf(plate) : mapToItem(stage().canvas, Mouth()));
    };
    onDrag = [this](QPointF canvas) { Pull(canvas); };
    onDrop = [this](QPointF canvas) { PutDown([=](MergeController& board) { board.DropItem(canvas); }, canvas); };
    // The far-off point makes the way from the press longer than any tap could be, so PutDown
    // doesn't take a cancelled touch for a tap.
    onCancel = [this] { PutDown(&MergeController::LetGo, { -1e9, -1e9 }); };
}

// ---- The way

double RotateMergeBelt::Length() const
{
    // The height at which both bends meet the upright parts. With table 400, oven 1500 and mouth
    // 1400 it is 578, and the belt is 922 + 151 + 716 + 151 + 822, about 2762 long.
    const double corner = m_table + beltTop + bend;
    return m_oven - corner + quarter + 2 * (beltSide - bend) + quarter + m_mouth - corner;
}

// Walks the five parts in order, taking the length of each from way until the rest falls within
// one. The parts must add up to Length, or the plates would not end at the mouth.
RotateMergeBelt::Place RotateMergeBelt::At(double way) const
{
    const double left = width() / 2 - beltSide, right = width() / 2 + beltSide;
    const double top = m_table + beltTop, up = m_oven - top - bend, across = 2 * (beltSide - bend);
    // Offset from the outer corner of the left bend: (0, 96) where the bend begins and (96, 0)
    // where it ends.
    const auto round = [](double part) { return bend * QPointF(1 - std::cos(part / bend), 1 - std::sin(part / bend)); };
    if (way < up)
        return { { left, m_oven - way }, 0 };
    way -= up;
    if (way < quarter)
        return { QPointF(left, top) + round(way), qRadiansToDegrees(way / bend) };
    way -= quarter;
    if (way < across)
        return { { left + bend + way, top }, 90 };
    way -= across;
    if (way < quarter) {
        // The right bend is the left one run backwards and mirrored, so it begins at (right - 96,
        // top) and ends at (right, top + 96).
        const QPointF mirrored = round(quarter - way);
        return { { right - mirrored.x(), top + mirrored.y() }, 90 + qRadiansToDegrees(way / bend) };
    }
    return { { right, top + bend + way - quarter }, 180 };
}

void RotateMergeBelt::Begin(std::shared_ptr<RotateMergeRun> run)
{
    m_run = std::move(run);
    Prepare();
    // Zero seconds: lays out arrows and plates at once without moving the belt.
    Ride(0);
}

// Goods that may come are painted while the player reads the menu, so that nothing stutters in play.
void RotateMergeBelt::Prepare()
{
    // A set, because dishes from the same chain share their first steps, and each kind needs
    // painting only once.
    QSet<const MergeItemDefinition*> goods;
    for (const auto* dish : m_run->goalList())
        for (const auto* step : dish->ChainObj->Items().first(dish->ChainPosition))
            goods << step;
    for (const auto* one : goods) {
        const auto item = std::make_shared<MergeItemData>(*one);
        // These hidden plates are also the first stock of m_washed, from which Ride takes before
        // it makes new ones.
        m_washed << new UI_RotateMergeMoveItem(this);
        m_washed.last()->SetData(item);
        m_washed.last()->setVisible(false);
        for (const bool isSelected : { false, true }) {
            auto* view = new MergeItem(item, this);
            view->RefreshAllStates({ .isWanted = m_run->goalList().contains(one), .isSelected = isSelected });
            view->setVisible(false);
        }
    }
}

void RotateMergeBelt::Ride(double seconds)
{
    loop().expect(1 / 30.); // the belt runs smoothly also for those who only wait for a plate
    // Set anew on each ride, since the length follows the table, oven and mouth heights, which can
    // change.
    const double length = m_run->beltLength = Length();
    // Wrapping is invisible because the arrows are alike: 230 + 15 becomes 5, and each arrow
    // stands where its neighbour would have been.
    m_moved = std::fmod(m_moved + seconds * RotateMergeRun::moveSpeed, arrowStep);
    // Enough arrows for the whole belt: a length of 2762 needs 12, as 11 reach only 2640.
    while (m_arrows.size() * arrowStep < length) {
        m_arrows << new UiPart(this);
        m_arrows.last()->setSize({ 60, 60 });
        m_arrows.last()->Show(beltArrow());
    }
    for (int i = 0; i < m_arrows.size(); ++i) { // between the plates
        const auto [place, turn] = At(std::fmod(m_moved + arrowStep / 2, arrowStep) + i * arrowStep);
        m_arrows[i]->setPosition(place - m_arrows[i]->boundingRect().center());
        m_arrows[i]->setRotation(turn);
    }

    const auto& riding = m_run->Plates();
    // Goes over a copy, because TakeOff removes plates from m_plates.
    for (auto* plate : QList(m_plates))
        if (std::ranges::find(riding, plate->ItemData(), &RotateMergeRun::Plate::item) == riding.end()) {
            if (plate->ItemData() != m_held) // the player may still take what is under the finger
                emit missed();
            TakeOff(plate);
        }
    // Plates and run are matched by index. That holds as long as the run adds new plates at the
    // end of its list, because those that left were removed just above.
    for (int i = 0; i < riding.size(); ++i) {
        if (i == m_plates.size()) {
            m_plates << (m_washed.isEmpty() ? new UI_RotateMergeMoveItem(this) : m_washed.takeLast());
            m_plates.last()->SetData(riding[i].item);
            // A used plate was shrunk to 0 by TakeOff, so its scale and visibility must be
            // restored.
            m_plates.last()->setScale(1);
            m_plates.last()->setVisible(true);
        }
        m_plates[i]->setPosition(At(riding[i].way).place - m_plates[i]->boundingRect().center());
        m_plates[i]->Refresh();
    }
}

UI_RotateMergeMoveItem* RotateMergeBelt::PlateOf(const MergeItemPtr& item) const
{
    const auto found = std::ranges::find(m_plates, item, &UI_RotateMergeMoveItem::ItemData);
    return found == m_plates.end() ? nullptr : *found;
}

void RotateMergeBelt::TakeOff(UI_RotateMergeMoveItem* plate)
{
    // Leaves m_plates at once, so that PlateOf no longer finds it and Ride no longer moves it. It
    // joins m_washed only after shrinking, or it could be used again in the middle of that.
    m_plates.removeOne(plate);
    tw::play(tw::scale(plate, 0, .12), plate)->completed = [=, this] {
        plate->setVisible(false);
        m_washed << plate;
    };
}

// ---- Touch

void RotateMergeBelt::Press(QPointF canvas)
{
    onCancel(); // lets go of what an earlier finger held
    const QPointF finger = mapFromItem(stage().canvas, canvas);
    // The farthest a finger may be from a plate's middle. Each nearer plate lowers it: of 120, 90
    // and 100 the second wins. If none is near enough, m_held stays null and the later tap or pull
    // does nothing.
    double nearest = 130;
    for (const auto* plate : m_plates)
        if (const double distance = QLineF(plate->Center(), finger).length(); distance < nearest) {
            nearest = distance;
            m_held = plate->ItemData();
        }
    if (auto* plate = PlateOf(m_held)) { // the plate answers the finger at once
        const auto feel = tw::sequence();
        feel->append(tw::scale(plate, 1.15, .06)).append(tw::scale(plate, 1, .12));
        tw::play(feel, plate);
    }
}

void RotateMergeBelt::Put(const MergeItemPtr& item, QPointF from)
{
    auto* board = MergeController::CurrentController();
    if (!board || !item)
        return;
    // The run decides and the board only shows the events. The first event tells the outcome: Made
    // takes the plate off, anything else makes it refuse. The code counts on at least one event.
    const auto events = m_run->Put(item);
    if (auto* plate = PlateOf(item); plate && events.first().kind == BoardEvent::Made)
        TakeOff(plate);
    else if (plate)
        motion::refuse(plate);
    board->Show(events, from);
}

void RotateMergeBelt::Pull(QPointF canvas)
{
    auto* board = MergeController::CurrentController();
    if (!board || !m_held)
        return;
    // Only the first movement lifts the item; later ones just drag it.
    if (!std::exchange(m_isOut, true)) {
        // The board gets this callback to learn what a drop does. It also notes in m_isLaid
        // whether the item stayed, which PutDown reads afterwards.
        board->TakeItem(m_held, canvas, [this](const MergeItemPtr& item, BoardCell cell) {
            const auto events = m_run->Drop(item, cell);
            m_isLaid = events.first().kind != BoardEvent::Returned;
            return events;
        });
        if (auto* plate = PlateOf(m_held))
            plate->Lend(board->ViewOf(m_held));
    }
    board->DragItem(canvas);
}

void RotateMergeBelt::PutDown(const std::function<void(MergeController&)>& letGo, QPointF canvas)
{
    auto* board = MergeController::CurrentController();
    // Ends the hold before anything else happens. A touch that never lifted its item stops here,
    // so cancelling it only forgets the item.
    const auto item = std::exchange(m_held, nullptr);
    if (!std::exchange(m_isOut, false) || !board)
        return;
    // Guarded, because letting go may destroy the view; the pointer then turns null and there is
    // nothing left to fly back.
    const QPointer<MergeItem> view = board->ViewOf(item);
    // Cleared before letGo, whose drop may set it. If no drop reaches the run, it stays false and
    // the item counts as not laid.
    m_isLaid = false;
    letGo(*board);
    constexpr double wander = 90; // so far a finger may slide while it taps a moving plate
    if (m_isLaid) {
        if (auto* plate = PlateOf(item))
            TakeOff(plate);
    } else if (QLineF(pressedAt(), canvas).length() < wander) {
        // A short slide is a tap after all: 50 across and 60 down is about 78 and puts the item,
        // while 60 and 70 is about 92 and sends it back. The dragged view goes first, as Put shows
        // the item anew.
        destroyItem(view);
        Put(item, canvas);
    } else if (view)
        FlyBack(item, view);
}

void RotateMergeBelt::FlyBack(const MergeItemPtr& item, MergeItem* view)
{
    const auto* plate = PlateOf(item);
    // The plate left while the item was in the air, so the view goes to the mouth. Ride held back
    // missed for this item, and it is sent here on arrival.
    if (!plate)
        return view->LeaveTo(view->parentItem()->mapFromItem(this, Mouth()), .3, .6, [this] { emit missed(); });
    const auto fly = [=, from = view->position(), size = view->scale()](double share) {
        // Asked anew at each step, because the plate keeps moving. At share 1 the view is exactly
        // on it, wherever it is by then.
        const QPointF home = view->parentItem()->mapFromItem(plate, QPointF());
        view->setPosition(from + (home - from) * share);
        view->setScale(size + (.93 - size) * share);
    };
    tw::kill(view);
    tw::play(tw::value(.25, fly), view)->completed = [view] { destroyItem(view); };
}

// ---- The kitchen

QPainterPath RotateMergeBelt::Path() const
{
    // The same line as in At, so a change to one needs the same change in the other, or the plates
    // would ride beside the belt. It runs 90 past the lower edge at both ends, whatever the
    // heights of oven and mouth.
    const double left = width() / 2 - beltSide, right = width() / 2 + beltSide, top = m_table + beltTop;
    QPainterPath path({ left, height() + 90 });
    path.lineTo(left, top + bend);
    path.arcTo(left, top, 2 * bend, 2 * bend, 180, -90);
    path.lineTo(right - bend, top);
    path.arcTo(right - 2 * bend, top, 2 * bend, 2 * bend, 90, -90);
    path.lineTo(right, height() + 90);
    return path;
}

void RotateMergeBelt::Paint(QPainter& painter) const
{
    const auto& c = palette();
    painter.fillRect(QRectF(0, 0, width(), m_table), QColor(0xBFE6DF));
    constexpr double tile = 122;
    for (int row = 0; row * tile < m_table + 20; ++row)
        for (int column = 0; column * tile < width() + 8; ++column)
            paint::box(painter, { column * tile - 8, row * tile - 20, tile - 5, tile - 5 }, 10,
                QColor((row + column) % 5 == 2 ? 0xE9FBF4 : 0xD5F2EA));

    const QRectF wood(0, m_table, width(), height() - m_table);
    painter.fillRect(wood, paint::down(wood, { { 0, QColor(0xEDB877) }, { .04, QColor(0xD3925A) }, { 1, c.wood } }));
    // Starts so that one seam falls on the middle: with a width of 1000 the first is at 50 and the
    // sixth at 500.
    for (double x = std::fmod(width() / 2, 90); x < width(); x += 90)
        painter.fillRect(QRectF(x, m_table, 4, wood.height()), paint::faint(c.bark, .13));
    painter.fillRect(QRectF(0, m_table - 6, width(), 14), c.bark);

    painter.setBrush(Qt::NoBrush);
    // From the widest to the narrowest, each stroke leaving only a rim of the one before: 160 over
    // 172 shows 6 on either side.
    for (const auto& [thick, colour] : { std::pair(172., paint::faint(c.shadow, .3)), { 160., QColor(0x2E4354) },
             { 152., QColor(0x8FB2C8) }, { 140., QColor(0x2E4354) }, { 132., QColor(0x4A6478) } })
        painter.strokePath(Path(), QPen(colour, thick, Qt::SolidLine, Qt::FlatCap, Qt::RoundJoin));
    QPen slats(QColor(24, 40, 54, 128), 128, Qt::SolidLine, Qt::FlatCap);
    // Dashes are measured in pen widths: at 128 wide, a line of 6.4 and then a gap of about 31.
    slats.setDashPattern({ .05, .24 });
    painter.strokePath(Path(), slats);

    const QRectF board(width() / 2 - 387, m_table + 176, 774, 1080);
    paint::shadow(painter, board, 34, 12, 20, .8);
    paint::box(painter, board, 34, c.bark);
    paint::box(painter, board.adjusted(4, 4, -4, -8), 30, c.board);
}

QSGNode* RotateMergeBelt::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    // The name carries the table's height, the only one of the three heights that Paint depends
    // on.
    return paintedNode(
        old, this, QString("beltKitchen%1").arg(m_table), {}, [this](QPainter& painter) { Paint(painter); });
}
