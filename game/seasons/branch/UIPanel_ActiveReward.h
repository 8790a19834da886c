// The next gifts of a season: to be taken, or the way to where they are earned. Nothing opens it yet.
#pragma once
#include "game/offers/OfferPanel.h"
#include "game/seasons/boards/PointsBoard.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"

struct UIPanel_ActiveRewardData : UIPanelDataBase {
    explicit UIPanel_ActiveRewardData(MergeLevelType mergeLevel)
        : UIPanelDataBase("UIPanel_ActiveReward", UIShowLayer::Popup), mergeLevel(mergeLevel)
    {
    }
    MergeLevelType mergeLevel;
};

class UIPanel_ActiveReward : public OfferPanel {
    Q_OBJECT
    REF(UiRibbon, text_Title)
    REF(QQuickItem, transform_Content)
    REF(UiButton, btn_GetReward)
    REF(UiButton, btn_EnterGame)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

protected:
    bool IsOnOffer() const override;

private:
    MergeLevelType m_board = MergeLevelType::none;
};
