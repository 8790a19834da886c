#include "game/shell/wallet/UI_Main_Experience.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"

REGISTER(UI_Main_Experience)

void UI_Main_Experience::onCreated()
{
    HearCurrency(CurrencyID::Exp, this, [this] { onEnabled(); });
    // TODO(offers): it glows while the growth fund has something to give
}

void UI_Main_Experience::onEnabled()
{
    const auto& player = PlayerData::Instance();
    lbl_exp->SetText(QString::number(player.CurExpLevel()));
    if (const int needed = player.NextExpLevelNeedExp())
        slider_exp->SetValue(double(player.UnCollectedExp()) / needed);
}
