// A notice that slides down from the top edge: something is ready, and one tap leads there.
//
//   UISystem::Instance().ShowUI(UIPanelData_TopNoticeBar(TopNoticeType::StarRewardReady));
#pragma once
#include "ui/panels/UIPanelDataBase.h"

enum class TopNoticeType {
    None,
    ADReady, // an advert that had failed can be watched now: AdRetry says what it pays
    CompleteDailyTask,
    PlayerLevelRewardReady,
    StarRewardReady,
    LevelRewardReady
};

struct UIPanelData_TopNoticeBar : UIPanelDataBase {
    explicit UIPanelData_TopNoticeBar(TopNoticeType type)
        : UIPanelDataBase("UIPanel_TopNoticeBar", UIShowLayer::TopPopup), type(type)
    {
    }
    TopNoticeType type;
};
