#include "game/promotion/InviteSystem.h"
#include "base/GameConfig.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/GameManager.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/InvitePlayerWithLinkSystem.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/reports/AnalyticsUtils.h"
#include "ui/panels/UISystem.h"

static constexpr auto paidKey = "InviteRewardID", leftKey = "InviteRewardID_left", panelName = "UIPanel_InviteFriends",
                      reward = "energy";

static Quelto::InvitePlayerWithLinkSystem& links() { return Quelto::InvitePlayerWithLinkSystem::Instance(); }

static void save(const char* key, const QStringList& names)
{
    SaveUtils::SetString(key, Quelto::JsonUtil::Serialize(names));
}

InviteSystem::InviteSystem() : saveGetRewardList(SaveUtils::GetNames(paidKey)), m_left(SaveUtils::GetNames(leftKey)) {}

void InviteSystem::InitRemote()
{
    if (const auto remote = GameConfig::GetRemote("invitefriends")) {
        const TableRow terms(*remote);
        int state = 0;
        terms.Read("isopen", state);
        isOpen = state == 2;
        terms.Read("open_lv", unlockLV);
        terms.Read("goal_lv", goalLV);
        terms.Read("reward_count", rewardNum);
        terms.Read("reward_max", rewardMax);
    }
    links().GetInviteDataAsync(
        [this](const Notices& notices) { GetReward(notices); }, SaveUtils::GetBool("invitewithlink_version2"));
}

bool InviteSystem::IsOpen() const { return isOpen && TaskGoalsManager::Instance().curLevelIndex() >= unlockLV; }

bool InviteSystem::OfferOnce()
{
    const QDateTime now = TimeManager::ServerUtcNow();
    if (!IsOpen() || (lastPopTime->isValid() && lastPopTime->addDays(7) > now))
        return false;
    lastPopTime = now;
    UISystem::Instance().AddToWaitShowList(UIPanelDataBase(panelName, UIShowLayer::Popup));
    return true;
}

void InviteSystem::ShareLink() { links().InvitePlayer(); }

// ---- A friend's side

void InviteSystem::CompleteInviteTask(int level) const
{
    if (level == goalLV)
        links().NotifyInviter(
            QString::fromStdString(Json(Json::Object { { "name", reward }, { "num", rewardNum } }).write()));
}

// ---- The side of who has invited

int InviteSystem::EnergyIn(const QString& notice) const
{
    const Json word = Json::parse(notice.toUtf8());
    const int num = Quelto::ConvertExtensions::Int(word["num"]);
    return word["name"].toQString() == reward && num > 0 && num <= std::max(rewardMax, rewardNum) ? num : 0;
}

bool InviteSystem::IsPaid(const QString& id) const
{
    const QString account = Quelto::FirebaseSystem::LastCache_FirebaseID();
    const auto isElsewhere
        = [&](const QString& left) { return left.section('/', 1) == id && left.section('/', 0, 0) != account; };
    return saveGetRewardList.contains(id) || std::any_of(m_left.begin(), m_left.end(), isElsewhere);
}

void InviteSystem::GetReward(const Notices& notices)
{
    Rewards rewards;
    for (const auto& [id, notice] : notices.asKeyValueRange())
        if (const int num = EnergyIn(notice); num && !IsPaid(id)) {
            rewards << MergeRewardItem { reward, num };
            saveGetRewardList << id;
            Quelto::AnalyticsUtils::TrackEvent("invite_link_reward", { { "label", id } });
        }
    if (rewards.isEmpty())
        return;
    save(paidKey, saveGetRewardList);
    GameManager::Instance().GiveRewardItem(rewards, "InviteFriends",
        RewardPopup { .isAddWait = true, .desc = Localization::Translate("Tutorial/Invite/Joined") });
}

// ---- One game gives way to another

void InviteSystem::LeaveGame()
{
    const QString account = Quelto::FirebaseSystem::LastCache_FirebaseID();
    if (account.isEmpty()) // nobody finds a guest's game again
        return;
    for (const QString& id : saveGetRewardList)
        m_left << account + '/' + id;
    m_left.removeDuplicates();
    save(leftKey, m_left);
}

Json InviteSystem::GetSaveDataToFirestore() const { return Quelto::JsonUtil::Serialize(saveGetRewardList); }

void InviteSystem::SetSaveDataFromFirestore(const Json& data) { SaveUtils::SetString(paidKey, data.toQString()); }
