// A notice that slides down from the top edge: something is ready, and one tap leads there.
//
//   UISystem::Instance().ShowUI(UIPanelData_TopNoticeBar(TopNoticeType::StarRewardReady));
#pragma once
#include "engine/Picture.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiText.h"

enum class TopNoticeType {
    None,
    ADReady, // TODO(ads): watch an advert for a reward. One of the shop's goods of today counts as bought then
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

class UIPanel_TopNoticeBar : public UIPanelBase {
    Q_OBJECT
    REF(QQuickItem, tweenRoot) // what slides; its place in the template is above the screen
    REF(Picture, icon)
    REF(UiText, t_Desc)
    REF(UiButton, btn_Goto)
    REF(UiButton, btn_Close)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    void TweenBack();
    double m_startPosY = 0;
};
