#include "game/menu/settings/HelpDesk.h"
#include "engine/wiring/Guard.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/FirebaseSystem.h"

static QString aboutPlayer() // every value is a text, numbers as well
{
    const auto& player = PlayerData::Instance();
    const auto& wallet = Currencies::Instance();
    const Json about = Json::Object {
        { "level", QString::number(TaskGoalsManager::Instance().curLevelIndex()) },
        { "gems", QString::number(wallet.Gems()) },
        { "coins", QString::number(wallet.Coins()) },
        { "pay_orders", QString::number(player.Pay_Orders) },
        { "pay_total", SaveUtils::FloatText(player.Pay_Totals) },
    };
    return QString::fromStdString(about.write());
}

void HelpDesk::Open()
{
    QString about;
    guard("what the help desk may know", [&] { about = aboutPlayer(); });
    Quelto::BraxoSdk::Instance().HelpEngagement(Quelto::FirebaseSystem::Instance().FirebaseID(), about);
}
