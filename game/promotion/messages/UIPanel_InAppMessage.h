// A message from the game's makers: Max brings it, as an extra edition of the town's newspaper. What the message gives
// is on a coupon at the foot.
#pragma once
#include "engine/drawing/Picture.h"
#include "game/offers/OfferPanel.h"
#include "game/promotion/messages/InAppMessagePackData.h"
#include "game/shop/purchase/PayButton.h"
#include "ui/widgets/surfaces/UiTag.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiTitle.h"

enum class CurrencyID;

class UIPanel_InAppMessage : public OfferPanel {
    Q_OBJECT
    REF(UiTitle, paperName)
    REF(UiText, readers)
    REF(UiText, cry)
    REF(UiText, text_title)
    REF(UiText, text_des)
    REF(QQuickItem, countDownGO)
    REF(ClockItem, text_countDown)
    REF(QQuickItem, photo)
    REF(Picture, picture)
    REF(Picture, loadingIcon)
    REF(QQuickItem, coupon)
    REF(UiTag, text_discount)
    REF(QQuickItem, rewardGrid)
    REF(QQuickItem, moreRewards) // a second row
    REF(PayButton, btn_Buy)
    REF(UiButton, btn_Read) // takes the place of a coupon
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

protected:
    bool IsOnOffer() const override;
    Steps HideTween() override;

private:
    void ShowPicture();
    void ShowCoupon(const Rewards& rewards);
    void SellFor(CurrencyID currency);

    InAppMessagePackData packData;
};
