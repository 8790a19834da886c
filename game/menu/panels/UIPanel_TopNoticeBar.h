// A notice that slides down from the top edge: something is ready, and one tap leads there.
//
//   UISystem::Instance().ShowUI(UIPanelData_TopNoticeBar(TopNoticeType::StarRewardReady));
#pragma once
#include "ui/panels/UIPanelBase.h"

class Picture;
class UiButton;
class UiText;

enum class TopNoticeType {
    None,
    ADReady, // TODO(ads): watch an advert for a reward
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
    Q_MOC_INCLUDE("engine/Picture.h")
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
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
