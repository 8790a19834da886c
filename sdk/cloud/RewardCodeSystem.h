// Codes from a leaflet or a post: the server says what one brings, or why it doesn't.
#pragma once
#include "engine/run/Service.h"
#include "sdk/core/data/RewardPack.h"

namespace Quelto {
enum class RewardCodeResult {
    Success,
    Fail_Claimed,
    Fail_MaxLimit,
    Fail_Expired,
    Fail_Not_Started,
    Fail_Not_Exists,
    Fail_Others, // an answer without a gift or a reason
    Error,       // no answer, or one that can't be read
    OtherGame    // the server isn't asked: this game belongs to another account
};

class RewardCodeSystem : public Service {
    Q_OBJECT
public:
    using Text = const QString&;
    using Completed = std::function<void(RewardCodeResult result, const RewardPackContainer& gift)>;
    static constexpr const char* CLOUDFUNCTION_REWARDCODE = "admin-claim_cdk";

    static RewardCodeSystem& Instance();

    // `completedCB` pays the gift, and hears of it only once: it must do so at once, and without the screen that asked,
    // because the answer may come late. The game waits for it behind a progress bar, for 30 s at most.
    void CollectRewardCodeAsync(Text code, Completed completedCB);
    static RewardCodeResult ParseRewardCode(Text result, RewardPackContainer& gift);

private:
    int m_turn = 0; // number of the call that the progress bar is for
};
}
