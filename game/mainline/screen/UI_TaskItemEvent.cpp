#include "game/mainline/screen/UI_TaskItemEvent.h"
#include "base/AssetSystem.h"
#include "base/LanguageManager.h"
#include "game/ads/InterstitialADManager.h"
#include "game/mainline/screen/TaskDelivery.h"
#include "game/mainline/screen/TaskItemNeed.h"

REGISTER(UI_TaskItemEvent)

bool UI_TaskItemEvent::IsWanted(MergeLevelType board)
{
    const auto* orders = BoardOrders::Of(board);
    if (!orders || !orders->IsOpen(board))
        return false;
    const auto score = orders->Score(board);
    return score.target > 0 ? !score.claimedAll : !orders->Open(board).isEmpty();
}

void UI_TaskItemEvent::onCreated()
{
    const auto write = [this] {
        btn_Rewards->SetText(Localization::Translate("Obj/Main/Tasks/Text1"));
        btn_Complete->SetText(Localization::Translate("Obj/Main/Tasks/ButtonText4"));
    };
    write();
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, write);
    btn_OpenTask->onClick = btn_Rewards->onClick = [this] { ShowPanel(); };
    btn_Complete->onClick = [this] { CompleteBtnClick(); };
}

// The animal that gives the event its goods; where that is a thing, somebody from the town.
static QString hostOf(MergeLevelType board, const QString& pictureName)
{
    const QString own = BoardOrder::FigureOf(GetName(board));
    return AssetSystem::Instance().ContainsKey(own)
        ? own
        : BoardOrder::FigureOf(pictureName.isEmpty() ? "Mirel" : pictureName);
}

void UI_TaskItemEvent::Init(MergeLevelType board)
{
    m_board = board;
    const auto& orders = *BoardOrders::Of(board);
    const bool countsScore = orders.Score(board).target > 0;
    const auto order = countsScore ? BoardOrder() : orders.Open(board).value(0);
    m_orderId = order.id;
    taskItemNPCAnim->Enter(hostOf(board, order.pictureName), .2);
    scoreRoot->setVisible(countsScore);
    scoreIcon->setSource(AssetSystem::PictureOfItem(
        MergeRewardItem { IsBranch(board) || IsFestivalBranch(board) ? "Points" : "Love" }.ShowRewardPrefabName()));
    m_needs.Init(order.needItemList, board, itemRoot, "TaskItemStand");
    const auto stands = itemRoot->childItems();
    for (int i = 0; i < stands.size(); ++i)
        stands[i]->setX(itemRoot->width() * (i + .5) / stands.size() - stands[i]->width() / 2);
    RefreshScore();
}

void UI_TaskItemEvent::RefreshScore()
{
    const auto [have, target, claimedAll] = BoardOrders::Of(m_board)->Score(m_board);
    t_Score->SetText(QString("%1/%2").arg(have).arg(target));
    t_Score->SetValue(target > 0 ? std::min(1., double(have) / target) : 0);
    m_isEnough = target > 0 && have >= target;
    RefreshItem();
}

void UI_TaskItemEvent::RefreshItem()
{
    if (m_isServed)
        return;
    if (!CountsScore())
        m_needs.Refresh();
    ShowComplete(CountsScore() ? m_isEnough : m_needs.IsComplete());
}

void UI_TaskItemEvent::ShowComplete(bool complete)
{
    if (complete)
        BoardOrders::Of(m_board)->TargetReached(m_board);
    else if (!CountsScore())
        m_hasTold = false; // what is lost may be found again
    m_isComplete = complete;
    taskItemNPCAnim->SetSmile(complete);
    rect_BG->SetRamp(complete ? palette().green : palette().cream);
    btn_Complete->setVisible(complete);
    TryBreath(complete);
}

void UI_TaskItemEvent::TryBreath(bool start)
{
    if (start == bool(m_breath))
        return;
    if (!start) {
        std::exchange(m_breath, {})->kill();
        return breathRoot->setScale(1);
    }
    const auto breath = tw::sequence();
    for (const auto& [scale, seconds] : { std::pair(.94, .1), { 1.1, .3 }, { .98, .2 }, { 1., .1 } })
        breath->append(tw::scale(breathRoot, scale, seconds, QEasingCurve::InOutSine));
    m_breath = tw::play(breath, breathRoot);
    m_breath->delay = 1;
    m_breath->loops = -1;
}

void UI_TaskItemEvent::Introduce() { speech->Say(Localization::Translate("Obj/Host/" + GetName(m_board)), 3.6); }

// ---- Handing in. The day's board is served here, a season's gives its prizes step by step in a panel of its own.

bool UI_TaskItemEvent::HasToTell() const
{
    const bool paysInPanel = IsDungeon(m_board) || (IsDailyActive(m_board) && CountsScore());
    return m_isComplete && paysInPanel && !m_hasTold;
}

void UI_TaskItemEvent::ShowPanel()
{
    m_hasTold |= m_isComplete;
    BoardOrders::Of(m_board)->ShowPanel(m_board);
}

void UI_TaskItemEvent::CompleteBtnClick()
{
    if (m_isServed)
        return;
    const auto delivered = BoardOrders::Of(m_board)->CompleteTask(m_board, m_orderId);
    if (!delivered)
        return ShowPanel();
    m_isServed = true;
    InterstitialADManager::Instance().TryPlayInterstitialAD(InterstitialADManager::finishOrder, 1.5);
    ShowDelivery(*delivered, m_needs, taskItemNPCAnim);
    btn_OpenTask->onClick = btn_Rewards->onClick = {};
    btn_Complete->setEnabled(false);
    TryBreath(false);
    tw::play(tw::scale(btn_Complete, 0, .3), btn_Complete);
}
