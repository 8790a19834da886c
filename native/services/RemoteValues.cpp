#include "native/NativeFamily.h"
#include "native/services/RemoteCards.h"
#include "native/services/RemoteGoals.h"
#include "native/services/RemoteOffers.h"

static const char ourGames[] = R"({
    "duration": 259200,
    "rewards": [{ "name": "gems", "num": 20 }],
    "texture_url": "",
    "app_info": [
        { "android": "com.vantorel.trams", "name": "Games/Trams", "bg": "game_trams", "icon": "1f68b",
            "banner": "game_trams" },
        { "android": "com.vantorel.owlpost", "name": "Games/OwlPost", "bg": "game_owlpost", "icon": "1f989",
            "banner": "game_owlpost" },
        { "android": "com.vantorel.clouds", "name": "Games/Clouds", "bg": "game_clouds", "icon": "26f5",
            "banner": "game_clouds" }
    ]
})";

// Adverts that come by themselves: rarely, and only where a level has just ended. Who goes home may have run out of energy,
// and isn't to be seen off by one. 2 is open; times are seconds.
static const char interstitials[] = R"({
    "isOpen": 2, "openLv": 8, "wait": 600,
    "adDef": {
        "finishLevel": { "isOpen": 2, "time": 300 },
        "finishChapter": { "isOpen": 2, "time": 300 }
    }
})";

// What the game relies on, where the setting says nothing else. An absent number reads 0, and most limits of the game
// can't bear that.
static const Json usual = Json::Object {
    { "pushpopcd", 900 }, // seconds: whoever has just closed an offer plays on in peace
    { "first_daily_event", 1 },
    { "easter_dailyopen", "2027-03-28" },
    { "activity_cyclegift_level", 6 },
    { "activity_cyclegift2", Json::parse(remoteOffers::activity_cyclegift2) },
    { "activity_cyclegift3", Json::parse(remoteOffers::activity_cyclegift3) },
    { "activity_cyclegift4", Json::parse(remoteOffers::activity_cyclegift4) },
    { "activity_open_level", 10 },
    { "activate_luxuryreward", 200 },
    { "loopcd_reducetime", 900 },
    { "QuicklyMergeOpenTimes", 5 },
    { "ad_energy", 50 },
    { "InterstitialAD", Json::parse(interstitials) },
    { "activity_cross_promotion", Json::parse(ourGames) },
    { "oneandonegift", Json::parse(remoteOffers::oneandonegift) },
    { "daily_pack", Json::parse(remoteOffers::daily_pack) },
    { "CombiatieGift", Json::parse(remoteOffers::CombiatieGift) },
    { "SavingPotGift", Json::parse(remoteOffers::SavingPotGift) },
    { "collectCard", Json::parse(remoteCards::collectCard) },
    { "collectCardReward", Json::parse(remoteCards::collectCardReward) },
    { "collectCardShop", Json::parse(remoteCards::collectCardShop) },
    { "daily_goals_week", remoteGoals::week() },
    { "daily_goals_1", remoteGoals::day(1) },
    { "daily_goals_2", remoteGoals::day(2) },
    { "daily_goals_3", remoteGoals::day(3) },
    { "daily_goals_4", remoteGoals::day(4) },
    { "daily_goals_5", remoteGoals::day(5) },
    { "daily_goals_6", remoteGoals::day(6) },
    { "daily_goals_7", remoteGoals::day(7) },
    { "invitefriends",
        Json::Object {
            { "isopen", 2 }, { "open_lv", 5 }, { "goal_lv", 6 }, { "reward_count", 50 }, { "reward_max", 100 } } },
};

namespace {
// Values that the makers of a game change from afar.
struct RemoteValues {
    LocalNative& phone;
    Json last = phone.settings["remoteConfig"];

    explicit RemoteValues(LocalNative& phone) : phone(phone)
    {
        phone.settings.changed.listen(nullptr, [this] {
            const Json& now = this->phone.settings["remoteConfig"];
            if (!(std::exchange(last, now) == now))
                this->phone.SendCallback("onRemoteConfigPrepared", "");
        });
    }

    const Json& Find(const QString& key)
    {
        const auto name = key.toStdString();
        const Json* set = phone.settings["remoteConfig"].find(name);
        return set ? *set : usual[name];
    }
    QString Text(const QString& key)
    {
        const Json& value = Find(key);
        if (value.isNull())
            return "";
        return value.isText() ? value.toQString() : QString::fromStdString(value.write());
    }
    qint64 Long(const QString& key)
    {
        const Json& value = Find(key);
        return value.isText() ? value.toQString().toLongLong() : value.toInt(value.toBool());
    }
    int Int(const QString& key) { return int(std::clamp<qint64>(Long(key), INT_MIN, INT_MAX)); }
    double Double(const QString& key)
    {
        const Json& value = Find(key);
        return value.isText() ? value.toQString().toDouble() : value.toDouble();
    }
    bool Boolean(const QString& key)
    {
        const Json& value = Find(key);
        return value.isText() ? value.toQString().compare("true", Qt::CaseInsensitive) == 0 : value.toBool(Long(key));
    }
    QString Segment() { return phone.settings["segment"].toQString(); }
};
}

static const NativeFamily<RemoteValues> remoteValuesFamily {
    {
        { "getRemoteConfigString", &RemoteValues::Text },
        { "getRemoteConfigInt", &RemoteValues::Int },
        { "getRemoteConfigLong", &RemoteValues::Long },
        { "getRemoteConfigDouble", &RemoteValues::Double },
        { "getRemoteConfigBoolean", &RemoteValues::Boolean },
        { "getProductSegment", &RemoteValues::Segment },
    },
    {
        { "remoteConfig", usual, "What the game's makers set from afar. The game hears of a change." },
        { "segment", "default", "The group of players that this one belongs to." },
    },
};
