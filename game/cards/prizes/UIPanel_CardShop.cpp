/*
 * Fills a shop panel with one item for each offer that the config shows, and keeps the points and
 * the offers up to date. The items are made once, in OnInitUI; after that Refresh only updates
 * them, at each showing and whenever the card system reports a change.
 */
#include "game/cards/prizes/UIPanel_CardShop.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "game/cards/module/CollectCardSystem.h"

REGISTER(UIPanel_CardShop)

void UIPanel_CardShop::OnInitUI()
{
    SeasonPanel::OnInitUI();
    t_title->SetText(Localization::Translate("CollectCard/Shop/Title"));
    t_hint->SetText(Localization::Translate("CollectCard/Shop/Hint"));
    SetShopItem();
    CollectCardSystem::Instance().changed.listen(this, &UIPanel_CardShop::Refresh);
}

Steps UIPanel_CardShop::OnShowUI()
{
    // Comes before the base's steps, so the panel doesn't appear with old values.
    Refresh();
    co_await SeasonPanel::OnShowUI();
}

void UIPanel_CardShop::SetShopItem()
{
    for (const auto* offer : CollectCardShopConfig::Shown()) {
        shopItemList << qobject_cast<CardShopItem*>(
            AssetSystem::Instance().Instantiate("CardShopItem", trans_ShopGroup));
        shopItemList.last()->SetData(*offer);
    }
}

void UIPanel_CardShop::Refresh()
{
    t_ShopPoint->SetValue(CollectCardSystem::Instance().curScore());
    for (auto* offer : shopItemList)
        offer->Refresh();
}
