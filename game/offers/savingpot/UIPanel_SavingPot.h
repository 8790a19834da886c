// The saving pot on the kitchen shelf: how much is in the jar, until when it stands there, and its price.
#pragma once
#include "engine/drawing/Burst.h"
#include "game/offers/OfferPanel.h"
#include "game/offers/savingpot/PotJar.h"
#include "game/shop/purchase/PayButton.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/surfaces/UiTag.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiTitle.h"

class UIPanel_SavingPot : public OfferPanel {
    Q_OBJECT
    REF(UiRibbon, t_Title)
    REF(UiButton, btn_tutor)
    REF(QQuickItem, jar)
    REF(PotGlass, glass)
    REF(PotLid, lid)
    REF(Burst, spill)
    REF(JamLabel, t_MyCount)
    REF(ClockItem, clockitem)
    REF(UiText, t_Desc)
    REF(UiBar, progress_value)
    REF(UiTag, t_Count1) // from this mark on the jar can be bought
    REF(UiTitle, t_Count2)
    REF(UiTag, go_full)
    REF(PayButton, btn_Buy)
    Q_PROPERTY(QString content MEMBER m_content NOTIFY refreshed)
    Q_PROPERTY(bool canBuy MEMBER m_canBuy NOTIFY refreshed)
    Q_PROPERTY(bool isFull MEMBER m_isFull NOTIFY refreshed)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

signals:
    void refreshed();

protected:
    bool IsOnOffer() const override;
    Steps HideTween() override;

private:
    void RefreshValue();

    PotType m_type = PotType::none; // the jar that the panel shows
    QString m_content;
    bool m_canBuy = false, m_isFull = false;
    bool m_isPouring = false; // the panel stays until the jar is empty
};
