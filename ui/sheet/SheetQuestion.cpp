/*
 * Asks whether to sell a cake and lets the sale be undone. Sell pays the price and turns the keep
 * button into an undo; Keep pays back if something was sold, then Ask restores the first state.
 * The flag m_sold tells the two meanings of that button apart. Closing only hides the dialog and
 * leaves the question as it stood.
 */
#include "ui/sheet/SheetQuestion.h"
#include "engine/run/Tween.h"
#include "ui/sheet/SheetState.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(SheetQuestion)

constexpr int price = 40;

void SheetQuestion::onCreated()
{
    keep->onClick = [this] { Keep(); };
    sell->onClick = [this] { Sell(); };
    close->onClick = [this] { SetOpen(false); };
    again->onClick = [this] { SetOpen(true); };
    again->setVisible(false);
    Ask();
}

void SheetQuestion::Ask()
{
    m_sold = false;
    question->SetText("Sell the Birthday Cake?");
    // The 40 here and in Sell is written out, so it has to be changed together with the price.
    reason->SetText("An order is waiting for it. You get 40 coins, and you can undo this once.");
    keep->SetText("Keep it");
    sell->SetDisabled(false);
}

void SheetQuestion::Keep()
{
    // Only an undo costs something. If the coins don't suffice, the sale stands and the undo can
    // be tried again later.
    if (m_sold && !sheetState().Take(&SheetState::coins, price)) {
        UiTip::Say(keep, "The coins are spent already");
        return;
    }
    // Has to come before Ask, which clears m_sold.
    UiTip::Say(cook, m_sold ? "Here is your cake again." : "Good. Somebody has a birthday tomorrow.");
    tw::kill(cook, true); // true: a cook who still hops lands first
    const auto hop = tw::sequence();
    // Both heights are taken from where the cook is now, so he must stand on the ground already,
    // or he would end up higher after each quick tap.
    hop->append(tw::y(cook, cook->y() - 24, .14)).append(tw::y(cook, cook->y(), .24, QEasingCurve::OutBounce));
    tw::play(hop, cook);
    Ask();
}

void SheetQuestion::Sell()
{
    m_sold = true;
    sheetState().Give(&SheetState::coins, price);
    question->SetText("Sold!");
    reason->SetText("The cake is on its way, and 40 coins are in your purse.");
    keep->SetText("Undo");
    sell->SetDisabled(true);
}

void SheetQuestion::SetOpen(bool open)
{
    // Closing disables the dialog at once, so its buttons can't be pressed while it fades.
    dialog->setEnabled(open);
    // Visible in both directions, as the fade has to be seen; when closing, it is hidden at the
    // end of the scaling.
    dialog->setVisible(true);
    again->setVisible(!open);
    const auto way = open ? QEasingCurve::OutBack : QEasingCurve::InQuad;
    tw::kill(dialog);
    tw::play(tw::fade(dialog, open, .16), dialog);
    tw::play(tw::scale(dialog, open ? 1 : .85, open ? .32 : .16, way), dialog)->completed
        = [this, open] { dialog->setVisible(open); };
}
