/*
 * Reads the terms of the invitation, sends a notice when this player reaches the goal level, and
 * pays energy for notices that friends' games have left. InitRemote takes the terms first and then
 * asks for the notices; the answer goes to GetReward, which lets EnergyIn judge the amount and
 * IsPaid the friend. Paid friends are kept in the list of the present game, and LeaveGame copies
 * them to a second list under the account's name, so that another account on the same phone isn't
 * paid for them again.
 */
#include "game/promotion/InviteSystem.h"
#include "base/GameConfig.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "game/mainline/orders/Openings.h"
#include "game/shell/GameManager.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/InvitePlayerWithLinkSystem.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/reports/AnalyticsUtils.h"
#include "ui/panels/UISystem.h"

static constexpr auto reward = "energy";

static Quelto::InvitePlayerWithLinkSystem& links() { return Quelto::InvitePlayerWithLinkSystem::Instance(); }
// The account that this game belongs to.
static QString account() { return Quelto::FirebaseSystem::LastCache_FirebaseID(); }

InviteSystem& InviteSystem::Instance() { return single<InviteSystem>(); }

void InviteSystem::InitRemote()
{
    if (const auto remote = GameConfig::GetRemote("invitefriends")) {
        const TableRow terms(*remote);
        int state = 0;
        terms.Read("isopen", state);
        // Only state 2 opens the invitation; the starting 0 keeps it shut.
        isOpen = state == 2;
        terms.Read("open_lv", unlockLV);
        terms.Read("goal_lv", goalLV);
        terms.Read("reward_count", rewardNum);
        terms.Read("reward_max", rewardMax);
    }
    // This comes after the terms, as EnergyIn measures each notice by them. It is asked without
    // remote terms too, and while the invitation is closed: friends' notices are still paid then.
    links().GetInviteDataAsync(
        [this](const Notices& notices) { GetReward(notices); }, SaveUtils::GetBool("invitewithlink_version2"));
}

bool InviteSystem::IsOpen() const { return isOpen && Openings::Instance().Has("InviteFriends", unlockLV); }

bool InviteSystem::OfferOnce()
{
    const QDateTime now = TimeManager::ServerUtcNow();
    // The distance counts in both directions: a saved time two days ahead blocks the offer, one
    // ten days ahead doesn't.
    const bool isRecent = lastPopTime->isValid() && std::abs(lastPopTime->secsTo(now)) < 7 * 86400;
    if (!IsOpen() || isRecent)
        return false;
    lastPopTime = now;
    UISystem::Instance().AddToWaitShowList(UIPanelDataBase("UIPanel_InviteFriends", UIShowLayer::Popup));
    return true;
}

void InviteSystem::ShareLink() { links().InvitePlayer(); }

// ---- A friend's side

void InviteSystem::CompleteInviteTask(int level) const
{
    // Equal, not at least: levels beyond the goal send nothing more.
    if (level == goalLV)
        links().NotifyInviter(
            QString::fromStdString(Json(Json::Object { { "name", reward }, { "num", rewardNum } }).write()));
}

// ---- The inviter's side

int InviteSystem::EnergyIn(const QString& notice) const
{
    const Json word = Json::parse(notice.toUtf8());
    const int num = Quelto::ConvertExtensions::Int(word["num"]);
    // With 50 and 100 as terms, a notice of 100 is paid and one of 101 gives 0. The larger of the
    // two is the limit, so our own reward passes even if rewardMax is set below it.
    return word["name"].toQString() == reward && num > 0 && num <= std::max(rewardMax, rewardNum) ? num : 0;
}

bool InviteSystem::IsPaid(const QString& id) const
{
    // The friend is all that follows the first slash. Entries of the present account are passed
    // over, as for these its own list decides.
    const auto isElsewhere
        = [&](const QString& left) { return left.section('/', 1) == id && left.section('/', 0, 0) != account(); };
    return saveGetRewardList->contains(id) || std::ranges::any_of(m_left.get(), isElsewhere);
}

void InviteSystem::GetReward(const Notices& notices)
{
    Rewards rewards;
    QStringList paid = saveGetRewardList;
    for (const auto& [id, notice] : notices.asKeyValueRange())
        if (const int num = EnergyIn(notice); num && !IsPaid(id)) {
            rewards << MergeRewardItem { reward, num };
            paid << id;
            Quelto::AnalyticsUtils::TrackEvent("invite_link_reward", { { "label", id } });
        }
    if (rewards.isEmpty())
        return;
    // Stored before the reward is given, so whatever that sets off already finds these friends
    // paid.
    saveGetRewardList = paid;
    GameManager::Instance().GiveRewardItem(rewards, "InviteFriends",
        RewardPopup { .isAddWait = true, .desc = Localization::Translate("Tutorial/Invite/Joined") });
}

// ---- One game gives way to another

void InviteSystem::LeaveGame()
{
    // Call this while account() and the paid list still belong to the game that leaves.
    QStringList left = m_left;
    if (!account().isEmpty()) // nobody can come back to a guest's game
        for (const QString& id : saveGetRewardList.get())
            left << account() + '/' + id;
    left.removeDuplicates();
    m_left = left;
}

Json InviteSystem::GetSaveDataToFirestore() const { return Quelto::JsonUtil::Serialize(saveGetRewardList.get()); }

void InviteSystem::SetSaveDataFromFirestore(const Json& data)
{
    saveGetRewardList = Quelto::JsonUtil::Deserialize<QStringList>(data.toQString());
}
