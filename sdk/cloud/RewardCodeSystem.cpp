#include "sdk/cloud/RewardCodeSystem.h"
#include "engine/run/Loop.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/mail/MailClaims.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/time/TimerSystem.h"

namespace Quelto {
static const QString source = "CDKey";

RewardCodeSystem& RewardCodeSystem::Instance() { return service<RewardCodeSystem>(); }

// The server gives one claim its gift as often as it asks, and all others nothing. So a claim is saved: if its answer
// was lost, or an older saved game of the account has replaced this one, the player can type the code once more.
void RewardCodeSystem::CollectRewardCodeAsync(Text code, Completed completedCB)
{
    if (code.isEmpty())
        return;
    auto& claims = Mail::MailClaims::Instance();
    const QString claim = FirebaseSystem::Instance().FirebaseID() + "/codes/" + code;
    const bool isOther = !cloud().IsGameOfAccount(); // the code would pay once here, and once in the other game
    // A claim that can't be saved could lose the gift.
    if (isOther || !claims.Begin(claim, TimerSystem::ServerUtcNow().toMSecsSinceEpoch())) {
        if (completedCB)
            completedCB(isOther ? RewardCodeResult::OtherGame : RewardCodeResult::Error, RewardPackContainer(source));
        return;
    }

    BraxoSdk::Instance().ShowProgressBar();
    const auto endWaiting = [this, turn = ++m_turn] {
        if (turn != m_turn)
            return;
        ++m_turn;
        BraxoSdk::Instance().HideProgressBar();
    };
    loop().after(30, this, endWaiting);

    const auto finish = [=](RewardCodeResult result, const RewardPackContainer& gift) {
        endWaiting();
        auto& claims = Mail::MailClaims::Instance();
        const bool isPaid = result == RewardCodeResult::Success && claims.IsPaid(claim); // the code was typed twice
        if (result == RewardCodeResult::Success)
            claims.SetPaid(claim);
        else if (result < RewardCodeResult::Fail_Others && !claims.IsPaid(claim))
            claims.Drop(claim);
        if (completedCB)
            completedCB(isPaid ? RewardCodeResult::Fail_Claimed : result, isPaid ? RewardPackContainer(source) : gift);
    };
    FirebaseSystem::Instance().ExecuteCloudFunctionAsync(
        CLOUDFUNCTION_REWARDCODE, Json::Object { { "cdk", code } },
        [finish](Text reply) {
            RewardPackContainer gift;
            const auto result = ParseRewardCode(reply, gift);
            finish(result, gift);
        },
        [finish](Text) { finish(RewardCodeResult::Error, RewardPackContainer(source)); }, claims.Find(claim)->token);
}

// Some servers send what is inside as text.
template <class T> static T inside(const Json& value)
{
    return FromJson<T>(JsonUtil::Parse(ConvertExtensions::Text(value)));
}

static RewardCodeResult readGift(const Json& data, RewardPackContainer& gift)
{
    const Json list = ToJson(inside<QList<Json>>(inside<QMap<QString, Json>>(data)["gift"]));
    gift = RewardPackContainer::GiftToContainer(list, source);
    return list.array().empty() ? RewardCodeResult::Fail_Others : RewardCodeResult::Success;
}

static RewardCodeResult refusal(const QString& code)
{
    static const QMap<QString, RewardCodeResult> refusals {
        { "claimed", RewardCodeResult::Fail_Claimed },
        { "max_limit", RewardCodeResult::Fail_MaxLimit },
        { "expired", RewardCodeResult::Fail_Expired },
        { "not_started", RewardCodeResult::Fail_Not_Started },
    };
    return refusals.value(code, RewardCodeResult::Fail_Not_Exists);
}

RewardCodeResult RewardCodeSystem::ParseRewardCode(Text result, RewardPackContainer& gift)
{
    gift = RewardPackContainer(source);
    try {
        const auto reply = FromJson<QMap<QString, Json>>(JsonUtil::Parse(result));
        const QString outcome = ConvertExtensions::Text(reply["result"]);
        if (outcome == "ok")
            return readGift(reply["data"], gift);
        if (outcome == "error" && !reply["code"].isNull())
            return refusal(ConvertExtensions::Text(reply["code"]));
        return RewardCodeResult::Fail_Others;
    } catch (const Error& error) {
        LogUtils::LogErrorToSDK("[ParseCDKey error]", error);
        return RewardCodeResult::Error;
    }
}
}
