// What an event's board wants and what it gives for it: today's leaf of the calendar, or a board in front of an
// expedition. Once everything is there, the player hands it in here, and the leaf is torn off.
#pragma once
#include "engine/drawing/Picture.h"
#include "game/events/daily/UIPanelData_DungeonTask.h"
#include "game/mainline/screen/TaskNeeds.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiTitle.h"

class UIPanel_DungeonTask : public UIPanelBase {
    Q_OBJECT
    REF(UiTitle, t_Title)
    REF(QQuickItem, leaf)
    REF(Picture, host)
    REF(QQuickItem, needItemRoot)
    REF_OPT(UiText, t_Desc) // why the event wants these things
    REF(UiText, t_Rewards)
    REF(QQuickItem, rewardsRoot)
    REF(UiButton, btn_Close)
    REF(UiButton, btn_Complete)
    REF_OPT(Picture, tomorrow) // what tomorrow's event is about, in the leaf's loose corner
    Q_PROPERTY(int board READ Board NOTIFY shown)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    int Board() const { return int(m_levelType); }

signals:
    void shown();

private:
    void RefreshUI();
    void CompleteBtnClick();
    Steps TearOff();

    MergeLevelType m_levelType = MergeLevelType::none;
    TaskNeeds m_needs;
};
