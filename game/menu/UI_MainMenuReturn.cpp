// What waits for the player when he comes back to the menu: one lesson or a few popups, never both.
#include "engine/Loop.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/menu/UI_MainMenu.h"
#include "sdk/core/saving/SaveUtils.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

static const TaskGoalsManager& line() { return TaskGoalsManager::Instance(); }

static bool teachWhatIsNew()
{
    struct Lesson {
        const char* name;
        bool isDue;
        const char* next = nullptr; // the panel to which it leads goes on with this one
    };
    const Lesson all[] {
        { "ShowPaper", line().curLevelIndex() == 2 },
        // TODO(events): OpenDressNpcPage, from level 6 on
        { "YurnLevelChest1", line().CanOpenLevelChest(), "YurnLevelChest2" },
        { "YurnStarChest1", line().CanOpenStarChest(), "YurnStarChest2" },
    };
    for (const auto& [name, isDue, next] : all)
        if (isDue && UI_TutorManager::Instance().TeachOnce(name)) {
            if (next)
                Quelto::SaveUtils::SetBool(QString("Tutorial_") + next, true);
            return true;
        }
    return false;
}

static bool showTheWay()
{
    // TODO(offers): YurnLevelReward1, from the player's level 2 on; the pushed package comes after it
    // TODO(teams): YurnLeagueGuide, from level 7 on, to who is in no team
    // TODO(seasons): BranchChangePosTip, from level 11 on while a branch is open; else it counts as known from now on
    if (line().curLevelIndex() >= 2)
        return UI_TutorManager::Instance().TeachOnce("SettingChangePosTip");
    UI_TutorManager::SetKnown("SettingChangePosTip"); // who is here so early looks around by himself
    return false;
    // TODO(minigame): FirstMatchGame, while there is a jigsaw
}

static bool isCalm()
{
    const auto& panels = UISystem::Instance();
    return !panels.HasUI() && !panels.Curtain()->isVisible() && !UI_TutorManager::Instance().IsTutoring();
}

// It ends with the menu: what it hasn't come to, comes the next time.
Steps UI_MainMenu::TodoAfterReturnMainmenu()
{
    co_await WaitSeconds { .3 };
    // TODO(seasons): dungeons, then festivals look whether they are open
    // TODO(events): so does the day's event
    co_await WaitUntil { isCalm };

    // TODO(cards): StartCollectCard, once the first pack has been opened; nothing else comes with it
    // TODO(seasons): nothing more comes while the quick merge opens
    if (!teachWhatIsNew() && !showTheWay()) {
        // TODO(seasons): the new season pass: what the last one still owes, then its lesson, on the home page
        // TODO(seasons): the end of a branch. Where it owes nothing, the next one has its turn
        // TODO(events): the end of a day's event
        // TODO(shop): the pushed package
        // TODO(offers): the month card, once a day from level 5 on
        // TODO(promotion): invitations, once a day
        // TODO(offers): the newcomer's package, once a run
        // TODO(events): the sign-in, once a run
    }
    // TODO(offers): the saving pot opens at level 6, whatever came before
}

void UI_MainMenu::ShowNewLevelView()
{
    // TODO(seasons): at level 4 the home page unveils its first decoration. Touches are off meanwhile, as long as the page
    // is there and no longer
    if (line().curLevelIndex() == 8)
        UISystem::Instance().AddToWaitShowList(UIPanelDataBase("UIPanel_FollowFaceBook", UIShowLayer::Popup));
}

// TODO(seasons): YurnAdventure1 at level 5, when ChestPanel::chestClosed tells of a level chest
// TODO(teams): YurnLeagueGuide from level 7 on, when it tells of a star chest
