// A window of the festival's house: behind it lies a gift. It is lit once there are enough points, and flies open when
// the gift is claimed. Those of the luxury side have a padlock until that side is bought.
#pragma once
#include "engine/run/Tween.h"
#include "game/seasons/boards/PointsBoard.h"
#include "game/shell/tips/ShowItemInfo.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/words/UiTitle.h"

class FestivalWindow : public UiClickable {
    Q_OBJECT
    Q_PROPERTY(bool luxury MEMBER m_isLuxury NOTIFY changed)
    Q_PROPERTY(bool lit MEMBER m_isLit NOTIFY changed)
    Q_PROPERTY(double open MEMBER m_open NOTIFY changed) // how far the wings are open: 0 to 1
    REF(IconRoot, itemTran)
    REF(UiTitle, t_Count)
    REF(ShowItemInfo, btn_Info)
    REF(UiButton, btn_Claim)
    REF(QQuickItem, icon_Got)
    REF(QQuickItem, icon_Lock)
    REF(QQuickItem, firstEff)
public:
    using UiClickable::UiClickable;
    void onCreated() override;
    void Show(MergeLevelType board, const RewardLadder::Step& step);
    void FirstOpenEffect(double delay); // the window lights up

signals:
    void changed();

private:
    RewardLadder::Side Side() const { return m_isLuxury ? RewardLadder::Paid : RewardLadder::Free; }
    void ShowPadlock(bool isLocked, bool isSame);
    void Tap();
    void FlyOpen();

    bool m_isLuxury = false, m_isLit = false;
    double m_open = 0;
    MergeLevelType m_board = MergeLevelType::none;
    int m_goalPoint = 0;
    RewardLadder::State m_state = RewardLadder::Nothing;
    tw::PlayPtr m_motion;
};
