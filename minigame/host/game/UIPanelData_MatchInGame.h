#pragma once
#include "minigame/package/rules/Manager_MatchGame.h"
#include "ui/panels/UIPanelDataBase.h"

struct UIPanelData_MatchInGame : UIPanelDataBase {
    explicit UIPanelData_MatchInGame(
        std::shared_ptr<const Match::MatchLevelConfig> level, Match::MatchGameMode mode = Match::MatchGameMode::eJigsaw)
        : UIPanelDataBase("Match_InGame", UIShowLayer::Normal), level(std::move(level)), mode(mode)
    {
    }
    std::shared_ptr<const Match::MatchLevelConfig> level; // never null
    Match::MatchGameMode mode;
};
