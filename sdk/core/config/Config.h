// Which services the settings page offers.
#pragma once

namespace Quelto {
struct Config {
    static constexpr bool enable_account_manager = true;
    static constexpr bool enable_googleAchievement = true;
    static constexpr bool enable_googleLeaderboard = true;
};
}
