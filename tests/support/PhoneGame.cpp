/*
 * Starts the game on a phone in memory, ends and restarts it there, and counts what the player
 * has. A test's begin() loads the game and then connects it; restart() ends the running game, puts
 * back a chosen set of saved values and calls begin() again. The counts come from the wallet, the
 * reward box and the parcels still owed. What was promised lies among the same saved values, so
 * after a restart it can be compared with what is held.
 */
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

void PhoneGameTest::setTables(const Json& some)
{
    // Tables that aren't named keep the catalogue's rows. The result goes into both now and
    // landed, so that a kill before the next landing doesn't lose it.
    Json tables = Json::parse(catalogue().read("net_config"));
    tables.set("version", 99);
    for (const auto& [name, table] : some.object())
        tables.set(name, table);
    phone.landed["net_config_lastversion"] = phone.now["net_config_lastversion"] = 99;
    phone.landed["net_config_99"] = phone.now["net_config_99"] = QString::fromStdString(tables.write());
}

void PhoneGameTest::loadGame()
{
    SetNativeSide(&phone);
    single<Quelto::BraxoSdk_Android>().CreateBridge();
    Quelto::TimerSystem::Instance().InitSystem();
    Quelto::ConfigService::Initialize(true);
    plugIn();
    load(LoadAllConfig);
    // A player who has experience is left alone, so a restart from a save keeps the level that was
    // reached.
    if (auto& player = PlayerData::Instance(); !player.Experience) {
        player.Experience = 3000;
        player.curLevelIndex = 13;
    }
    load(LoadGameData);
    MergeLevelManager::Instance().ChangeMergeLevelByLevelType(MergeLevelType::mainLine);
    load(InitActivity);
}

void PhoneGameTest::plugIn() { PlugInFeatures(); }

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

// Deliveries underway and the advert go with the program, but the store's orders stay and can be
// delivered again. The values are put back after endGame(), so that what the game writes while it
// ends doesn't mix with them.
void PhoneGameTest::restart(const Phone::Values& left)
{
    phone.underway.clear();
    phone.film.clear();
    endGame();
    phone.account = left["LOCAL_DATA_FIREBASE_ID"].toString();
    phone.now = phone.landed = left;
    begin();
}

static Goods purse()
{
    const auto& wallet = Currencies::Instance();
    return { { { "coins", wallet.Coins() }, { "gems", wallet.Gems() }, { "energy", wallet.Energy() } } };
}

Goods PhoneGameTest::owned()
{
    Goods all = purse();
    all.Add(RewardBoxManager::Instance().ItemsToShow(MergeLevelType::mainLine));
    return all;
}

Goods PhoneGameTest::held()
{
    Goods all = purse();
    const Json boxes = RewardBoxManager::Instance().GetSaveDataToFirestore();
    // The box is saved with one entry for one item: three entries of the same name count 3.
    for (const Json& item : boxes[GetName(MergeLevelType::mainLine).toStdString()].array())
        ++all[item.toQString()];
    all += owed();
    return all;
}

Goods PhoneGameTest::owed()
{
    // Adds up by name over the parcels: 5 of a thing in one and 10 in another give 15.
    Goods all;
    const Json parcels = OwedRewards::Instance().GetSaveDataToFirestore();
    for (const Json& parcel : parcels.array())
        for (const Json& reward : parcel["rewards"].array())
            all[reward["name"].toQString()] += reward["num"].toInt();
    return all;
}

Goods PhoneGameTest::promised()
{
    return { Quelto::JsonUtil::Deserialize<QMap<QString, qint64>>(SaveUtils::GetString("promised")) };
}

void PhoneGameTest::promise(const Rewards& rewards)
{
    // Reads, adds and writes back, so promises made one after the other add up.
    Goods all = promised();
    all.Add(rewards);
    SaveUtils::SetString("promised", Quelto::JsonUtil::Serialize(static_cast<QMap<QString, qint64>&>(all)));
}
