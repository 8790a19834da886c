#include "game/mainline/panels/chests/ChestPanel.h"
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "base/PlayGameTimeManager.h"
#include "engine/run/Loop.h"
#include "game/ads/AdOffer.h"
#include "game/mainline/orders/MergeChapterRewardDefinition.h"
#include "game/mainline/orders/MergeStarRewardDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/prizes/Item_GiftBag.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(ChestPanel)

static TaskGoalsManager& line() { return TaskGoalsManager::Instance(); }

// ---- What the two kinds differ in

static QString missingStars()
{
    const auto* chest = line().StarChest();
    return chest ? Localization::Translate(
               "Obj/Chain/StarChestDescribe2", { QString::number(chest->StarCount - line().YellowStarNum()) })
                 : QString();
}

static QString missingLevel()
{
    const auto* chest = line().LevelChest();
    return chest ? Localization::Translate("Obj/Chain/StarChestDescribe1", { QString::number(chest->Chapter + 1) })
                 : QString();
}

static const struct {
    const char *title, *ready;
    const char* lesson; // the lesson that the menu has begun
    ADTag advert;
    bool (TaskGoalsManager::*canOpen)() const;
    std::optional<Rewards> (TaskGoalsManager::*open)();
    QString (*missing)(); // what the chest still needs; empty: there is no chest any more
} kinds[] {
    { "Obj/Chain/StarChest_Title", "Obj/Chain/LevelChestDescribe4", "YurnStarChest2", ADTag::DoubleStarReward,
        &TaskGoalsManager::CanOpenStarChest, &TaskGoalsManager::OpenStarChest, missingStars },
    { "Obj/Chain/LevelChest_Title", "Obj/Chain/StarChestDescribe4", "YurnLevelChest2", ADTag::DoubleLevelReward,
        &TaskGoalsManager::CanOpenLevelChest, &TaskGoalsManager::OpenLevelChest, missingLevel },
};

struct ChestClosed : Signal<ChestPanel::Kind> {};
Signal<ChestPanel::Kind>& ChestPanel::chestClosed() { return single<ChestClosed>(); }

// ---- The closed chest

void ChestPanel::OnInitUI()
{
    UIPanelBase::OnInitUI();
    for (auto* button : { btnClose.get(), btnContinue.get(), btnNoDouble.get() })
        button->onClick = [this] { Close(); };
    btnOpen->onClick = [this] { ShowAchieveUI(); };

    const bool isFirstDay = PlayGameTimeManager::Instance().IsIgnoreAD();
    for (const auto& [button, text] : { std::pair { btnContinue.get(), "Obj/Chain/Home_Button1" },
             { btnOpen.get(), "Obj/Chain/Home_Button2" }, { btnDouble.get(), "Obj/Chain/Home_Button3" },
             { btnNoDouble.get(), isFirstDay ? "Obj/Chain/Home_Button1" : "Obj/Chain/LevelChestButton" } })
        button->SetText(Localization::Translate(text));
    textCongratulate->SetText(Localization::Translate("Obj/Chain/StarChestDescribe3"));
}

Steps ChestPanel::OnShowUI()
{
    Refresh();
    co_await UIPanelBase::OnShowUI();
}

void ChestPanel::Refresh()
{
    const auto& kind = kinds[m_kind];
    const bool isReady = (line().*kind.canOpen)();
    achieveObj->setVisible(false);
    btnOpen->setVisible(isReady);
    btnContinue->setVisible(!isReady);
    textTitle->SetText(Localization::Translate(kind.title));
    textTips->SetText(isReady ? Localization::Translate(kind.ready) : kind.missing());

    if (const QString isBegun = QString("Tutorial_") + kind.lesson; isReady && SaveUtils::GetBool(isBegun))
        UI_TutorManager::Instance().RunTutorWithName(kind.lesson, [=] { SaveUtils::SetBool(isBegun, false); });
}

// ---- The opening

void ChestPanel::ShowAchieveUI()
{
    const auto rewards = (line().*kinds[m_kind].open)();
    if (!rewards)
        return Refresh();
    m_rewards = *rewards;
    emit opened();
    SetBgCloseBtnEnable(false);
    loop().startSteps(this, [this] { return Opening(); });
}

static void slideIn(QQuickItem* button, double delay)
{
    const double home = button->y();
    button->setY(home + 900);
    motion::play(tw::y(button, home, .5, QEasingCurve::OutBack), button)->delay = delay;
}

// The chest and the table are squashed for a moment by the chest's weight.
static void land(QQuickItem* chest, QQuickItem* table)
{
    AudioManager::PlayEffect(&AudioClipSO::put_down);
    const auto step = [chest = Nudge::Of(chest), table = Nudge::Of(table), half = chest->height() / 2](double share) {
        const double force = std::sin(share * M_PI) * (1 - share);
        chest->pose = { .stretch { 1 + .25 * force, 1 - .4 * force }, .shift { 0, .4 * force * half } };
        table->pose.shift.setY(40 * force);
        chest->update();
        table->update();
    };
    motion::play(tw::value(.35, step, QEasingCurve::Linear), chest);
}

Steps ChestPanel::Opening()
{
    achieveObj->setVisible(true);
    achieveBgMask->setOpacity(0);
    rotateLightTrans->setScale(0);
    bottomTrans->setVisible(false);
    boxOpenedTrans->setVisible(false);
    boxClosedTrans->setVisible(true);
    AudioManager::PlayEffect(&AudioClipSO::chest_open);
    motion::play(tw::fade(achieveBgMask, 1, .2), achieveBgMask);
    const double home = boxNodeTrans->y();
    boxNodeTrans->setY(home - 1800);
    const auto story = tw::sequence();
    story->append(tw::y(boxNodeTrans, home, .4, QEasingCurve::InQuad))
        .call([this] { land(boxNodeTrans, tableTrans); })
        .interval(.4)
        .append(tw::scale(boxNodeTrans, .8, .5))
        .append(tw::scale(boxNodeTrans, 1, 1, QEasingCurve::OutElastic));
    motion::play(story, boxNodeTrans);
    co_await WaitSeconds { 1.4, true };

    boxClosedTrans->setVisible(false);
    boxOpenedTrans->setVisible(true);
    sparks->play(30);
    motion::play(tw::scale(rotateLightTrans, 1, .3, QEasingCurve::OutSine), rotateLightTrans)->delay = .1;
    motion::shine(rotateLightTrans);
    for (int i = 0; i < prizes(); ++i) {
        ShowPrize(i);
        co_await WaitSeconds { .1, true };
    }

    OfferDouble();
    bottomTrans->setVisible(true);
    slideIn(btnDouble, 0);
    slideIn(btnNoDouble, .5);
}

void ChestPanel::ShowPrize(int index)
{
    auto* place = giftItemTrans->childItems()[index];
    auto* prize = qobject_cast<Item_GiftBag*>(AssetSystem::Instance().Instantiate("Item_GiftBag", achieveObj));
    prize->SetData(m_rewards[index]);
    m_prizes << prize;
    const auto middleOver = [&](const QQuickItem* item) {
        return achieveObj->mapFromItem(item, item->boundingRect().center()) - prize->boundingRect().center();
    };
    const QPointF home = middleOver(place);
    prize->setPosition(middleOver(boxNodeTrans));
    prize->setScale(0);
    AudioManager::PlayEffect(&AudioClipSO::chest_reward_show);
    const auto flight = tw::sequence();
    flight->append(tw::y(prize, home.y(), 1, QEasingCurve::OutBack))
        .join(tw::x(prize, home.x(), .9))
        .join(tw::scale(prize, giftItemTrans->scale(), .3));
    motion::play(flight, prize);
}

// ---- After the prizes

void ChestPanel::OfferDouble()
{
    OfferAd(btnDouble, kinds[m_kind].advert, [rewards = m_rewards, panel = QPointer(this)](QPointF) {
        GameManager::Instance().GiveRewardItem(
            rewards, "OpenLevelRewardBox", {}, { .needFlyCurrency = false, .needRefresh = !panel });
        if (panel)
            panel->ShowDouble();
    });
}

void ChestPanel::ShowDouble()
{
    bottomTrans->setVisible(false);
    for (int i = 0; i < m_prizes.size(); ++i)
        m_prizes[i]->ShowDouble(.3 * i);
    loop().after(3, this, [this] { Close(); });
}

Steps ChestPanel::OnHideUI()
{
    const QPointF chest = FlyTargets::MiddleOf(boxNodeTrans);
    co_await UIPanelBase::OnHideUI();
    GameManager::Instance().GiveRewardItem_anim(std::exchange(m_rewards, {}), chest);
    chestClosed()(m_kind);
}
