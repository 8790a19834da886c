// The team's house while its shutters are closed: the player hasn't got that far. In the lesson he opens it himself.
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
    REF(UiTitle, txtLevel)    // on it
public:
    using GoAction::GoAction;
    std::function<void()> playerJoinUI;
    void onCreated() override;
    void RefreshUI();
};
