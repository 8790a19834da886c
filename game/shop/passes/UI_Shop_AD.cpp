#include "game/shop/passes/UI_Shop_AD.h"
#include "base/Localization.h"
#include "ui/panels/UISystem.h"

REGISTER(UI_Shop_AD)
REGISTER(UI_Energy_AD)

using Localization::Translate;

static void hangUp() { UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_ADGift", UIShowLayer::Popup)); }

void UI_Shop_AD::onCreated()
{
    hanger->onClick = hangUp;
    connect(clock, &ClockItem::changed, this,
        [this] { text_tag->SetText(Translate("Obj/GiftBag/push/Title1", { clock->text() })); });
}

void UI_Shop_AD::onEnabled() { RefreshUIData(); }

void UI_Shop_AD::onTick(double)
{
    if (ADGift::Now() != m_state)
        RefreshUIData();
}

bool UI_Shop_AD::RefreshUIData()
{
    m_state = ADGift::Now();
    const bool runs = m_state == ADGift::Running;
    const PayPackDefinition pack = ADGift::Pack();
    text_title->SetText(Translate("Obj/Shop/SkipAD"));
    text_des->SetText(Translate(runs ? "Obj/Shop/SkipAD/Thanks" : "Obj/Shop/SkipADDesc"));
    btn_buyAD->setVisible(!runs);
    btn_buyAD->Sell(pack, [this] { Bought(); });
    go_Buy->setVisible(runs);
    clock->RefreshEndTime(ADGift::EndOfState());
    const bool hasGems = !pack.RewardItems.isEmpty();
    text_tag->setVisible(hasGems);
    go_gems->setVisible(hasGems);
    if (hasGems)
        text_num1->SetText('+' + QString::number(pack.RewardItems[0].num));
    return true;
}

void UI_Energy_AD::Bought()
{
    if (!UISystem::Instance().HasInShowingUI()) // if gems have come, they have a popup of their own
        hangUp();
}

bool UI_Energy_AD::RefreshUIData()
{
    UI_Shop_AD::RefreshUIData();
    const bool isForSale = ADGift::Now() != ADGift::Running;
    setVisible(isForSale);
    return isForSale;
}
