// Seven days at the tailor's: his window shows this week's outfit, and his dresser has a drawer for each day.
#pragma once
#include "game/events/signin/TailorWindow.h"
#include "game/offers/OfferPanel.h"
#include "game/shop/purchase/PayButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiTitle.h"

class Picture;
class UI_SignInItem;

class UIPanel_SignIn : public OfferPanel {
    Q_OBJECT
    Q_MOC_INCLUDE("engine/drawing/Picture.h")
    REF(UiRibbon, t_title)
    REF(TailorWindow, window)
    REF(Picture, trans_skinBanner)
    REF(UiButton, btn_PreviewSkin)
    REF(UiText, t_outfit)
    REF(UiText, t_offer)
    REF(PayButton, btn_buy)
    REF(UiTitle, t_bought) // takes the place of the price
    REF(QQuickItem, trans_content)
    Q_PROPERTY(double progress_day MEMBER progress_day NOTIFY sewing)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

signals:
    void sewing();

private:
    bool IsOnOffer() const override;
    void Refresh();
    void ShowOutfit();
    void PullIn();
    void Sew();

    double progress_day = 0; // days whose button is sewn on, the last one maybe in part
    QList<UI_SignInItem*> signItemList;
};
