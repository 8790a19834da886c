// The board of an event: who takes part, by account, and in the order of their scores. No feature uses it yet.
// An event with more to tell of its players derives from the two ...DataBase records, as FriendsData.h shows it.
#pragma once
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/data/PlainName.h"

namespace Quelto {

struct LeaderboardMemberCore {
    QString FirebaseID, PlayerName;
    std::optional<QString> PlayerAvatar;
    int Score = 0;
    QDateTime RefreshTime;

    void Members(auto& member)
    {
        member("uid", FirebaseID);
        member("name", PlayerName, PlainNameJsonConverter());
        member("avatar", PlayerAvatar);
        member("score", Score);
        member("refresh", RefreshTime);
    }
};

struct LeaderboardMemberDataBase : LeaderboardMemberCore { // somebody on the board
    int Rank = 0;
    void Members(auto& member)
    {
        LeaderboardMemberCore::Members(member);
        member("rank", Rank);
    }
};

struct LeaderboardPlayerDataBase : LeaderboardMemberCore { // the player's own record
    bool HasClaimed = false;
    int dan = 0;
    void Members(auto& member)
    {
        LeaderboardMemberCore::Members(member);
        member("claim", HasClaimed);
        member("dan", dan);
    }
};

template <std::derived_from<LeaderboardMemberDataBase> Member = LeaderboardMemberDataBase> class LeaderboardData {
public:
    virtual ~LeaderboardData() = default;

    const QString& EventType() const { return m_eventType; }
    const QString& EventID() const { return m_eventID; }
    const QString& LeaderboardID() const { return m_leaderboardID; }
    const QMap<QString, Member>& Members() const { return m_members; }
    const QList<Member>& Members_InOrder() const { return m_inOrder; }
    const QList<Member>& Members_BySort() const { return m_inOrder; }

    bool TryGetPlayerRank(const QString& firebaseID, int& rank) const
    {
        rank = m_members.value(firebaseID).Rank;
        return m_members.contains(firebaseID);
    }

    // False: something is missing; what came before it is read. A damaged member is left out.
    bool FromJsonObject(const Json& board)
    {
        const auto read = [&](const char* name, QString& text) {
            text = ConvertExtensions::Text(board[name]);
            return board.find(name);
        };
        if (!read("event_type", m_eventType) || !read("event_id", m_eventID))
            return false;
        read("leaderboard_id", m_leaderboardID);
        const Json* members = board.find("members");
        if (!members)
            return false;
        m_members.clear();
        for (const auto& [key, json] : members->object())
            if (const auto member = TryFromJson<Member>(json); member && !member->FirebaseID.isEmpty())
                if (!m_members.contains(member->FirebaseID))
                    m_members[member->FirebaseID] = *member;
        SortMembers();
        return true;
    }
    Json ToJsonObject() const
    {
        return Json::Object { { "event_type", m_eventType }, { "event_id", m_eventID },
            { "leaderboard_id", m_leaderboardID }, { "members", ToJson(m_members) } };
    }

    virtual void SortMembers() // sorts and ranks by score; of equal scores the later one leads
    {
        m_inOrder = m_members.values();
        std::sort(m_inOrder.begin(), m_inOrder.end(), [](const Member& a, const Member& b) {
            return std::tie(b.Score, b.RefreshTime, b.FirebaseID) < std::tie(a.Score, a.RefreshTime, a.FirebaseID);
        });
        int rank = 0;
        for (Member& member : m_inOrder)
            m_members[member.FirebaseID].Rank = member.Rank = ++rank;
    }

private:
    QString m_eventType, m_eventID, m_leaderboardID;
    QMap<QString, Member> m_members;
    QList<Member> m_inOrder;
};

// An answer may have no board yet.
template <class Member> struct PlainJson<std::optional<LeaderboardData<Member>>> {
    static std::optional<LeaderboardData<Member>> Read(const Json& json)
    {
        if (json.object().empty())
            return {};
        LeaderboardData<Member> board;
        board.FromJsonObject(json);
        return board;
    }
};

}
