// The day's goals as the game's makers set them, as long as no server says anything else.
#pragma once

namespace remoteGoals {

inline constexpr const char* daily_goals_week = R"({
    "IsOpen": true, "StartLv": 3, "start": "2026-01-05T00:00:00Z", "config_count": 7,
    "week": {
        "1": [
            { "Score": 120, "Reward": "energy,30" }, { "Score": 240, "Reward": "coins,150" },
            { "Score": 360, "Reward": "gems,10" }, { "Score": 480, "Reward": "BrownChest_2,1" },
            { "Score": 600, "Reward": "FancyChest_2,1" }
        ]
    }
})";

}
