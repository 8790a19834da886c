// The team's house with closed shutters, until the player's level opens teams. In the lesson they open it with a tap.
#pragma once
#include "game/teams/page/GoAction.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiTitle.h"

class LeagueLock : public GoAction {
    Q_OBJECT
    REF(UiTitle, txtTitle)
    REF(UiText, txtRewardTip)
    REF(UiText, txtReward)
    REF(UiText, txtUnLockTip)
    REF(UiButton, btnJoin)
    REF(QQuickItem, btnLevel) // the padlock
    REF(UiTitle, txtLevel)    // the level that opens teams, on the padlock
public:
    using GoAction::GoAction;
    std::function<void()> playerJoinUI;
    void onCreated() override;
    void RefreshUI();
};
