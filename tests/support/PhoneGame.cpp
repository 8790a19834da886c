#include "tests/support/PhoneGame.h"
#include "app/start/Features.h"
#include "app/start/GameData.h"
#include "app/start/GameTables.h"
#include "base/SaveUtils.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/rewards/OwedRewards.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/purchase/Billing.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/bridge/BraxoSdk_Android.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/core/config/ConfigService.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/time/TimerSystem.h"

void PhoneGameTest::loadGame()
{
    SetNativeSide(&phone);
    single<Quelto::BraxoSdk_Android>().CreateBridge();
    Quelto::TimerSystem::Instance().InitSystem();
    Quelto::ConfigService::Initialize(true);
    PlugInFeatures();
    load(LoadAllConfig);
    if (auto& player = PlayerData::Instance(); !player.Experience) {
        player.Experience = 3000;
        player.curLevelIndex = 13;
    }
    load(LoadGameData);
    MergeLevelManager::Instance().ChangeMergeLevelByLevelType(MergeLevelType::mainLine);
    load(InitActivity);
}

void PhoneGameTest::connect()
{
    Quelto::BraxoSdkListener::Instance().Enable();
    Quelto::FirebaseSystem::Instance().InitSystem();
    phone.callback("onFirestoreConnected", "");
    run(.12);
    OwedRewards::Instance().GiveAll();
    Billing::Instance().QueryOrder();
}

void PhoneGameTest::load(Steps (*part)())
{
    const auto steps = loop().startSteps(nullptr, part);
    while (steps->state == Run::Running)
        run(.016);
}

void PhoneGameTest::restart(const Phone::Values& left)
{
    phone.underway.clear();
    phone.film.clear();
    endGame();
    phone.account = left["LOCAL_DATA_FIREBASE_ID"].toString();
    phone.now = phone.landed = left;
    begin();
}

Goods PhoneGameTest::owned()
{
    const auto& wallet = Currencies::Instance();
    Goods all { { { "coins", wallet.Coins() }, { "gems", wallet.Gems() }, { "energy", wallet.Energy() } } };
    all.Add(RewardBoxManager::Instance().ItemsToShow(MergeLevelType::mainLine));
    return all;
}

Goods PhoneGameTest::promised()
{
    return { Quelto::JsonUtil::Deserialize<QMap<QString, qint64>>(SaveUtils::GetString("promised")) };
}

void PhoneGameTest::promise(const Rewards& rewards)
{
    Goods all = promised();
    all.Add(rewards);
    SaveUtils::SetString("promised", Quelto::JsonUtil::Serialize(static_cast<QMap<QString, qint64>&>(all)));
}
