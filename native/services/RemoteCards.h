// The album of cards as the game's makers set it, as long as no server says anything else: its season, which begins anew
// every six weeks, what its pages pay, and what the star shop sells for the stars of spare cards.
#pragma once

namespace remoteCards {

// The oldest first. Lengths are days, a joker's seconds. A season with a "cycle" never makes room for the next: that one comes
// once the cycle is gone and the season has the dates of its last round.
inline constexpr const char* collectCard = R"([
    { "season": "Season1", "startLevel": 15, "startTime": "2026-01-05T00:00:00Z", "lastDay": 42, "cycle": 42,
        "jokerCardLastTime": 86400 }
])";

inline constexpr const char* collectCardReward = R"({
    "Season1_Town": [{ "name": "energy", "num": 150 }, { "name": "gems", "num": 30 }, { "name": "Season_Pack3", "num": 1 }],
    "Season1_Wild": [{ "name": "energy", "num": 160 }, { "name": "gems", "num": 32 }, { "name": "Season_Pack3", "num": 1 }],
    "Season1_Ride": [{ "name": "energy", "num": 170 }, { "name": "gems", "num": 34 }, { "name": "Season_Pack4", "num": 1 }],
    "Season1_Sky": [{ "name": "energy", "num": 180 }, { "name": "gems", "num": 36 }, { "name": "Season_Pack4", "num": 1 }],
    "Season1_Band": [{ "name": "energy", "num": 190 }, { "name": "gems", "num": 38 }, { "name": "Season_Pack5", "num": 1 }],
    "Season1_Play": [{ "name": "energy", "num": 200 }, { "name": "gems", "num": 40 }, { "name": "Season_Pack5", "num": 1 }],
    "final": [{ "name": "energy", "num": 1000 }, { "name": "gems", "num": 200 }]
})";

inline constexpr const char* collectCardShop = R"([
    { "id": "1", "cost": 20, "reward": "energy,30" },
    { "id": "2", "cost": 30, "reward": "Season_Pack2,1" },
    { "id": "3", "cost": 40, "reward": "gems,10" },
    { "id": "4", "cost": 60, "reward": "Season_Pack4,1" },
    { "id": "5", "cost": 120, "reward": "Joker_Card,1" },
    { "id": "6", "cost": 260, "reward": "Joker_GoldenCard,1" }
])";

}
