// Offers thirty days without adverts after one was watched: a door hanger, which turns over when they are bought.
#pragma once
#include "game/shop/passes/DoorHanger.h"
#include "game/shop/purchase/PayButton.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiTitle.h"

class UIPanel_ADGift : public UIPanelBase {
    Q_OBJECT
    REF(UiTitle, text_title)
    REF(UiTitle, text_des)
    REF(UiText, text_free)
    REF(UiText, text_story)
    REF(PayButton, btn_buyAD)
    REF(UiTitle, text_thanks) // on the back of the hanger
    REF(ClockItem, clock)
    Q_PROPERTY(double swing MEMBER m_swing NOTIFY moved)   // degrees
    Q_PROPERTY(double turned MEMBER m_turned NOTIFY moved) // 1: the back is in front
public:
    Steps OnShowUI() override;

signals:
    void moved();

private:
    void RefreshUIData();
    void Swing();
    void TurnOver();

    double m_swing = 0, m_turned = 0;
};
