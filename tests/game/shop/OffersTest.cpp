// The shop's packs for money: the large ones, and baskets for what the open orders want.
#include "engine/Clock.h"
#include "game/items/MergeItemDefinition.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/shelves/UI_Shop_Offer.h"
#include "tests/game/mainline/Mainline.h"

struct Offers : MainlineTest {
    UI_Shop_Offer* openSection()
    {
        auto* page = fromText("UiBackdrop { anchors.fill: parent; color: UiPalette.sand; foot: UiPalette.sandFoot }");
        auto* section = qobject_cast<UI_Shop_Offer*>(catalogue().make("UI_Shop_Offer", page));
        section->setPosition({ 20, 150 });
        section->RefreshUIData();
        run(.5);
        return section;
    }
    ShopSystem& shop = ShopSystem::Instance();
};

TEST_F(Offers, ShowTwoAndUnfoldTheRest)
{
    auto* section = openSection();
    picture("offers");
    click(section->btn_ShowMore);
    run(.5);
    section->setY(-1000);
    picture("offers-more");
    section->setY(-2400);
    picture("offers-last");
}
