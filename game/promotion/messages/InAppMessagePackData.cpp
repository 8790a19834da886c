#include "game/promotion/messages/InAppMessagePackData.h"
#include "base/SaveUtils.h"
#include "game/items/RewardText.h"
#include "sdk/core/config/RemoteConfigGroupReward.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/data/JsonUtil.h"

using Pack = InAppMessagePackData;
using enum InAppMessagePackType;

static InAppMessagePackType typeOf(const InAppMessageData& message)
{
    static const QMap<QString, InAppMessagePackType> targets { { "crosspromotion", CrossPromotion },
        { "cross_promotion", CrossPromotion }, { "cyclegift", CycleGift }, { "cycle_gift", CycleGift },
        { "event", Event } },
        types { { "gem", Gems }, { "gems", Gems }, { "coin", Coins }, { "coins", Coins }, { "gold", Coins },
            { "iap", Pay }, { "ad", AD }, { "free", Free }, { "ui", UI }, { "remote_config", remote_config } };
    return targets.value(message.msgTarget, types.value(message.msgType, None));
}

static Quelto::RewardPackContainer rewardsIn(const QString& text) // "Desserts_2:1,gems:450,group_sweets:1"
{
    Quelto::RewardPackContainer rewards("inappmessage");
    for (const QString& one : text.split(',')) {
        const auto parts = one.split(':');
        if (parts.size() != 2)
            continue;
        const QString ofGroup = Quelto::RemoteConfigGroupReward::Instance().TryGetOneInGroupReward_ByRandom(parts[0]);
        rewards.AddReward({ ofGroup.isEmpty() ? parts[0] : ofGroup, Quelto::ConvertExtensions::Int(parts[1]) });
    }
    return rewards;
}

Pack::InAppMessagePackData(InAppMessageData message)
    : id(message.id), catalog(message.catalog), titleStr(message.title), bodyStr(message.body), imageStr(message.image)
{
    Read(message);
    if (packType != remote_config)
        return;
    message.SetAction( // the message only names the remote value with its action
        Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_String(message.msgContent.value("config_key")));
    Read(message);
}

void Pack::Read(const InAppMessageData& message)
{
    actionStr = message.action;
    packType = typeOf(message);
    const auto& content = message.msgContent;
    static const std::pair<const char*, QString Pack::*> texts[] { { "payid", &Pack::payID },
        { "itemid", &Pack::itemid }, { "uiname", &Pack::uiType }, { "area", &Pack::packArea },
        { "flag", &Pack::flagType }, { "pkg", &Pack::crossPromotion_packageID },
        { "package", &Pack::crossPromotion_packageID } };
    for (const auto& [name, field] : texts)
        this->*field = content.value(name, this->*field);
    static const std::pair<const char*, int Pack::*> numbers[] { { "num", &Pack::costNum }, { "lt", &Pack::lifeTime },
        { "sort", &Pack::sort } };
    for (const auto& [name, field] : numbers)
        if (content.contains(name))
            this->*field = Quelto::ConvertExtensions::Int(content[name]);
    if (const float off = Quelto::ConvertExtensions::Float(content.value("discount")); off > 1)
        discount = off;
    for (const char* name : { "config_key", "remote_config_key", "remote_key" })
        if (packType == CycleGift && content.contains(name)) {
            cycleGift_RemoteConfigKey = content[name];
            cycleGift_RemoteConfig
                = Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_String(cycleGift_RemoteConfigKey);
        }
    if (content.contains("rewards"))
        RewardsContainer = rewardsIn(content["rewards"]);
}

PayPackDefinition Pack::ForSale() const
{
    return { .SaveID = SaveID_InAppMessagePack + id,
        .PayIdText = payID,
        .RewardItems = RewardText::FromPacks(RewardsContainer),
        .refreshTime = ShowEndDate.isValid() ? ShowEndDate.toSecsSinceEpoch() : 0 };
}

// ---- What is saved

namespace {
struct RewardsAsText {
    static Json Write(const Quelto::RewardPackContainer& rewards) { return rewards.ToString(); }
    static Quelto::RewardPackContainer Read(const Json& text)
    {
        return Quelto::RewardPackContainer::ToContainer(text.toQString());
    }
};
struct DateAsTicks { // 0: none
    static Json Write(const QDateTime& date) { return date.isValid() ? SaveUtils::Ticks(date) : 0; }
    static QDateTime Read(const Json& saved) // a number, or its text, as the other members
    {
        const qint64 ticks = Quelto::ConvertExtensions::Long(saved);
        return ticks ? SaveUtils::FromTicks(ticks) : QDateTime();
    }
};
}

void Pack::Members(auto& member)
{
    int version = 2;
    member("version", version);
    member("id", id);
    member("catalog", catalog);
    member("packType", packType);
    member("costNum", costNum);
    member("discount", discount, Quelto::FloatStringJsonConverter());
    member("payID", payID);
    member("titleStr", titleStr);
    member("bodyStr", bodyStr);
    member("imageStr", imageStr);
    member("lifeTime", lifeTime);
    member("itemid", itemid);
    member("uiType", uiType);
    member("rewards", RewardsContainer, RewardsAsText());
    member("packArea", packArea);
    member("flagType", flagType);
    member("sort", sort);
    member("ShowEndDate", ShowEndDate, DateAsTicks());
    member("actionStr", actionStr);
    member("CR_PackageID", crossPromotion_packageID);
    member("CG_RemoteConfigKey", cycleGift_RemoteConfigKey);
    member("CG_RemoteConfig", cycleGift_RemoteConfig);
    member("hasShow", hasShow);
}

Json Pack::Saved() const { return Quelto::ToJson(*this); }
Pack Pack::FromSaved(const Json& saved) { return Quelto::TryFromJson<Pack>(saved).value_or(Pack()); }
