/*
 * Turns the server's record of a team into a LeagueData and back. Reading goes through wholeOnes,
 * which drops unreadable people, then byUser, which files the rest by id, and ends in SortMembers.
 * That step derives the order, the places, the leader's mark and the totals from Members and
 * LeaderFirebaseID, so it must run again whenever either changes.
 */
#include "game/teams/client/LeagueData.h"
#include "base/Localization.h"
#include "base/SaveUtils.h"

using Quelto::ConvertExtensions::Int, Quelto::ConvertExtensions::Long, Quelto::ConvertExtensions::Text;

static QDateTime readMs(const Json& date) { return Quelto::DateTimeOffsetStringJsonConverter::Read(date); }
static QDateTime readTicks(const Json& date) // ticks: 100 ns each, counted from the year 1
{
    // A missing or zero count gives an invalid date instead of one in the year 1. One second is
    // 10,000,000 ticks.
    const qint64 ticks = Long(date);
    return ticks > 0 ? SaveUtils::FromTicks(ticks) : QDateTime();
}

// The records come as a list, or as an object by user. One that can't be read is left out.
template <class T> static QList<T> wholeOnes(const Json& records)
{
    QList<T> whole;
    const auto add = [&](const Json& record) {
        // Anything but an object is skipped before parsing. A record without an id is dropped too,
        // as byUser needs the id for its key.
        const auto one = record.isObject() ? Quelto::TryFromJson<T>(record) : std::nullopt;
        if (one && !one->FirebaseID.isEmpty())
            whole << *one;
    };
    for (const Json& record : records.array())
        add(record);
    for (const auto& [id, record] : records.object())
        add(record);
    return whole;
}

template <class T> static QMap<QString, T> byUser(const QList<T>& members)
{
    QMap<QString, T> all;
    // If an id comes twice, the first record stays.
    for (const auto& member : members)
        if (!all.contains(member.FirebaseID))
            all[member.FirebaseID] = member;
    return all;
}

bool LeagueData::FromJsonObject(const Json& team)
{
    // Checked before any field is written, so a refused record leaves the team as it was.
    if (!team.find("league_id") || !team["members"].isObject())
        return false;
    LeagueID = Text(team["league_id"]);
    LeagueName = Quelto::PlainNameJsonConverter::Read(team["name"]);
    LeagueFlag = Text(team["flag"]);
    LeagueType = Text(team["type"]);
    LeagueDescription = Quelto::ShortTextJsonConverter<500>::Read(team["desc"]);
    LeagueLanguage = Text(team["lang"]);
    MaxCount = Int(team["count"]);
    LimitCount = Int(team["limit"]);
    CreateDate = readTicks(team["create"]);
    ChangeDate = readTicks(team["change"]);
    BannedDate_Chat = readMs(team["banned_chat"]);
    BannedDate_All = readMs(team["banned_all"]);
    LeaderFirebaseID = Text(team["leader_uid"]);
    WaitJoinDict = byUser(wholeOnes<LeagueMemberCore>(team["join_dict"]));
    const Json& join = team["join"]; // a list, or a text that holds one
    // Once join_dict is there, even empty, the older list is ignored, so the same people aren't
    // kept twice.
    WaitJoinList = team.find("join_dict")
        ? QList<LeagueMemberData>()
        : wholeOnes<LeagueMemberData>(join.isText() ? Json::parse(QByteArrayView(join.toText())) : join);
    InviteJoinPlayerDict = byUser(wholeOnes<InvitePlayerInfo>(team["invite_dict"]));
    MembersCount = Int(team["members_count"]);
    Members = byUser(wholeOnes<LeagueMemberData>(team["members"]));
    // Must come after the members and the leader's id have been read, since it uses both.
    SortMembers();
    return true;
}

Json LeagueData::ToJsonObject() const
{
    const auto text = [](const QDateTime& date) { return date.toString(Qt::ISODateWithMs); };
    Json team = Json::Object { { "league_id", LeagueID }, { "name", LeagueName }, { "flag", LeagueFlag },
        { "type", LeagueType }, { "desc", LeagueDescription }, { "lang", LeagueLanguage }, { "limit", LimitCount },
        { "create", text(CreateDate) }, { "change", text(ChangeDate) }, { "leader", LeaderFirebaseID } };
    // A ban without a valid date is left out altogether.
    for (const auto& [name, end] : { std::pair("banned_chat", BannedDate_Chat), { "banned_all", BannedDate_All } })
        if (end.isValid())
            team.set(name, end.toMSecsSinceEpoch());
    // At most one of the two is written, and the dictionary wins, as it does in reading.
    if (!WaitJoinDict.isEmpty())
        team.set("join_dict", Quelto::ToJson(WaitJoinDict));
    else if (!WaitJoinList.isEmpty())
        team.set("join", Quelto::ToJson(WaitJoinList));
    if (!InviteJoinPlayerDict.isEmpty())
        team.set("invite_dict", Quelto::ToJson(InviteJoinPlayerDict));
    team.set("members_count", MembersCount);
    team.set("members", Quelto::ToJson(Members));
    return team;
}

void LeagueData::SortMembers()
{
    // Compared from left to right: 12 levels with 3 helps comes before 12 with 1, and both before
    // 11 with 40. Ids differ between members, so the order is the same every time.
    const auto rank = [](const LeagueMemberData& member) {
        return std::tuple(member.Score, member.HelpsCount, member.RefreshDate, member.FirebaseID);
    };
    Members_InOrder = Members.values();
    std::ranges::sort(Members_InOrder, std::greater(), rank);
    // Reset first, or sorting again would add to the old totals.
    TotalScore = TotalHelps = 0;
    for (int place = 0; auto& member : Members_InOrder) {
        // Place and leader's mark are set on these copies only; the entries in Members don't get
        // them.
        member.OrderIndex = ++place;
        member.IsLeader = member.FirebaseID == LeaderFirebaseID;
        TotalScore += member.Score;
        TotalHelps += member.HelpsCount;
    }
}

QString LeagueData::Description() const
{
    return IsOfTown() ? Localization::Translate(LeagueDescription) : LeagueDescription;
}

LeagueData Quelto::PlainJson<LeagueData>::Read(const Json& json)
{
    LeagueData team;
    // Read has no way to return false, so a refused record becomes an exception.
    if (!team.FromJsonObject(json))
        throw Error("this is no team");
    return team;
}
