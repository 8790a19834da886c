// The popup with what the player has just won. It shows a parcel of OwedRewards and holds nothing itself: a tap on its
// button lets the prizes fly, and if the popup closes in any other way, they are given at once.
#pragma once
#include "engine/drawing/Burst.h"
#include "game/shell/rewards/OwedRewards.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class Item_Reward;

struct ShowRewardsData : UIPanelDataBase {
    ShowRewardsData(
        const OwedRewards::Ticket& parcel, bool isDouble, std::function<void()> cb = {}, const QString& desc = {})
        : UIPanelDataBase("UIPanel_ShowRewards", UIShowLayer::TopPopup),
          parcel(parcel),
          isDouble(isDouble),
          cb(std::move(cb)),
          desc(desc)
    {
        DataUniqueID = QString::number(*parcel); // so that two parcels open two popups
    }
    OwedRewards::Ticket parcel;
    bool isDouble;
    std::function<void()> cb; // called once the prizes are on their way
    QString desc;
    double stays = 0; // seconds until the prizes fly by themselves; 0: only when the player taps
};

class UIPanel_ShowRewards : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, textTitle)
    REF(UiText, t_desc)
    REF(QQuickItem, groupTrans)
    REF(UiButton, btnClose)
    REF(Burst, confetti)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

private:
    void Arrange();
    void Collect();
    QList<Item_Reward*> m_cells;
};
