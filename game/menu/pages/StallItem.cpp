/*
 * Runs a stall from filling to closing. Fill stores the board, tells the bindings, then sets
 * texts, picture and prizes; a click on the button goes through Enter, and `entered` follows only
 * if that finds a way in. RollOut and Close move the awning through the same helper. Close puts
 * everything back before it emits `gone`, so the stall can be used again.
 */
#include "game/menu/pages/StallItem.h"
#include "base/Localization.h"
#include "game/board/model/BoardOrders.h"
#include "game/events/daily/DailyItem.h"
#include "game/events/daily/DailyPlace.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/mainline/screen/UI_TaskItemEvent.h"
#include "game/shell/tips/UIPanel_ShowText.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/ObjectAnim.h"
#include "ui/widgets/motion/UiMotion.h"

using Localization::Translate;

void StallItem::onCreated()
{
    btn_enter->onClick = [this] {
        if (Enter())
            emit entered();
    };
    btn_desc->onClick
        = [this] { UISystem::Instance().ShowUI(UIPanelData_ShowText(Description(), UIShowLayer::Popup)); };
}

void StallItem::Fill(MergeLevelType board, const Rewards& prizes, const QString& closed)
{
    // All three members are set before `shown`, because the properties that notify through it are
    // read again at that moment.
    m_board = board;
    m_closed = closed;
    m_look = IsDailyActive(board)
        ? FairBoard { DailyPlace::PictureOf(board), DailyPlace::ThingsOf(board), DailyPlace::RampOf(board) }
        : FairBoard::Of(board);
    emit shown();

    host->setSource(UI_TaskItemEvent::HostOf(board));
    text_title->SetText(Translate(BoardOrders::Of(board)->Title(board)));
    text_desc->SetText(Translate("Obj/Host/" + GetName(board)));
    btn_enter->SetText(Translate("Obj/Dungeon/ButtonText2"));
    DailyItem::Fill(rewardRoot, prizes, board);
}

bool StallItem::Enter() { return BoardEntry::ShowMergePanelByLevelType(m_board); }

void StallItem::Greet() { ObjectAnim::PlayGrabbed(host); }

static void unroll(UiAwning* awning, double share) // the awning hangs on its upper edge
{
    auto* nudge = Nudge::Of(awning);
    // The shift makes up for a stretch around the middle. At height 200 and share .1 the awning
    // covers 90 to 110, and a shift of -90 brings its upper edge back to 0.
    nudge->pose = { .stretch { 1, share }, .shift { 0, (share - 1) * awning->height() / 2 } };
    nudge->update();
}

void StallItem::RollOut(double delay)
{
    // Rolled up at once, or the awning would hang open during the delay.
    unroll(awning, .1);
    const auto roll = motion::play(tw::value(
                                       .32, [this](double share) { unroll(awning, share); }, QEasingCurve::OutBack),
        awning);
    roll->delay = .2 + delay; // the page is still on its way
    roll->completed = [this] { Greet(); };
}

void StallItem::Close()
{
    // The flag is only set on a visible stall, and a second call during the animation ends here.
    if (!isVisible() || std::exchange(m_isClosing, true))
        return;
    // Kept as a value, since the animation changes height() itself. A stall 300 high ends at -44,
    // which takes the gap away too.
    const double high = height(), gap = 44;
    const auto away = tw::sequence();
    away->append(tw::value(.2, [this](double share) { unroll(awning, 1 - .9 * share); }))
        .append(tw::fade(this, 0, .2))
        .append(tw::value(.3, [=, this](double share) { setHeight(high - share * (high + gap)); }));
    // The stall is hidden first, so its restored height and opacity don't show. The flag falls
    // before `gone`, so a listener may show and close the stall again.
    motion::play(away, this)->killed = [=, this] {
        setVisible(false);
        setHeight(high);
        setOpacity(1);
        unroll(awning, 1);
        m_isClosing = false;
        emit gone();
    };
}
