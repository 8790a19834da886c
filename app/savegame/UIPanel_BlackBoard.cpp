#include "app/savegame/UIPanel_BlackBoard.h"
#include "app/savegame/Black_Board.h"
#include "base/Localization.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/FirebaseSystem.h"

REGISTER(UIPanel_BlackBoard)

static QString aboutPlayer() // all of it as texts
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

void UIPanel_BlackBoard::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_GoTo->onClick = [this] {
        if (!Black_Board::Instance().IsBlockAccount_All())
            return Close();
        QString about;
        guard("what the help desk may know", [&] { about = aboutPlayer(); });
        auto& cloud = Quelto::FirebaseSystem::Instance();
        Quelto::BraxoSdk::Instance().HelpEngagement(cloud.FirebaseID(), about);
        cloud.ReadFirestoreAsync(Black_Board::CollectionName, // it may have been sorted out already
            [](const QString& flags) { Black_Board::Instance().OnReadFirestoreSuccess(flags); });
    };
}

Steps UIPanel_BlackBoard::OnShowUI()
{
    btn_GoTo->SetText(Localization::Translate("Obj/Banner/Btn/Text"));
    tmp_title->SetText(Localization::Translate("Obj/Other/Text5"));
    tmp_desc->SetText(Localization::Translate("Obj/Other/Text6"));
    co_await UIPanelBase::OnShowUI();
}
