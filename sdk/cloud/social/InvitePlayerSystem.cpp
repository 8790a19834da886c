/*
 * Ties the invite messages to their signals and decides who of a pair may still take the donation
 * reward.
 */
#include "sdk/cloud/social/InvitePlayerSystem.h"

namespace Quelto {

InvitePlayerSystem& InvitePlayerSystem::Instance() { return single<InvitePlayerSystem>(); }

void InvitePlayerSystem::ListenForNotices()
{
    ListenFor(SnapMessageKey_NewPlayerJoin, NewPlayerJoinEvent);
    ListenFor(SnapMessageKey_PlayerAchieveLevel, PlayerAchieveLevelEvent);
    ListenFor(SnapMessageKey_PlayerDonate, PlayerDonateEvent);
}

bool InvitePlayerSystem::CanClaimDonateReward(
    const QString& uid, int donate_max, const std::optional<InvitePlayerTreeDonate>& donate)
{
    // With a donate_max of 100, a progress of 99.5 is refused and 100 passes.
    if (uid.isEmpty() || !donate || donate->progress < donate_max)
        return false;
    // The inviter's side is settled here; only another uid goes on to the invitee's check.
    if (uid == donate->donate_inviter_uid)
        return uid == donate->inviter_uid && !donate->claim_inviter;
    return uid == donate->donate_invitee_uid && uid == donate->invitee_uid && !donate->claim_invitee;
}

}
