#include "game/offers/remote/RemoteGiftInfo.h"
#include "base/GameConfig.h"
#include "base/TimeManager.h"
#include "game/items/RewardText.h"
#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "game/mainline/orders/Openings.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/reports/LogUtils.h"

using Quelto::ConvertExtensions::Parse;

static Rewards readRewards(const QString& text) // none if one is damaged: nobody shall pay for the rest
{
    Rewards rewards;
    for (const auto& part : text.split(';')) {
        if (part.count(',') != 1)
            continue;
        const auto reward = RewardText::TryParseMergeRewardItem(part);
        if (!reward || !MainlineDynamicRewardManager::CanGive(*reward))
            return {};
        rewards << *reward;
    }
    return rewards;
}

static QString readPayId(const TableRow& row) // the first valid id
{
    if (!row.Has("payID"))
        return "23";
    for (const auto& id : row.Parts("payID", ','))
        if (const auto number = Parse<int>(id))
            return QString::number(*number);
    return {};
}

static RemoteGiftInfo read(const TableRow& row)
{
    RemoteGiftInfo gift { .isOpen = true,
        .window = { .start = QDateTime({ 1, 1, 1 }, {}, Qt::UTC), // rounds are counted from this start
            .end = QDateTime({ 9999, 12, 31 }, {}, Qt::UTC) },
        .pack = { .PayIdText = readPayId(row), .Cost = .99f } };
    row.Read("SaveId", gift.saveID);
    row.Read("isOpen", gift.isOpen);
    row.Read("openLv", gift.openLv);
    row.Read("buyCount", gift.buyCount);
    row.Read("startTime", gift.window.start);
    row.Read("endTime", gift.window.end);
    row.Read("cycle", gift.window.cycleDays);
    row.Read("Cost", gift.pack.Cost);
    const QString reward = row.Text("reward"); // "gems,60", or { "buy": "gems,60", "free": "energy,100" }
    const Json halves = Json::parse(reward.toUtf8());
    gift.pack.RewardItems = readRewards(halves.isObject() ? halves["buy"].toQString() : reward);
    gift.pack.LaterItems = readRewards(halves["free"].toQString());
    return gift;
}

std::optional<QList<RemoteGiftInfo>> RemoteGiftInfo::ReadAll(const QString& key)
{
    const auto remote = GameConfig::GetRemote(key);
    if (!remote || !remote->isArray())
        return {};
    QList<RemoteGiftInfo> all;
    for (const TableRow row : GameTable(remote))
        if (const auto gift = read(row); gift.pack.PayID() > 0 && !gift.pack.RewardItems.isEmpty())
            all << gift;
        else
            Quelto::LogUtils::LogErrorToSDK(QString("[%1] '%2' can't be sold").arg(key, gift.saveID));
    return all.isEmpty() && !remote->array().empty() ? std::nullopt : std::optional(all);
}

RemoteGiftInfo RemoteGiftInfo::InForce(QList<RemoteGiftInfo> all)
{
    const QDateTime now = TimeManager::ServerUtcNow();
    for (auto& gift : all)
        gift.window = gift.window.At(gift.window.Round(now));
    const auto order = [&](const RemoteGiftInfo& gift) {
        const bool isOver = gift.window.end < now;
        return std::pair(isOver, isOver ? now : gift.window.start);
    };
    const auto first = std::ranges::min_element(all, {}, order);
    return first == all.end() ? RemoteGiftInfo() : *first;
}

bool RemoteGiftInfo::IsUnlocked() const
{
    return isOpen && Openings::Instance().Has(pack.SaveID.section(':', 0, 0), openLv);
}

static void choose(Rewards& rewards, const QString& slot)
{
    for (auto& reward : rewards)
        reward = MainlineDynamicRewardManager::Instance().Choose(slot, reward);
}

PayPackDefinition RemoteGiftInfo::Pack(const QString& slot, const QDateTime& until) const
{
    PayPackDefinition sold = pack;
    sold.refreshTime = until.isValid() ? until.toSecsSinceEpoch() : 0;
    choose(sold.RewardItems, slot + "_buy");
    choose(sold.LaterItems, slot + "_free");
    return sold;
}
