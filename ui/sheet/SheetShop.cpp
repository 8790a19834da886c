/*
 * Sells each of the listed goods once. The price button itself is the record: its icon names the
 * purse, its text the price, and after the sale it is disabled.
 */
#include "ui/sheet/SheetShop.h"
#include "base/AudioManager.h"
#include "ui/sheet/SheetState.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(SheetShop)

static void buy(UiButton* button)
{
    const bool costsGems = button->icon() == "1f48e", costsCoins = button->icon() == "1fa99";
    const auto purse = costsGems ? &SheetState::gems : &SheetState::coins;
    // A button with neither icon costs nothing and skips the purse. When Take fails, the button
    // stays as it was and can be tried again.
    if ((costsGems || costsCoins) && !sheetState().Take(purse, button->text().toInt())) {
        UiTip::Say(button, "Your purse is empty");
        return;
    }
    AudioManager::PlayEffect(&AudioClipSO::Get_Good);
    UiTip::Say(button, "It is yours!");
    button->SetIcon({});
    button->SetText("Sold");
    button->SetDisabled(true);
}

void SheetShop::onCreated()
{
    // Entries that aren't buttons are passed over.
    for (auto* item : goods)
        if (auto* button = qobject_cast<UiButton*>(item))
            button->onClick = [button] { buy(button); };
    gift->onClick = [this] { onGift(); };
}
