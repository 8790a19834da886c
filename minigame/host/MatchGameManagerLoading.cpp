// The way to the picnic and back. The curtain hides how menu, easel and popups make room and return.
#include "base/Localization.h"
#include "engine/scene/Stage.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/game/UIPanelData_MatchInGame.h"
#include "minigame/package/state/GameManager.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "ui/panels/TextTipSystem.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"

using Match::JigsawActiveManager;

static UIChangeOptions behindTiles(const std::function<void()>& standsCB)
{
    return { "Match_Loading", [] { UISystem::Instance().HideAllUI(); }, standsCB };
}

bool MatchGameManager::IsOnTheWay() { return UISystem::Instance().Curtain()->isVisible(); }

static void openEasel(const QString& word)
{
    const auto say = [word] {
        if (!word.isEmpty())
            TextTipSystem::Instance().ShowTip(stage().canvasToWorld(stage().center()), word, TextTipColorType::Yellow);
    };
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Match_Jigsaw", UIShowLayer::Popup), { .endCB = say });
}

bool MatchGameManager::DOLoading(int group, int index, const std::function<void()>& thereCB)
{
    const auto& jigsaw = JigsawActiveManager::Instance();
    // Asked before the curtain comes down: behind it there would be no way back.
    const auto level = jigsaw.CanStartGame(group, index) ? jigsaw.LevelOf(group, index) : nullptr;
    if (!level)
        return false;
    const UIPanelData_MatchInGame picnic(level);
    UISystem::Instance().ChangeScreen(picnic, behindTiles([thereCB, name = picnic.UIPrefabName] {
        if (!UISystem::Instance().IsBaseUI(name))
            openEasel(Localization::Translate("Match/NoPicnic"));
        else if (thereCB)
            thereCB();
    }));
    return true;
}

static void takeLife()
{
    if (auto& player = Match::GameManager::Instance(); !player.IsPowerUnlimit())
        player.ChangePower(-1);
}

void MatchGameManager::RetryGame()
{
    if (IsOnTheWay())
        return;
    const auto& jigsaw = JigsawActiveManager::Instance();
    if (!DOLoading(jigsaw.GameGroupIndex(), jigsaw._GameItemIndex, takeLife))
        BackToEasel(Localization::Translate("Match/NewJigsaw"));
}

void MatchGameManager::LeaveGame()
{
    if (IsOnTheWay())
        return;
    takeLife();
    BackToEasel();
}

void MatchGameManager::BackToEasel(const QString& word)
{
    if (!IsOnTheWay())
        UISystem::Instance().HideMergeUIAndShowMain(behindTiles([word] { openEasel(word); }));
}
