// What the game's makers have on offer for money, as long as no server says anything else. Windows are in UTC and come again
// after so many days: from Monday the second pack for nothing, from Wednesday one of the three chains of gifts, from Friday
// tea for three, and a jar in between. Each product has its price in Purchases.cpp.
#pragma once

namespace remoteOffers {

// One for each of four weeks.
inline constexpr const char* oneandonegift = R"([
    { "SaveId": "week1", "openLv": 5, "cycle": 28, "startTime": "2026-01-05 00:00", "endTime": "2026-01-08 00:00",
        "payID": "72", "Cost": "0.99",
        "reward": "{\"buy\":\"gems,60;energy,100\",\"free\":\"energy,100;FancyChest_1,1\"}" },
    { "SaveId": "week2", "openLv": 5, "cycle": 28, "startTime": "2026-01-12 00:00", "endTime": "2026-01-15 00:00",
        "payID": "73", "Cost": "1.99",
        "reward": "{\"buy\":\"gems,130;TimeBooster_1,2\",\"free\":\"gems,40;DynamicReward_5,1\"}" },
    { "SaveId": "week3", "openLv": 5, "cycle": 28, "startTime": "2026-01-19 00:00", "endTime": "2026-01-22 00:00",
        "payID": "72", "Cost": "0.99",
        "reward": "{\"buy\":\"coins,600;energy,100\",\"free\":\"coins,300;BrownChest_1,1\"}" },
    { "SaveId": "week4", "openLv": 5, "cycle": 28, "startTime": "2026-01-26 00:00", "endTime": "2026-01-29 00:00",
        "payID": "73", "Cost": "1.99",
        "reward": "{\"buy\":\"gems,130;energy,150\",\"free\":\"EnergyChest,2;FancyChest_1,1\"}" }
])";

// One after the other on each day.
inline constexpr const char* daily_pack = R"([
    { "SaveId": "elevenses", "openLv": 8, "cycle": 1, "startTime": "2026-01-05 00:00", "endTime": "2026-01-06 00:00",
        "payID": "23", "Cost": "0.99", "reward": "gems,60;energy,60" },
    { "SaveId": "tea", "openLv": 8, "cycle": 1, "startTime": "2026-01-05 00:00", "endTime": "2026-01-06 00:00",
        "payID": "74", "Cost": "1.99", "reward": "gems,130;energy,100;FancyChest_1,1" },
    { "SaveId": "supper", "openLv": 8, "cycle": 1, "startTime": "2026-01-05 00:00", "endTime": "2026-01-06 00:00",
        "payID": "75", "Cost": "2.99", "reward": "gems,200;energy,150;TimeBooster_2,1;BrownChest_2,1" }
])";

inline constexpr const char* CombiatieGift = R"({
    "isOpen": true, "openLv": 6, "loopDay": 7, "startTime": "2026-01-09 00:00", "endTime": "2026-01-12 00:00",
    "payID1": 76, "gift1List": [{ "name": "gems", "number": 130 }, { "name": "energy", "number": 60 }],
    "payID2": 77, "gift2List": [{ "name": "gems", "number": 200 }, { "name": "PiggyBank_1", "number": 1 },
        { "name": "TimeBooster_1", "number": 2 }],
    "payID3": 78, "gift3List": [{ "name": "gems", "number": 340 }, { "name": "EnergyChest", "number": 2 },
        { "name": "MagicWand", "number": 1 }, { "name": "FancyChest_2", "number": 1 }],
    "payIDAll": 79
})";

// "Rate": so much has to be spent for one in the jar.
inline constexpr const char* SavingPotGift = R"({
    "energy": { "startTime": "2026-01-05 00:00", "endTime": "2026-01-11 00:00", "Rate": 5, "loopDay": 14, "payID": 18 },
    "gems": { "startTime": "2026-01-12 00:00", "endTime": "2026-01-18 00:00", "Rate": 1, "loopDay": 14, "payID": 15 }
})";

// Of what is paid for, as much again lies behind it for nothing. A machine's crate has room for two things.
inline constexpr const char* activity_cyclegift2 = R"({
    "start": "2026-01-07 00:00", "end": "2026-01-12 00:00", "cycle": 21, "title": "CycleGift/Machine", "packages": [
        { "type": "free", "rewards": [{ "name": "energy", "num": 20 }, { "name": "TimeBooster_1" }] },
        { "type": "ad", "rewards": [{ "name": "coins", "num": 160 }] },
        { "type": "free", "rewards": [{ "name": "RewardBox" }] },
        { "type": "pay", "pay_id": 81, "rewards": [{ "name": "gems", "num": 60 }, { "name": "EnergyChest" }] },
        { "type": "free", "rewards": [{ "name": "energy", "num": 50 }] },
        { "type": "ad", "rewards": [{ "name": "RewardBox" }, { "name": "energy", "num": 20 }] },
        { "type": "free", "rewards": [{ "name": "DynamicReward_4" }] },
        { "type": "pay", "pay_id": 82, "rewards": [{ "name": "gems", "num": 130 }, { "name": "energy", "num": 100 }] },
        { "type": "free", "rewards": [{ "name": "coins", "num": 300 }] },
        { "type": "free", "rewards": [{ "name": "FancyChest_1" }] },
        { "type": "ad", "rewards": [{ "name": "EnergyChest" }] },
        { "type": "pay", "pay_id": 83, "rewards": [{ "name": "gems", "num": 340 }, { "name": "FancyChest_2" }] },
        { "type": "free", "rewards": [{ "name": "energy", "num": 200 }] },
        { "type": "free", "rewards": [{ "name": "RewardBox", "num": 2 }, { "name": "coins", "num": 500 }] }
    ]
})";

inline constexpr const char* activity_cyclegift3 = R"({
    "start": "2026-01-14 00:00", "end": "2026-01-19 00:00", "cycle": 21, "title": "CycleGift/Spare", "desc": "CycleGift/BuiltFirst",
    "packages": [
        { "type": "free", "rewards": [{ "name": "coins", "num": 100 }, { "name": "Booster_1" }] },
        { "type": "free", "rewards": [{ "name": "DynamicReward_3" }] },
        { "type": "ad", "rewards": [{ "name": "energy", "num": 40 }] },
        { "type": "pay", "pay_id": 81, "rewards": [{ "name": "gems", "num": 60 }, { "name": "DynamicReward_5" }] },
        { "type": "free", "rewards": [{ "name": "RewardBox" }] },
        { "type": "free", "rewards": [{ "name": "energy", "num": 40 }] },
        { "type": "ad", "rewards": [{ "name": "TimeBooster_2" }, { "name": "coins", "num": 80 }] },
        { "type": "pay", "pay_id": 82, "rewards": [{ "name": "gems", "num": 130 }, { "name": "MagicWand" }] },
        { "type": "free", "rewards": [{ "name": "EnergyChest", "num": 2 }] },
        { "type": "free", "rewards": [{ "name": "coins", "num": 250 }] },
        { "type": "ad", "rewards": [{ "name": "RewardBox" }] },
        { "type": "pay", "pay_id": 83, "rewards": [{ "name": "gems", "num": 340 }, { "name": "energy", "num": 150 }] },
        { "type": "free", "rewards": [{ "name": "FancyChest_2" }] },
        { "type": "free", "rewards": [{ "name": "energy", "num": 150 }, { "name": "UniversalPrefb_1", "num": 2 }] }
    ]
})";

// The lift has room for one.
inline constexpr const char* activity_cyclegift4 = R"({
    "start": "2026-01-21 00:00", "end": "2026-01-26 00:00", "cycle": 21, "title": "CycleGift/Lift", "desc": "CycleGift/Sloth",
    "packages": [
        { "type": "free", "rewards": [{ "name": "energy", "num": 30 }] },
        { "type": "free", "rewards": [{ "name": "coins", "num": 120 }] },
        { "type": "gems", "cost": 5, "rewards": [{ "name": "RewardBox", "num": 2 }] },
        { "type": "free", "rewards": [{ "name": "TimeBooster_1" }] },
        { "type": "pay", "pay_id": 81, "rewards": [{ "name": "gems", "num": 80 }] },
        { "type": "free", "rewards": [{ "name": "energy", "num": 60 }] },
        { "type": "free", "rewards": [{ "name": "RewardBox" }] },
        { "type": "gems", "cost": 12, "rewards": [{ "name": "EnergyChest", "num": 2 }] },
        { "type": "free", "rewards": [{ "name": "DynamicReward_5" }] },
        { "type": "pay", "pay_id": 82, "rewards": [{ "name": "gems", "num": 170 }] },
        { "type": "free", "rewards": [{ "name": "energy", "num": 150 }] },
        { "type": "gems", "cost": 15, "rewards": [{ "name": "FancyChest_2" }] },
        { "type": "free", "rewards": [{ "name": "coins", "num": 400 }] }
    ]
})";

}
