// Rank lists of a web service. No feature uses them yet.
// Each call names the service by its address. One sends the player's score, one gets a part of a list with the player's
// own place.
#pragma once
#include "sdk/cloud/social/SocialClient.h"
#include "sdk/core/data/PlainName.h"

namespace Quelto {

struct FuncParams_SetScore { // without a player or a list nothing is sent
    QString uid, rank_id;
    qint64 score = 0;
    std::optional<QString> username, avatar;
    int level = 0;

    bool IsComplete() const { return !uid.isEmpty() && !rank_id.isEmpty(); }
    void Members(auto& member)
    {
        member("uid", uid);
        member("rank_id", rank_id);
        member("score", score, LongStringJsonConverter());
        member("name", username);
        member("avatar", avatar);
        member("level", level);
    }
};

struct FuncParams_GetRank {
    QString uid, rank_id;
    int start = 0, length = 0;

    bool IsComplete() const { return !uid.isEmpty() && !rank_id.isEmpty(); }
    void Members(auto& member)
    {
        member("uid", uid);
        member("rank_id", rank_id);
        member("start", start);
        member("length", length);
    }
};

struct RankMemberData {
    QString UID, PlayerName;
    std::optional<QString> PlayerAvatar;
    std::optional<int> PlayerLevel;
    qint64 Score = 0;
    int Rank = 0;

    void Members(auto& member)
    {
        member("uid", UID);
        member("name", PlayerName, PlainNameJsonConverter());
        member("avatar", PlayerAvatar);
        member("level", PlayerLevel);
        member("score", Score, LongStringJsonConverter());
        member("rank", Rank);
    }
};

template <std::derived_from<RankMemberData> Member = RankMemberData> struct RankData {
    QString RankID;
    QList<Member> Members;
    std::optional<Member> MyData; // none: the player has no place in the list

    virtual ~RankData() = default;
    virtual void SortMembers() // members keep the ranks that the server gave them
    {
        std::sort(Members.begin(), Members.end(), [](const Member& a, const Member& b) {
            return std::tie(a.Rank, b.Score, b.PlayerLevel, b.UID) < std::tie(b.Rank, a.Score, a.PlayerLevel, a.UID);
        });
    }
    bool Read(const Json& answer) // false where it has no list, or a damaged one
    {
        const Json &my = answer["my"], *list = answer.find("data");
        const auto members = list && SocialClient::IsOk(answer) ? TryFromJson<QList<Member>>(*list) : std::nullopt;
        if (!members)
            return false;
        RankID = ConvertExtensions::Text(answer["rank"]);
        MyData = my.isObject() ? TryFromJson<Member>(my) : std::nullopt;
        Members = *members;
        SortMembers();
        return true;
    }
};

class RankSystem {
public:
    using Told = SocialClient::Told;

    static RankSystem& Instance();

    void SetScoreAsync(const QString& url, const std::derived_from<FuncParams_SetScore> auto& setParams,
        std::function<void(bool)> completedCallBack = {}, Told errorCallBack = {})
    {
        if (setParams.IsComplete())
            SetScore(url, ToJson(setParams), std::move(completedCallBack), std::move(errorCallBack));
    }

    // What the callback takes is what is read: RankData, or a record of yours that derives from it.
    template <std::derived_from<FuncParams_GetRank> Params, class F = std::function<void(const RankData<>&)>>
    void GetRankAsync(const QString& url, const Params& coreParams, F completedCallBack = {}, Told errorCallBack = {})
    {
        if (coreParams.IsComplete())
            GetRank(url, ToJson(coreParams), std::function(std::move(completedCallBack)), std::move(errorCallBack));
    }
    // Takes the parameters as JSON, and gives the answer as it comes.
    void GetRankAsync(const QString& url, const QString& paramsJson, Told completedCallBack, Told errorCallBack = {});

    // Posts a form with these members. Without an address nothing is sent, and nobody is called.
    void Post(const QString& postUrl, const Json& keyValuePairs, Told completedCallBack, Told errorCallBack = {});

private:
    void SetScore(const QString& url, const Json& params, std::function<void(bool)> completed, Told error);
    template <class R, class Ranks>
    void GetRank(const QString& url, const Json& params, std::function<R(Ranks)> completed, Told error)
    {
        const auto read = [=](const QString& text) {
            std::remove_cvref_t<Ranks> ranks;
            const bool isRead = ranks.Read(Json::parse(text.toUtf8()));
            if (isRead && completed)
                completed(ranks);
            else if (!isRead && error)
                error("parse_json_error");
        };
        Post(url, params, read, error);
    }
};

}
