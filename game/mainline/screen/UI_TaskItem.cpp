#include "game/mainline/screen/UI_TaskItem.h"
#include "base/LanguageManager.h"
#include "engine/run/Loop.h"
#include "engine/run/Random.h"

REGISTER(UI_TaskItem)

void UI_TaskItem::onCreated()
{
    OrderCard::onCreated();
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, &UI_TaskItem::WriteButton);
    btn_OpenTask->onClick = [this] {
        // The cards move after an order is served: a quick second tap may hit another card.
        constexpr double pause = .5;
        if (!IsShowCompletedTween() && loop().unscaledTime - lastClick().time > pause)
            BoardOrders::Of(m_board)->ShowPanel(m_board);
    };
}

void UI_TaskItem::WriteButton() // for a festival, the button says how many points the order pays
{
    const auto& rewards = order().rewardItemList;
    const auto points = std::ranges::find_if(rewards, &MergeRewardItem::IsRewardBranchPoint);
    const bool paysPoints = points != rewards.end();
    btn_Complete->SetIcon(paysPoints ? TaskReward::PointsPicture(m_board) : QString());
    btn_Complete->SetText(
        paysPoints ? "+" + points->ShowRewardCountTxt() : Localization::Translate("Obj/Chain/Orders_Button3"));
}

void UI_TaskItem::Init(const BoardOrder& order, MergeLevelType board, int cardIndex)
{
    OrderCard::Init(*BoardOrders::Of(board), order, board, .15 * (cardIndex + 1));
    reward->Init(order.rewardItemList, board);
    WriteButton();
    RefreshItem();
}

void UI_TaskItem::ShowComplete(bool complete)
{
    if (complete && !isComplete)
        speech->Hush(); // the button comes where the words are
    OrderCard::ShowComplete(complete);
    reward->setVisible(!complete);
    wish->Show(complete ? MergeRewardItem { "coins" }.ShowRewardPrefabName() : m_needs.FirstLacking());
    t_Pay->SetText(complete ? reward->t_Coins->text() : QString());
    bubble->setVisible(!complete || !t_Pay->text().isEmpty());
}

void UI_TaskItem::Introduce() { speech->Say(Localization::Translate(order().text), 3.6); }

void UI_TaskItem::Thank()
{
    bubble->setVisible(false);
    const QString thanks = QString("Obj/Thanks/%1%2").arg(order().pictureName).arg(1 + chance().below(2));
    speech->Say(Localization::Translate(thanks), .95); // until the figure goes
}
