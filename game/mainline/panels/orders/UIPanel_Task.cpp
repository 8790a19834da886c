#include "game/mainline/panels/orders/UIPanel_Task.h"
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/ads/AdOffer.h"
#include "game/board/model/MergeActionSystem.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/panels/orders/Item_Task.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/shell/prizes/Item_Show.h"
#include "game/shell/rewards/FlyTargets.h"
#include "sdk/core/run/EventManager.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_Task)

static TaskGoalsManager& line() { return TaskGoalsManager::Instance(); }
static QString thanks() { return Localization::Translate("Obj/Chain/Orders_Thanks"); }

static Rewards prizesOfLevel()
{
    const auto* level = TaskLevelData::Find(line().curLevelIndex());
    const bool isPaid = line().IsCompleteAllChapter();
    const auto* last = level && !isPaid ? TaskGoalsDefinition::Find(level->finalTaskId) : nullptr;
    return last ? last->GetMyReward() : Rewards();
}

// ---- Ending the level

// Exists until the chapter's picture, where the level's pieces are uncovered, has replaced the board (or the menu,
// where orders can be served, too). If the player wants to go home before that, the picture comes at once.
class LevelEnd : public QObject, public std::enable_shared_from_this<LevelEnd> {
public:
    LevelEnd()
    {
        KeepOnBoard(true);
        UIPanel_Merge::wantsHome().listen(this, [this] { ShowPicture(); });
    }
    ~LevelEnd() override { KeepOnBoard(false); }

    void ShowPicture()
    {
        if (std::exchange(m_isShown, true))
            return;
        UIPanelDataBase picture("UIPanel_Jigsaw", UIShowLayer::TopPopup);
        picture.ShowEndCallBack = [end = shared_from_this()](UIPanelBase*) {
            for (const char* screen : { "UIPanel_Merge", "UI_MainMenu" }) // UIPanel_Jigsaw shows the menu anew
                UISystem::Instance().HideUI(screen);
        };
        UISystem::Instance().AddToWaitShowList(picture);
    }

private:
    static void KeepOnBoard(bool keep) { Quelto::EventManager::ExecuteEvent("mergeclickbuttonshield", keep); }
    bool m_isShown = false;
};

static void endLevel(bool isDouble)
{
    if (!line().CanCompleteLevel())
        return;
    UI_TutorManager::SetKnown("YurnEndLevel");   // the player has found how to end a level: no lesson needs to show it
    UISystem::Instance().HideUI("UIPanel_Task"); // closed first: the prizes would wait until the panel has gone
    const auto collected = [end = std::make_shared<LevelEnd>()] {
        loop().after(1, &UISystem::Instance(), [end] { end->ShowPicture(); }); // after a second the prizes have landed
    };
    const double stays = isDouble ? 0 : 2.5; // seconds; 0: until a tap. The panel has shown the prizes, but not doubled
    line().CompleteLevel({ .isDouble = isDouble, .cb = collected, .desc = thanks(), .stays = stays });
}

// The player has watched the advert, so it pays even if the level was ended meanwhile, in a panel that was opened anew.
static void doubleLevel(int level, const Rewards& prizes)
{
    if (line().CanCompleteLevel() && line().curLevelIndex() == level)
        return endLevel(true);
    GameManager::Instance().GiveRewardItem(prizes, "TaskDoubleReward", { .isAddWait = true, .desc = thanks() });
}

// ---- The panel

void UIPanel_Task::OnInitUI()
{
    UIPanelBase::OnInitUI();
    completeBtn->onClick = [] { endLevel(false); };
    OfferAd(doubleCompleteBtn, ADTag::TaskDoubleReward,
        [level = line().curLevelIndex(), prizes = prizesOfLevel()](QPointF) { doubleLevel(level, prizes); });
    SetupLanguageText();
    RefreshFinalReward();
    itemGrid->served.listen(this, [this](auto&, QPointF from) { OrderServed(from); });
}

void UIPanel_Task::SetupLanguageText()
{
    text_Title->SetText(Localization::Translate("Obj/Chain/Game_Orders"));
    text_CompleteAllTask->SetText(Localization::Translate(
        line().IsCompleteAllChapter() ? "Obj/Eliminate/PassTask/Text" : "Obj/Chain/Orders_Button1"));
    const auto end = Localization::Translate("Obj/Chain/Orders_Button2", { QString::number(line().curLevelIndex()) });
    for (auto* button : { notCompleteBtn.get(), completeBtn.get(), doubleCompleteBtn.get() })
        button->SetText(end);
    notCompleteBtn->whyNot = Localization::Translate("Obj/Chain/Orders_NotYet");
}

void UIPanel_Task::RefreshFinalReward()
{
    for (const auto& reward : prizesOfLevel())
        if (auto* cell = qobject_cast<Item_Show*>(AssetSystem::Instance().Instantiate("Item_Show", rewardGrid)))
            cell->SetData(reward);
}

QStringList UIPanel_Task::guests() { return line().Guests(); }

Steps UIPanel_Task::OnShowUI()
{
    itemGrid->Show(MergeLevelType::mainLine);
    RefreshDone();
    if (const auto& rows = itemGrid->Rows();
        !rows.isEmpty()) // as high as the rows need now; the list keeps this height when they get fewer
        list->setHeight(std::min(rows.first()->height() * rows.size(), 1100.));
    RefreshProgress(false);
    RefreshBtnActive();
    co_await UIPanelBase::OnShowUI();
    if (line().CanCompleteLevel())
        Celebrate();
    else
        loop().after(.5, this, [this] { Teach(); });
}

Steps UIPanel_Task::OnHideUI()
{
    // The next level's orders may come while the panel still fades away.
    MergeActionSystem::Instance().AddOrRemoveItem.forget(itemGrid);
    co_await UIPanelBase::OnHideUI();
}

void UIPanel_Task::Celebrate()
{
    constexpr double joy = 3; // seconds in which no lesson darkens the panel
    AudioManager::PlayEffect(&AudioClipSO::complete);
    confetti->play(40);
    loop().after(joy, this, [this] {
        if (mainGroup->isEnabled()) // false: the player has closed the panel at once
            UI_TutorManager::Instance().TeachOnce("YurnEndLevel");
    });
}

void UIPanel_Task::Teach()
{
    if (!mainGroup->isEnabled()) // the player has closed the panel at once
        return;
    if (std::ranges::any_of(itemGrid->Rows(), &Item_Task::IsCompleteTask))
        UI_TutorManager::Instance().TeachOnce("YurnTask");
}

// ---- Orders

void UIPanel_Task::OrderServed(QPointF from)
{
    ++m_flyingStars;
    GameManager::Instance().PlayTweenRewardFly(
        "Icon_Reward_Stars", 1, FlyTargets::MiddleOf(star), from, [panel = QPointer(this)] {
            if (panel)
                panel->StarLanded();
        });
    RefreshDone();
}

void UIPanel_Task::RefreshDone()
{
    completeTaskTag->setVisible(itemGrid->Rows().isEmpty());
    if (itemGrid->Rows().isEmpty())
        list->setHeight(completeTaskTag->height());
}

void UIPanel_Task::StarLanded()
{
    --m_flyingStars;
    RefreshProgress(true);
    star->setScale(1.5);
    motion::play(tw::scale(star, 1, .5, QEasingCurve::OutBack), star);
    if (!itemGrid->Rows().isEmpty() || m_flyingStars)
        return;
    loop().after(.5, this, [this] { // the bar has just become full
        RefreshBtnActive();
        Celebrate();
    });
}

void UIPanel_Task::RefreshProgress(bool runs)
{
    const auto* level = TaskLevelData::Find(line().curLevelIndex());
    const int all = level ? int(level->taskIdList.size()) : 0;
    const int done = all - int(itemGrid->Rows().size()) - m_flyingStars;
    const double share = all ? double(done) / all : 1;
    runs ? slider->SetValue(share) : slider->JumpTo(share);
    slider->SetText(QString("%1/%2").arg(done).arg(all));
}

void UIPanel_Task::RefreshBtnActive()
{
    const bool isDone = line().CanCompleteLevel();
    notCompleteBtn->setVisible(!line().leftTaskIdList().isEmpty());
    completeBtn->setVisible(isDone);
    doubleCompleteBtn->setVisible(isDone && line().curLevelIndex() > 2);
}
