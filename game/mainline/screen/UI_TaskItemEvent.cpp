/*
 * Drives the counter card of an event that has a single target, counted either in items on the
 * board or in score. Init ties the card to a board, and from then on Refresh reads m_needs and
 * redraws everything that depends on it. RefreshItem and RefreshScore both lead there, but
 * CountsScore lets only one of them through. When the target is reached, the button appears and
 * breathes; a tap either serves the order here or opens the event's panel. Once served, m_isServed
 * stops further refreshes and taps until left() is emitted.
 */
#include "game/mainline/screen/UI_TaskItemEvent.h"
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "base/LanguageManager.h"
#include "engine/run/Loop.h"
#include "game/ads/InterstitialADManager.h"
#include "game/board/model/Farewell.h"
#include "game/items/MergeItemChain.h"
#include "game/items/MergeItemDefinition.h"
#include "game/mainline/screen/TaskDelivery.h"

REGISTER(UI_TaskItemEvent)

bool UI_TaskItemEvent::IsWanted(MergeLevelType board) { return BoardOrders::Of(board) && !Farewell::IsDue(board); }

void UI_TaskItemEvent::onCreated()
{
    // Runs now and after each change of language. If prizes exist, they lie on btn_Rewards, so it
    // gets no text.
    const auto write = [this] {
        if (btn_Rewards && !prizes)
            btn_Rewards->SetText(Localization::Translate("Obj/Main/Tasks/Text1"));
        btn_Complete->SetText(Localization::Translate(m_doneText));
    };
    write();
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, write);
    btn_OpenTask->onClick = [this] { ShowPanel(); };
    if (btn_Rewards)
        btn_Rewards->onClick = btn_OpenTask->onClick;
    if (btn_Explain)
        btn_Explain->onClick = [this] { Explain(); };
    btn_Complete->onClick = [this] { CompleteBtnClick(); };
}

// The event's own figure. If it has none, the one who asks for its items, or Mirel.
QString UI_TaskItemEvent::HostOf(MergeLevelType board)
{
    const QString own = BoardOrder::FigureOf(GetName(board));
    if (AssetSystem::Instance().ContainsKey(own))
        return own;
    const auto* orders = BoardOrders::Of(board);
    // With no open order, value(0) gives an empty order, and its missing picture name leads to the
    // fallback below.
    const QString pictureName = orders ? orders->Open(board).value(0).pictureName : QString();
    return BoardOrder::FigureOf(pictureName.isEmpty() ? "Mirel" : pictureName);
}

// The board must be set first, because ShowPrizes and CountsScore depend on it, and m_needs must
// be set up before Refresh reads it.
void UI_TaskItemEvent::Init(MergeLevelType board)
{
    m_board = board;
    emit boardChanged();
    taskItemNPCAnim->Enter(HostOf(board), .2);
    m_needs.InitEvent(board, itemRoot, m_cells);
    ShowPrizes();
    Refresh();
}

void UI_TaskItemEvent::ShowPrizes()
{
    const bool isInfo = !btn_Rewards; // with btn_Rewards, the prizes lie on that button
    if (prizes)
        prizes->Show(BoardOrders::Of(m_board)->Prizes(m_board),
            { .hasInfo = isInfo, .showBG = isInfo, .hidesOne = true, .board = m_board });
}

// When a season's gift is claimed, here or elsewhere, the counter shows the next one.
void UI_TaskItemEvent::onTick(double)
{
    // RefreshTarget is asked last, so it runs only for a branch whose card isn't served yet. Most
    // of the work below waits until it reports a new target.
    if (!IsBranch(m_board) || m_isServed || !m_needs.RefreshTarget())
        return;
    ShowPrizes();
    Refresh();
    if (!btn_Rewards)
        return;
    // A slide still under way is ended before x() is read, since place has to be the position of
    // rest. Read halfway, it would leave the button shifted for good.
    tw::kill(btn_Rewards, true);
    const double place = btn_Rewards->x();
    btn_Rewards->setX(place + 400);
    tw::play(tw::x(btn_Rewards, place, .5, QEasingCurve::OutBack), btn_Rewards);
}

void UI_TaskItemEvent::RefreshItem()
{
    if (!CountsScore())
        Refresh();
}

void UI_TaskItemEvent::RefreshScore()
{
    if (CountsScore())
        Refresh();
}

void UI_TaskItemEvent::Refresh()
{
    if (m_isServed)
        return;
    m_needs.Refresh();
    ShowWay();
    // The exchange finds the moment of completion, so sound, time stamp and tap guard come once
    // and not on every refresh of a full counter. TargetReached below is called on each of them.
    const bool wasComplete = std::exchange(m_isComplete, m_needs.IsComplete());
    if (m_isComplete && !wasComplete) {
        AudioManager::PlayEffect(&AudioClipSO::taskFinishFlyNear);
        m_completeSince = loop().unscaledTime;
        breathRoot->SwallowTaps(.3); // the finger may have meant the numbers where the button is now
    }
    if (m_isComplete)
        BoardOrders::Of(m_board)->TargetReached(m_board);
    else if (!CountsScore())
        m_hasTold = false; // an item that was lost may be found again
    taskItemNPCAnim->SetSmile(m_isComplete);
    if (rect_BG)
        rect_BG->SetRamp(m_isComplete ? palette().green : palette().cream);
    btn_Complete->setVisible(m_isComplete);
    TryBreath(m_isComplete);
}

// Shows how many pieces are there, and what the next one is merged from.
void UI_TaskItemEvent::ShowWay()
{
    const bool lacksItems = !CountsScore() && !m_needs.IsComplete();
    m_lacking = lacksItems ? m_needs.FirstLacking() : QString();
    const auto* before = MergeItemChain::GetBeforeChainItem(MergeItemDefinition::Find(m_lacking));
    m_lastStep = before ? before->PrefabName : QString();
    emit lackingChanged();
    if (info)
        info->RefreshPrefabName(m_lacking, { .isTipUI = true });
    if (!t_Pieces)
        return;
    const auto [there, wanted] = m_needs.Pieces();
    t_Pieces->SetText(QString("%1/%2").arg(there).arg(wanted));
    // The number jumps only when it grows: from 2 to 3 it does, from 3 to 2 it is just rewritten.
    // A negative m_pieces means that nothing was counted yet, so the first filling stays still.
    if (const int counted = std::exchange(m_pieces, there); counted >= 0 && counted < there) {
        tw::kill(t_Pieces);
        t_Pieces->setScale(1.5);
        tw::play(tw::scale(t_Pieces, 1, .5, QEasingCurve::OutBack), t_Pieces);
    }
}

void UI_TaskItemEvent::Explain()
{
    if (CountsScore())
        return Introduce();
    QStringList wanted;
    // A need whose name has no definition is left out. The no-break spaces keep the number, the
    // sign and the start of the name on one line.
    for (const auto& need : BoardOrders::Of(m_board)->Open(m_board).value(0).needItemList)
        if (const auto* item = MergeItemDefinition::Find(need.name))
            wanted << QString("%1\u00a0×\u00a0%2").arg(need.num).arg(item->GetTranslatedItemName());
    speech->Say(Localization::Translate("Obj/Host/Wants", { wanted.join(", ") }), 5);
}

// m_breath doubles as the state, so Refresh may call this each time without starting the movement
// afresh. Stopping sets the scale back to 1, because the kill can come in the middle of a breath.
void UI_TaskItemEvent::TryBreath(bool start)
{
    if (start == bool(m_breath))
        return;
    if (!start) {
        std::exchange(m_breath, {})->kill();
        return breathRoot->setScale(1);
    }
    const auto breath = tw::sequence();
    // One breath takes .1 + .3 + .2 + .1 = .7 seconds and ends at scale 1, where it began, so the
    // repeats join without a jump.
    for (const auto& [scale, seconds] : { std::pair(.94, .1), { 1.1, .3 }, { .98, .2 }, { 1., .1 } })
        breath->append(tw::scale(breathRoot, scale, seconds, QEasingCurve::InOutSine));
    m_breath = tw::play(breath, breathRoot);
    m_breath->delay = 1;
    m_breath->loops = -1;
}

void UI_TaskItemEvent::Introduce()
{
    // A branch counts as new as long as its score is 0; after that its host speaks the usual
    // words.
    const bool isNewSeason = IsBranch(m_board) && !BoardOrders::Of(m_board)->Score(m_board).have;
    const QString key = isNewSeason ? "Obj/SpurLine/Badges" : "Obj/Host/" + GetName(m_board),
                  words = Localization::Translate(key);
    if (words != key) // some hosts have nothing to say
        speech->Say(words, 3.6);
}

// ---- Handing in. The day's event and expeditions are served here; a season gives its prizes step by step in a panel.

bool UI_TaskItemEvent::HasToTell() const
{
    const bool paysInPanel = IsDailyActive(m_board) && CountsScore();
    constexpr double pause = 1; // seconds in which the player sees the full counter, and the last hearts land
    // If the counter filled up at second 10, this turns true after second 11, and stays so until
    // ShowPanel sets m_hasTold.
    return m_isComplete && paysInPanel && !m_hasTold && loop().unscaledTime > m_completeSince + pause;
}

void UI_TaskItemEvent::ShowPanel()
{
    // Opening the panel too early doesn't count as told, so the full counter is still announced
    // later.
    m_hasTold |= m_isComplete;
    BoardOrders::Of(m_board)->ShowPanel(m_board);
}

void UI_TaskItemEvent::CompleteBtnClick()
{
    if (m_isServed)
        return;
    auto& event = *BoardOrders::Of(m_board);
    const auto delivered = event.CompleteTask(m_board, event.Open(m_board).value(0).id);
    // Without a delivery there is nothing to animate, and the card stays in use.
    if (!delivered)
        return ShowPanel();
    m_isServed = true;
    InterstitialADManager::Instance().TryPlayInterstitialAD(InterstitialADManager::finishOrder, 1.5);
    ShowDelivery(*delivered, m_needs, itemRoot);
    setEnabled(false);
    TryBreath(false);
    tw::play(tw::scale(btn_Complete, 0, .3), btn_Complete);
    if (cart)
        tw::play(tw::x(cart, width(), 1.1, QEasingCurve::InQuad), cart);
    // The card leaves after 1.2 seconds, just later than the cart, which needs 1.1.
    loop().after(1.2, this, [this] { left(); });
}
