#include "game/menu/pages/Page_Play.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/run/Tween.h"
#include "engine/scene/Touch.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/shell/GameManager.h"
#include "game/shell/panels/UIPanel_Loading.h"
#include "game/shell/player/AchievementManager.h"
#include "sdk/core/time/TimerSystem.h"
#include "ui/actions/UI_Manager.h"
#include "ui/panels/UIPanel_LockAndComingSoon.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(Page_Play)

static void hop(QQuickItem* neighbour, double delay = 0)
{
    auto* nudge = Nudge::Of(neighbour);
    const auto rise = [=](double height) {
        nudge->shift.setY(-height);
        nudge->update();
    };
    const auto jump = tw::sequence();
    jump->append(tw::value(
        .14, [=](double share) { rise(40 * share); }, QEasingCurve::OutQuad));
    jump->append(tw::value(
        .3, [=](double share) { rise(40 - 40 * share); }, QEasingCurve::OutBounce));
    tw::kill(nudge);
    tw::play(jump, nudge)->delay = delay;
}

static void greetAtTouch(QQuickItem* neighbour)
{
    auto* touch = new TouchItem(neighbour);
    const auto fit = [=] { touch->setSize(neighbour->size()); }; // neighbours differ from picture to picture
    QObject::connect(neighbour, &QQuickItem::heightChanged, touch, fit);
    fit();
    touch->onClick = [=] {
        AudioManager::PlayEffect(&AudioClipSO::Tap_Eliminate);
        hop(neighbour);
    };
}

void Page_Play::Welcome()
{
    for (int i = 0; i < people.size(); ++i)
        hop(people[i], .2 * i);
}

void Page_Play::InitUI()
{
    for (int i = 0; i < people.size(); ++i) {
        greetAtTouch(people[i]);
        const auto breathe = [who = people[i]](double share) {
            constexpr double deep = .02;
            who->setScale(1 + deep * motion::inSteps(share, deep * who->height()));
        };
        const auto breath = tw::play(tw::value(1.2, breathe, QEasingCurve::InOutSine), people[i]);
        breath->delay = .5 * i;
        breath->loops = -1;
        breath->yoyo = true;
    }
    btn_Start->onClick = [] {
        const auto goOn = [] { UI_TutorManager::Instance().TeachOnce("YurnGuide"); }; // a lesson that was cut off
        if (!BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine, goOn))
            return UISystem::Instance().ShowUI(
                UIPanelData_LockAndComingSoon(Localization::Translate("Obj/Home/NotYet")));
        AchievementManager::Instance().UpdateAchievement(
            AchievementType::chapter, TaskGoalsManager::Instance().curLevelIndex());
    };
    TaskGoalsManager::Instance().changeLevelAction.listen(this, [this](int) { RefreshLanguageText(); });
    UI_Manager::RegisterRefreshEvent(
        this, [this](auto&) { RefreshBackground(); }, "page_Play_RefreshBackground");
    BattlePassSystem::Instance().refreshed.listen(this, &Page_Play::RefreshPass);
}

void Page_Play::onEnabled()
{
    MenuPage::onEnabled();
    RefreshBackground(); // the gallery may have changed it
    RefreshFeatures();
    Quelto::TimerSystem::Instance().OnUpdatePerSecond.listen(this, &Page_Play::RefreshFeatures);
}

void Page_Play::onDisabled()
{
    Quelto::TimerSystem::Instance().OnUpdatePerSecond.forget(this);
    m_newPieces.clear(); // the next time, these pieces simply stand there
    MenuPage::onDisabled();
}

void Page_Play::RefreshBackground()
{
    const QString picture = ChooseSkinSystem::Instance().curSkinName();
    const bool isSquare = picture == ChooseSkinSystem::squareSkin;
    ShowSquare(isSquare);
    if (picture == std::exchange(m_skin, picture))
        return;
    UIPanel_Loading::SetNextSkin(picture);
    if (isSquare) // the old picture stays below the square
        return;
    const QString before = skin->source();
    GameManager::ShowPicture(skin, picture);
    if (skin->source().isEmpty()) // the picture is still to come from the server, or there is none
        skin->setSource(before);
}

void Page_Play::RefreshLanguageText()
{
    RefreshPass();
    const auto& line = TaskGoalsManager::Instance();
    btn_Start->SetText(Localization::Translate("Obj/Home/Play"));
    btn_Start->SetSub(line.IsCompleteAllChapter()
            ? Localization::Translate("Obj/Chain/Update_Title")
            : Localization::Translate("Obj/Chain/LevelChestDescribe3", { QString::number(line.curLevelIndex()) }));
}
