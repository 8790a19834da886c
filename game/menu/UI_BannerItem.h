// The card in UIPanel_TopBanner: a picture, a few words, and what a tap anywhere on it opens; or a basket with its
// price.
#pragma once
#include "engine/drawing/Picture.h"
#include "game/menu/pages/HomeLabel.h"
#include "game/shell/prizes/PrizeRow.h"
#include "game/shop/purchase/PayButton.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/surfaces/UiChest.h"
#include "ui/widgets/surfaces/UiTag.h"
#include "ui/widgets/words/UiText.h"

struct Banner {
    QString picture, words;
    QString go {};                 // the button's text; empty: a bar and a prize stand in its place
    const UiRamp* chest = nullptr; // the picture is the sign on a chest of this colour
    double share = 0;              // how full the bar is
    QString count {};              // the bar's text
    QString left {};               // the time until it ends, below the prize; empty: it doesn't end
    std::function<void()> open {};
    bool isPhonesAdvert = false; // the phone lays an advert over this banner
    PayPackDefinition pack {};   // for sale: its contents and its price stand in place of the words
};

class UI_BannerItem : public UiClickable {
    Q_OBJECT
    REF(QQuickItem, face) // everything but the card's paper
    REF(Picture, icon)
    REF(UiChest, chest)
    REF(UiText, t_Desc)
    REF(UiButton, btn_Goto) // only to be seen: the card takes the tap
    REF(PrizeRow, prizes)
    REF(PayButton, btn_Buy)
    REF(UiText, t_OriginalPrice) // what the basket's things cost singly, struck out
    REF(UiTag, t_DiscountOff)
    REF(QQuickItem, chapter)
    REF(UiText, t_Chapter)
    REF(UiBar, progress)
    REF(HomeLabel, t_Left)
public:
    void onCreated() override;
    void Show(const Banner& banner); // without the turn
    void TurnTo(const Banner& banner);

private:
    void ShowOldPrice();
};
