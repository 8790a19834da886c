// A reward on its way to the player: a name that the game knows, how many, and two free labels, where it comes from and
// what it is for. A container is a list of them with labels for those packs that have none.
//
// As text: "coins,100,mail" and "mail,:coins,100,mail;gems,5,mail". As JSON:
// [{"name":"coins","num":100,"source":"mail"}]. Nothing is escaped in the texts, so names and labels have no ',', ':'
// or ';'.
#pragma once
#include "engine/data/Json.h"
#include <QList>
#include <optional>

namespace Quelto {

class RewardPack {
public:
    QString Name;
    int Num = 0;

    RewardPack() = default;
    RewardPack(const QString& name, int num, const QString& source = {}, const QString& target = {})
        : Name(name), Num(num), m_source(source), m_target(target)
    {
    }

    bool IsValid() const { return !Name.isEmpty() && Num > 0; }
    QString Source() const { return m_source.isEmpty() ? m_sourceInContainer : m_source; }
    QString Target() const { return m_target.isEmpty() ? m_targetInContainer : m_target; }
    void SetSourceAndTarget(const QString& source, const QString& target, bool belongToContainer = false);

    QString ToString() const;
    static RewardPack ToReward(const QString& text); // an invalid one where it can't be read

    // None: the JSON has no name. Throws an Error for a wrong count.
    static std::optional<RewardPack> JsonObjectToPack(const Json& json);
    static Json PackToJsonObject(const RewardPack& pack);

private:
    QString m_source, m_target, m_sourceInContainer, m_targetInContainer;
};

class RewardPackContainer {
public:
    explicit RewardPackContainer(const QString& source = {}, const QString& target = {})
        : m_source(source), m_target(target)
    {
    }

    const QList<RewardPack>& Rewards() const { return m_rewards; }
    int Count() const { return int(m_rewards.size()); }
    QString Source() const { return m_source; }
    QString Target() const { return m_target; }
    void SetSourceAndTarget(const QString& source, const QString& target);
    void AddReward(RewardPack reward); // an invalid one is left out

    QString ToString() const;
    static RewardPackContainer ToContainer(const QString& text); // an empty one where it can't be read

    // Null gives an empty container. Anything else that is no list throws an Error, and so does a list that holds more
    // than packs and nulls.
    static RewardPackContainer JsonArrayToContainer(
        const Json& list, const QString& source = {}, const QString& target = {});
    // Reads lists that people write by hand, in letters and codes: what can't be read is left out.
    static RewardPackContainer GiftToContainer(const Json& list, const QString& source);
    static Json ContainerToJsonArray(const RewardPackContainer& container);

private:
    QList<RewardPack> m_rewards;
    QString m_source, m_target;
};

struct RewardPackContainerJsonConverter { // for members of records; none is null
    static Json Write(const std::optional<RewardPackContainer>& container);
    static std::optional<RewardPackContainer> Read(const Json& value);
};

}
