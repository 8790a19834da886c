#include "game/mainline/screen/UI_TaskItem.h"
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "base/LanguageManager.h"
#include "engine/Burst.h"
#include "engine/Loop.h"
#include "engine/Random.h"
#include "engine/Stage.h"
#include "engine/Tween.h"
#include "game/ads/InterstitialADManager.h"
#include "game/board/controller/MergeController.h"
#include "game/board/view/MergeItem.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UI_TaskItem)

void UI_TaskItem::onCreated()
{
    const auto write = [this] { btn_Complete->SetText(Localization::Translate("Obj/Chain/Orders_Button3")); };
    write();
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, write);
    btn_Complete->onClick = [this] { CompleteBtnClick(); };
    motion::shine(successLight);
    btn_OpenTask->onClick = [] {
        constexpr double pause = .5; // the cards move: it may be the second tap on the button of another one
        if (loop().unscaledTime - lastClick().time > pause)
            UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Task", UIShowLayer::Popup));
    };
}

void UI_TaskItem::InitMainLineItem(const BoardOrder& order, int cardIndex)
{
    m_order = order;
    taskItemNPCAnim->Enter(BoardOrder::FigureOf(order.pictureName), .15 * (cardIndex + 1));
    m_needs.Init(order.needItemList, itemRoot);
    reward->Init(order.rewardItemList);
    RefreshItem();
}

void UI_TaskItem::RefreshItem()
{
    if (m_isServed)
        return;
    m_needs.Refresh(MergeLevelType::mainLine);
    isCompletePart = m_needs.IsCompletePart();
    ShowComplete(m_needs.IsComplete());
}

void UI_TaskItem::ShowComplete(bool complete)
{
    const bool isNew = complete && !isComplete;
    isComplete = complete;
    taskItemNPCAnim->SetSmile(complete);
    rect_BG->SetRamp(complete ? palette().green : palette().cream);
    successLight->setVisible(complete);
    btn_Complete->setVisible(complete);
    reward->setVisible(!complete);
    wish->Show(complete ? MergeRewardItem { "coins" }.ShowRewardPrefabName() : m_needs.FirstLacking());
    t_Pay->SetText(complete ? reward->t_Coins->text() : QString());
    if (!isNew)
        return;
    btn_Complete->setScale(3);
    btn_Complete->setOpacity(0);
    const auto pop = tw::sequence();
    pop->append(tw::scale(btn_Complete, 1, .3)).join(tw::fade(btn_Complete, 1, .2));
    tw::play(pop, btn_Complete);
}

void UI_TaskItem::Introduce() { Say(Localization::Translate(m_order.text), 3.6); }

void UI_TaskItem::Say(const QString& words, double seconds)
{
    static QPointer<UI_TaskItem> speaker; // who interrupts is heard
    if (speaker)
        speaker->Hush();
    speaker = this;
    t_Speech->SetText(words);
    speech->setVisible(true);
    speech->setScale(0);
    const auto story = tw::sequence();
    story->append(tw::scale(speech, 1, .25, QEasingCurve::OutBack))
        .interval(seconds)
        .append(tw::scale(speech, 0, .15, QEasingCurve::InQuad));
    tw::play(story, speech)->completed = [this] { Hush(); };
}

void UI_TaskItem::Hush()
{
    tw::kill(speech);
    speech->setVisible(false);
    setZ(0);
}

void UI_TaskItem::onTick(double) // the strip may move the card while it speaks: its words stay in sight
{
    if (!IsSpeaking())
        return;
    setZ(2);
    const double right = mapToItem(stage().canvas, { width() / 2 + speech->width(), 0 }).x();
    speech->setProperty("isLeft", right > stage().canvas->width());
}

void UI_TaskItem::CompleteBtnClick()
{
    if (m_isServed)
        return;
    const auto delivered = TaskGoalsManager::Instance().CompleteTask(m_order.id);
    if (!delivered)
        return RefreshItem();

    m_isServed = true;
    InterstitialADManager::Instance().TryPlayInterstitialAD(InterstitialADManager::finishOrder, 1.5);
    QList<QPair<QString, QPointF>> items; // the board still shows them until the end of this frame
    auto* board = MergeController::CurrentController();
    if (board)
        board->ResetTipCountDown();
    for (const auto& item : delivered->items) {
        const auto* view = board ? board->ViewOf(item) : nullptr;
        const auto* from = view ? view : board ? board->storeTrans.get() : nullptr;
        items.append({ item->PrefabName(), FlyTargets::MiddleOf(from ? from : this) });
    }
    ShowDelivery(items, delivered->rewards);
}

static void fly(const QString& prefabName, QPointF from, const QQuickItem* to)
{
    auto* picture
        = AssetSystem::Instance().SpawnUI(prefabName, UISystem::Instance().GetUIParent(UIShowLayer::TopResouce));
    if (!picture)
        return;
    const QPointF half = picture->boundingRect().center();
    picture->setPosition(from - half);
    const auto way = tw::sequence();
    way->append(tw::move(picture, FlyTargets::MiddleOf(to) - half, .5, QEasingCurve::InOutQuad))
        .join(tw::scale(picture, to->width() / picture->width(), .5));
    tw::play(way, picture)->completed = [picture] { AssetSystem::Instance().UnspawnUI(picture); };
}

static void burst(QPointF at)
{
    AudioManager::PlayEffect(&AudioClipSO::Get_Good);
    auto* const layer = UISystem::Instance().GetUIParent(UIShowLayer::TopResouce);
    auto* effect = qobject_cast<Burst*>(AssetSystem::Instance().SpawnUI("Effect_Boom", layer));
    if (!effect)
        return;
    effect->setPosition(at);
    effect->play(12);
    loop().after(2, effect, [effect] { AssetSystem::Instance().UnspawnUI(effect); });
}

void UI_TaskItem::ShowDelivery(const QList<QPair<QString, QPointF>>& items, const Rewards& rewards)
{
    const QPointF middle = FlyTargets::MiddleOf(rect_BG);
    for (const auto& [name, from] : items)
        fly(name, from, m_needs.IconOf(name));
    btn_Complete->setEnabled(false);
    btn_OpenTask->onClick = {}; // nor is that meant by further taps
    tw::play(tw::scale(btn_Complete, 0, .3), btn_Complete);
    // The counters wait for it, also when the board is left meanwhile.
    loop().after(.9, &GameManager::Instance(), [=] { GameManager::Instance().GiveRewardItem_anim(rewards, middle); });
    const auto story = loop().startSteps(this, [=, this]() -> Steps {
        co_await WaitSeconds { .5 };
        burst(middle);
        successLight->setVisible(false);
        bubble->setVisible(false);
        Say(Localization::Translate(QString("Obj/Thanks/%1%2").arg(m_order.pictureName).arg(1 + chance().below(2))),
            1.4);
        co_await WaitSeconds { .4 };
        AudioManager::PlayEffect(&AudioClipSO::finishTaskAndGetStar);
        co_await WaitSeconds { .8 };
        taskItemNPCAnim->SetNPCExit();
        co_await WaitSeconds { .3 };
        left();
    });
    story->outlivesHiding = true; // a popup may cover the board meanwhile
}
