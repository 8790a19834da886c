/*
 * Connects the shop's section for the wall of offers with its button and texts, and paints the
 * notice board behind it. A tap goes on to `OfferWall::Show`, and each refresh asks
 * `OfferWall::IsOpen` for the section's own place.
 */
#include "game/shop/offerwall/UI_Shop_OfferWall.h"
#include "base/Localization.h"
#include "engine/scene/Node.h"
#include "game/shell/rewards/FlyTargets.h"

REGISTER(UI_Shop_OfferWall)
REGISTER(NoticeBoard)

using Localization::Translate;

void UI_Shop_OfferWall::onCreated()
{
    // The button's middle is worked out at the tap, so a tip appears where the button is by then.
    btn_Offerwall->onClick = [this] { OfferWall::Show(FlyTargets::MiddleOf(btn_Offerwall)); };
}

bool UI_Shop_OfferWall::RefreshUIData()
{
    text_title->SetText(Translate("Obj/Shop/OfferWall"));
    text_des->SetText(Translate("Obj/Shop/OfferWall/Desc"));
    btn_Offerwall->SetText(Translate("Obj/Chain/QuitGameDescribe1"));
    return OfferWall::IsOpen(place);
}

void NoticeBoard::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    paint::shadow(painter, rect, 40, 10, 20);
    const QRectF frame = paint::slab(painter, rect, 40, c.bark.darker(125), c.wood, c.wood.darker(118), 4, 9);
    const QRectF cork = frame.adjusted(16, 16, -16, -16);
    paint::box(painter, cork, 24, paint::down(cork, { { 0, c.bark }, { 1, c.wood.darker(125) } }));

    static constexpr struct {
        double x, y, turn; // from the cork's left edge and middle; degrees
        const char* picture;
    } notes[] { { 78, 6, -7, "1f4cb" }, { 196, -4, 5, "1f3ae" }, { 312, 5, -3, "1f4fa" } };
    for (const auto& note : notes) {
        // Each note is drawn around its own middle. Without save and restore, the shifts and turns
        // would add up from note to note.
        painter.save();
        // The first note's middle is 78 from the cork's left edge, so its paper, 104 wide, begins
        // 26 from that edge before it is turned.
        painter.translate(cork.left() + note.x, cork.center().y() + note.y);
        painter.rotate(note.turn);
        const QRectF paper(-52, -58, 104, 122);
        paint::shadow(painter, paper, 8, 4, 10);
        paint::box(painter, paper, 8, paint::down(paper, { { 0, c.cardTop }, { 1, c.paper } }));
        paint::icon(painter, paint::square({ 0, 10 }, 78), note.picture);
        // The corner radius is half the side, 11 of 22 and 8 of 16, which makes the pin's two
        // boxes round.
        paint::box(painter, paint::square({ 0, -48 }, 22), 11, c.coral.edge);
        paint::box(painter, paint::square({ -1, -50 }, 16), 8, c.coral.light);
        painter.restore();
    }
}
