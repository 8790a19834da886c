// The way to the phone's wall of offers, a notice board between the shop's shelves. It hangs in two places.
#pragma once
#include "game/shop/offerwall/OfferWall.h"
#include "game/shop/shelves/ShopSection.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/paint/UiPainted.h"
#include "ui/widgets/words/UiTitle.h"

class UI_Shop_OfferWall : public ShopSection {
    Q_OBJECT
    REF(UiTitle, text_title)
    REF(UiTitle, text_des)
    REF(UiButton, btn_Offerwall)
public:
    using ShopSection::ShopSection;
    OfferWall::Place place = OfferWall::BelowGems; // UI_ShopContainer sets it
    void onCreated() override;
    bool RefreshUIData() override;
};

class NoticeBoard : public UiPainted { // a wooden board with notes pinned to its left side
    Q_OBJECT
public:
    explicit NoticeBoard(QQuickItem* parent = nullptr) : UiPainted({ 1040, 210 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(10, 20); }
};
