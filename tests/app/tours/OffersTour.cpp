/*
 * Opens the shop's offers one by one, first those with a plain name, then those that need a
 * request, and then each gift package. The packages have no panel to ask for by name here; their
 * manager is given a save and told to open its view. Two of the last panels rely on the package
 * that the loop opened at the end.
 */
#include "base/Localization.h"
#include "game/shell/tips/UIPanel_ShowText.h"
#include "game/shell/wallet/InternalShopData.h"
#include "game/shell/wallet/TopPopupData.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "tests/app/tours/Languages.h"

TEST_P(Languages, HaveRoomInEveryOffer)
{
    for (const char* panel :
        { "UIPanel_CombinatieGift", "UIPanel_CycleGift", "UIPanel_CycleGift3", "UIPanel_CycleGift4",
            "UIPanel_DailyGift", "UIPanel_HomeStall", "UIPanel_LevelGrowthFund", "UIPanel_MonthCard",
            "UIPanel_NewComerGift", "UIPanel_OneAddOneGift", "UIPanel_SavingPot", "UIPanel_SavingPot_tutor" })
        show(panel);
    show("UIPanel_CheckPointGrowthFund", "-gift"); // at first a gift lies over the fund
    show("UIPanel_CheckPointGrowthFund");
    for (const char* panel : { "UIPanel_ADGift", "UIPanel_ChangeDoubleEnergy" })
        show(panel);
    // These are looked at after .4, before the tip is gone.
    for (const char* panel : { "UIPanel_ActiveDoubleEnergyTip", "UIPanel_LoadingAD" })
        show(UIPanelDataBase(panel, UIShowLayer::TopPopup), {}, .4); // the tip soon goes by itself
    show(TopPopupData());
    show(InternalShopData());
    show(UIPanelData_ShowText(Localization::Translate("Shop/MaybePaid"), UIShowLayer::TopPopup));
    auto& packages = GiftPackageManager::Instance();
    for (const auto& package : GiftPackageDefinition::All())
        if (package.Unlock) {
            // The save names a single package, so the view can only be about this one: for the id
            // 7 the list is "[7]". Each round writes the save anew, and the view is closed before
            // the next.
            packages.SetSaveDataFromFirestore(Json::Object {
                { "indexList", QString("[%1]").arg(package.GiftId) }, { "endTime", "3/2/2026 9:00:00 AM +00:00" } });
            packages.OpenGiftPackageView(false);
            look(QString("package-%1").arg(package.GiftId));
            close();
        }
    for (const char* panel : { "UIPanel_NovicePackage", "UIPanel_push1Package" }) // both show the package opened last
        show(panel);
}
