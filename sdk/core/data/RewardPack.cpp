#include "sdk/core/data/RewardPack.h"
#include "sdk/core/data/ConvertExtensions.h"

namespace Quelto {

void RewardPack::SetSourceAndTarget(const QString& source, const QString& target, bool belongToContainer)
{
    (belongToContainer ? m_sourceInContainer : m_source) = source;
    (belongToContainer ? m_targetInContainer : m_target) = target;
}

QString RewardPack::ToString() const
{
    QStringList parts { Name, QString::number(Num), Source(), Target() };
    while (parts.size() > 2 && parts.last().isEmpty())
        parts.removeLast();
    return parts.join(',');
}

RewardPack RewardPack::ToReward(const QString& text)
{
    const QStringList parts = text.split(',');
    const RewardPack pack(parts[0], ConvertExtensions::Int(parts.value(1)), parts.value(2), parts.value(3));
    return pack.IsValid() ? pack : RewardPack();
}

std::optional<RewardPack> RewardPack::JsonObjectToPack(const Json& json)
{
    using namespace ConvertExtensions;
    if (!json.find("name"))
        return {};
    const Json* num = json.find("num");
    return RewardPack(Text(json["name"]), num ? Require<int>(*num) : 1, Text(json["source"]), Text(json["target"]));
}

Json RewardPack::PackToJsonObject(const RewardPack& pack)
{
    Json json;
    json.set("name", pack.Name);
    json.set("num", pack.Num);
    if (!pack.Source().isEmpty())
        json.set("source", pack.Source());
    if (!pack.Target().isEmpty())
        json.set("target", pack.Target());
    return json;
}

void RewardPackContainer::SetSourceAndTarget(const QString& source, const QString& target)
{
    m_source = source;
    m_target = target;
    for (RewardPack& pack : m_rewards)
        pack.SetSourceAndTarget(source, target, true);
}

void RewardPackContainer::AddReward(RewardPack reward)
{
    if (!reward.IsValid())
        return;
    reward.SetSourceAndTarget(m_source, m_target, true);
    m_rewards.append(reward);
}

QString RewardPackContainer::ToString() const
{
    QStringList packs;
    for (const RewardPack& pack : m_rewards)
        packs.append(pack.ToString());
    return m_source + "," + m_target + ":" + packs.join(';');
}

RewardPackContainer RewardPackContainer::ToContainer(const QString& text)
{
    const QStringList parts = text.split(':');
    if (parts.size() != 2 || parts[1].isEmpty())
        return RewardPackContainer();
    const QStringList labels = parts[0].split(',');
    RewardPackContainer container(labels[0], labels.value(1));
    for (const QString& pack : parts[1].split(';'))
        container.AddReward(RewardPack::ToReward(pack));
    return container;
}

RewardPackContainer RewardPackContainer::JsonArrayToContainer(
    const Json& list, const QString& source, const QString& target)
{
    if (!list.isArray() && !list.isNull())
        throw Error("rewards are no list");
    RewardPackContainer container(source, target);
    for (const Json& one : list.array()) {
        if (!one.isObject() && !one.isNull())
            throw Error("a reward is no object");
        container.AddReward(RewardPack::JsonObjectToPack(one).value_or(RewardPack()));
    }
    return container;
}

RewardPackContainer RewardPackContainer::GiftToContainer(const Json& list, const QString& source)
{
    using namespace ConvertExtensions;
    RewardPackContainer container(source);
    for (const Json& one : list.array())
        container.AddReward({ Text(one["name"]), Int(one["num"]), {}, Text(one["target"]) });
    return container;
}

Json RewardPackContainer::ContainerToJsonArray(const RewardPackContainer& container)
{
    Json::Array list;
    for (const RewardPack& pack : container.m_rewards)
        list.push_back(RewardPack::PackToJsonObject(pack));
    return list;
}

Json RewardPackContainerJsonConverter::Write(const std::optional<RewardPackContainer>& container)
{
    return container ? RewardPackContainer::ContainerToJsonArray(*container) : Json();
}

std::optional<RewardPackContainer> RewardPackContainerJsonConverter::Read(const Json& value)
{
    return value.isNull() ? std::nullopt : std::optional(RewardPackContainer::JsonArrayToContainer(value));
}

}
