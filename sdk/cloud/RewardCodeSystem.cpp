#include "sdk/cloud/RewardCodeSystem.h"
#include "engine/Loop.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/core/data/JsonUtil.h"

namespace Quelto {
static const QString source = "CDKey";

void RewardCodeSystem::CollectRewardCodeAsync(Text code, Completed completedCB)
{
    if (code.isEmpty())
        return;
    if (!completedCB)
        completedCB = [](auto, auto&) {};
    if (m_isWaiting) // answers don't say which code they are for: this one's gift could get lost
        return completedCB(RewardCodeResult::Error, RewardPackContainer());
    m_isWaiting = true;
    BraxoSdk::Instance().ShowProgressBar();

    const auto finish = [=, this](RewardCodeResult result, const RewardPackContainer& gift) {
        m_isWaiting = false;
        BraxoSdk::Instance().HideProgressBar();
        completedCB(result, gift);
    };
    FirebaseSystem::Instance().ExecuteCloudFunctionAsync(
        CLOUDFUNCTION_REWARDCODE, Json::Object { { "cdk", code } },
        [finish](Text reply) {
            RewardPackContainer gift;
            const auto result = ParseRewardCode(reply, gift);
            finish(result, gift);
        },
        [finish](Text) { finish(RewardCodeResult::Error, RewardPackContainer()); });

    loop().after(30, this, [this, claim = ++m_claims] {
        if (m_isWaiting && claim == m_claims)
            BraxoSdk::Instance().HideProgressBar();
    });
}

// Some servers send what is inside as text.
template <class T> static T inside(const Json& value)
{
    return FromJson<T>(JsonUtil::Parse(ConvertExtensions::Text(value)));
}

static RewardCodeResult readGift(const Json& data, RewardPackContainer& gift)
{
    const auto list = inside<QList<Json>>(inside<QMap<QString, Json>>(data)["gift"]);
    for (const Json& one : list)
        gift.AddReward({ ConvertExtensions::Text(one["name"]), ConvertExtensions::Int(one["num"]), "",
            ConvertExtensions::Text(one["target"]) });
    return list.isEmpty() ? RewardCodeResult::Fail_Others : RewardCodeResult::Success;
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
