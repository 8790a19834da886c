#include "native/TownTeams.h"
#include "engine/data/Catalogue.h"
#include "native/Cloud.h"
#include "native/Records.h"
#include "native/TeamStore.h"
#include <QCryptographicHash>
#include <QtEndian>
#include <map>
#include <ranges>

static constexpr qint64 minute = 60'000, hour = 60 * minute, day = 24 * hour;
// Townsfolk join a team that a player has founded: the last of them after this time.
static constexpr qint64 newcomersCome = 4 * hour;

static double steadyChance(const QString& of) // 0 to below 1, the same on every phone
{
    const QByteArray hash = QCryptographicHash::hash(of.toUtf8(), QCryptographicHash::Md5);
    return qFromBigEndian<quint32>(hash.constData()) / 4294967296.;
}

// When `what` happens in this round: once in each `length`, at a time that chance decides.
static qint64 timeIn(qint64 round, qint64 length, const QString& what)
{
    return qint64((double(round) + steadyChance(what + QString::number(round))) * double(length));
}
static qint64 firstAfter(qint64 time, qint64 length, const QString& what)
{
    qint64 round = time / length;
    while (timeIn(round, length, what) <= time)
        ++round;
    return timeIn(round, length, what);
}
static qint64 lastUntil(qint64 time, qint64 length, const QString& what)
{
    qint64 round = time / length;
    while (timeIn(round, length, what) > time)
        --round;
    return timeIn(round, length, what);
}

static const Json& plan() // the town's own teams and the people in them
{
    static const Json all = Json::parse(catalogue().read("settings/TownTeams.json"), nullptr, true);
    return all;
}

static QString idOf(const std::string& name) // "townZsofi" for "Zsófi"
{
    QString id = QString::fromStdString(name).normalized(QString::NormalizationForm_D);
    id.removeIf([](QChar letter) { return letter.unicode() > 127 || !letter.isLetterOrNumber(); });
    return "town" + id;
}

static Json personOf(const std::string& name, const Json& portrait, int64_t lowestLevel)
{
    const auto between = [&](const char* what, int64_t least, int64_t most) { // low values are more common
        return least + int64_t(double(most - least) * std::pow(steadyChance(idOf(name) + what), 2));
    };
    return Json::Object { { "uid", idOf(name) }, { "name", name },
        { "avatar", "Avatar" + std::to_string(portrait.toInt()) }, { "score", between("score", lowestLevel, 40) },
        { "helps", between("helps", 2, 90) } };
}

namespace {
struct Town {
    CloudStore& cloud;
    const double pace; // how many times faster than real people townsfolk act
    const qint64 now = clocks().server.now();
    TeamStore teams { cloud, now };
    Json state = cloud.GetWhole("town", "state");
    const qint64 seen = LastLook();
    qint64 next = now + 5 * minute; // at the latest: by then, other townsfolk are online
    std::multimap<qint64, std::function<void()>> due {};

    qint64 LastLook() const
    {
        const qint64 last = state["seen"].toInt();
        return last > now + hour ? now : last; // far ahead of now: a clock was wrong at the last look
    }
    qint64 Span(double ms) const { return std::max<qint64>(qint64(ms / pace), 1); }

    void At(qint64 time, std::function<void()> act) // acts now if it is due; if not, the next look is at that time
    {
        if (time <= now)
            due.emplace(time, std::move(act));
        else
            next = std::min(next, time);
    }
    void Each(qint64 span, const QString& what, const std::function<void(qint64 at)>& act)
    {
        qint64 at = std::max(seen, now - Span(3 * hour)); // older talk is left out: nobody would miss it
        do {
            at = firstAfter(at, Span(span), what);
            At(at, [=] { act(at); });
        } while (at <= now);
    }

    void Live(bool isAboutToChange)
    {
        for (const Json& team : plan()["teams"].array())
            if (const QString id = idOf(team["name"].toText()); teams.Team(id).isNull())
                Build(id, team);
        for (const QString& id : cloud.Keys("teams"))
            Plan(id);
        while (!due.empty()) // an act may plan another one
            due.extract(due.begin()).mapped()();
        state.set("seen", std::max(seen, now)); // a phone's clock may be behind another's
        state.set("next", isAboutToChange ? now : next);
        cloud.Set("town", "state", state);
    }

    void Build(const QString& id, const Json& team) // as if the team were a month old
    {
        std::vector<Json> people;
        for (const auto& [name, portrait] : team["people"].object())
            people.push_back(personOf(name, portrait, team["limit"].toInt()));
        teams.PutPlayer(people.at(0));
        TeamStore(cloud, now - 30 * day)
            .Found(Json::Object { { "league_id", id }, { "name", team["name"] }, { "flag", team["flag"] },
                       { "lang", "" }, { "type", team["type"] }, { "desc", "Town/About/" + team["name"].toText() },
                       { "count", TeamStore::room }, { "limit", team["limit"] } },
                people[0]["uid"].toQString());
        const Json founded = teams.Team(id);
        Json members = founded["members"];
        for (size_t i = 1; i < people.size(); ++i)
            members.set(people[i]["uid"].toText(), {});
        teams.PutTeam(With(founded, "members", members));
        for (size_t i = 1; i < people.size(); ++i)
            teams.PutPlayer(With(people[i], "league_id", id));
    }

    void Plan(const QString& id)
    {
        const Json team = teams.Team(id);
        const QStringList people = PeopleOf(team);
        if (people.isEmpty() && TeamStore::FoundedAt(team) + Span(newcomersCome) < seen)
            return; // a team of players alone, which no townsfolk join any more
        const Json messages = teams.Messages(id);
        for (const QString& one : people) { // each comes online every so many minutes
            const qint64 often = 12 * minute + qint64(steadyChance(one) * 80 * minute);
            IsHere(one, lastUntil(now, often, one));
        }
        Each(2 * hour, id + " talk", [=, this](qint64 at) {
            const qint64 line = at / Span(2 * hour) * 13 + qint64(steadyChance(id) * 40); // 13: another line each time
            Say(id, Somebody(id, "talk", at), at, "Town/Talk/" + std::to_string(line % 40 + 1));
        });
        Each(8 * hour, id + " ask", [=, this](qint64 at) {
            const auto asked
                = Post(id, Somebody(id, "ask", at), at, Json::Object { { "type", "helps" }, { "need_helps", 5 } });
            PlanAnswer(id, teams.Messages(id)[asked]);
        });
        // Backwards, so that the latest request for a card comes first.
        for (const auto& [_, message] : std::views::reverse(messages.object()))
            if (team["members"].find(message["uid"].toText()))
                PlanAnswer(id, message);
        if (!TeamStore::IsOfTown(id))
            PlanNewcomers(team);
        else if (!team["join"].array().empty())
            At(NextLook(id), [=, this] { AnswerDoor(id); });
    }

    // When somebody next answers those who want to join, and thanks those who have helped.
    qint64 NextLook(const QString& team) const { return firstAfter(seen, Span(minute), team + " look"); }

    void AnswerDoor(const QString& id)
    {
        const Json team = teams.Team(id);
        TeamStore then(cloud, NextLook(id));
        IsHere(team["leader_uid"].toQString(), then.now);
        for (const Json& one : team["join"].array())
            if (const QString user = one["uid"].toQString(); then.AnswerKnock(id, user, true))
                then.AnswerKnock(id, user, false); // the team is full by now
    }

    void PlanAnswer(const QString& team, const Json& message)
    {
        const auto &type = message["type"].toText(), &key = message["_id"].toText();
        const Json& helpers = message["current_helps"];
        const QString sender = message["uid"].toQString(), what = team + QString::fromStdString(key);
        const bool isOurs = TeamStore::IsOfTown(sender);
        int ours = 0;
        for (const auto& [user, _] : helpers.object())
            if (TeamStore::IsOfTown(QString::fromStdString(user)))
                ++ours;
            else if (isOurs && !message["claimed_helps"].find(user)) {
                At(NextLook(team), [=, this] { Thank(team, key); });
                break;
            }
        if (int64_t(helpers.object().size()) >= message["need_helps"].toInt())
            return;
        const qint64 asked = QString::fromStdString(key).toLongLong();
        if (type == "collectcard")
            PlanCard(team, key, sender, asked + Span(hour / 2 * steadyChance(what)));
        if (type != "helps" || asked + Span(hour) < seen) // all help was given before the last look
            return;
        // Fewer than the five that a member asks for, since players help, too.
        const int most = int(isOurs ? 1 + 2 * steadyChance(what) : 2 + 3 * steadyChance(what));
        for (int i = ours; i < most; ++i) {
            const qint64 at = asked + Span(hour / 2 * (i + steadyChance(what + QString::number(i))) / most);
            At(at, [=, this] { Help(team, key, at); });
        }
    }

    qint64 NextCardFor(const QString& player) const // townsfolk give each player two cards a week
    {
        const qint64 last = state["cards"][player.toStdString()].toInt();
        return last > now ? 0 : last + Span(3.5 * day); // ahead of now: a clock was wrong at the last card
    }
    void PlanCard(const QString& team, const std::string& message, const QString& player, qint64 earliest)
    {
        const qint64 at = std::max(earliest, NextCardFor(player));
        At(at, [=, this] {
            if (NextCardFor(player) > at) // the player has got another card meanwhile
                PlanCard(team, message, player, at);
            else if (Help(team, message, at))
                state.set("cards", With(state["cards"], player.toStdString(), at));
        });
    }

    bool Help(const QString& team, const std::string& id, qint64 at)
    {
        const Json message = teams.Messages(team)[id];
        const QString who = Somebody(
            team, QString::fromStdString(id), at, With(message["current_helps"], message["uid"].toText(), true));
        IsHere(who, at);
        return !who.isEmpty() && !TeamStore(cloud, at).Help(team, id, who);
    }

    void Thank(const QString& team, const std::string& id)
    {
        const Json message = teams.Messages(team)[id];
        if (message.isNull()) // newer messages have pushed it out of the chat
            return;
        const qint64 at = NextLook(team);
        teams.PutMessage(team, With(message, "claimed_helps", message["current_helps"]));
        const int line = int(steadyChance(QString::number(at)) * 8) + 1;
        Say(team, message["uid"].toQString(), at, "Town/Thanks/" + std::to_string(line));
    }

    static QStringList PeopleOf(const Json& team)
    {
        QStringList people;
        for (const auto& [user, _] : team["members"].object())
            if (TeamStore::IsOfTown(QString::fromStdString(user)))
                people << QString::fromStdString(user);
        return people;
    }

    // One of the townsfolk who were in the team by `at`, another one each time; empty: nobody.
    QString Somebody(const QString& team, const QString& what, qint64 at, const Json& butNot = {})
    {
        QString found;
        double first = 1;
        for (const QString& one : PeopleOf(teams.Team(team)))
            if (const double place = steadyChance(what + QString::number(at) + one); place < first
                && !butNot.find(one.toStdString()) && TeamStore::TimeIn(teams.Player(one)["change"]) <= at) {
                found = one;
                first = place;
            }
        return found;
    }

    void IsHere(const QString& person, qint64 at)
    {
        if (person.isEmpty())
            return;
        const qint64 last = TeamStore::TimeIn(teams.Player(person)["refresh"]);
        if (last < at || last > now) // ahead of now: a clock was wrong then
            TeamStore(cloud, at).Hear(person);
    }

    std::string Post(const QString& team, const QString& person, qint64 at, const Json& message)
    {
        IsHere(person, at);
        const Json known = teams.Messages(team);
        const auto isIt = [&](auto& one) { // a phone whose clock is ahead may have posted it already
            return one.second["uid"].toQString() == person && TeamStore::TimeIn(one.second["timestamp"]) == at;
        };
        const bool isSaid = std::ranges::any_of(known.object(), isIt);
        return person.isEmpty() || isSaid ? "" : TeamStore(cloud, at).Post(team, person, message);
    }
    void Say(const QString& team, const QString& person, qint64 at, const std::string& text)
    {
        Post(team, person, at, Json::Object { { "type", "text" }, { "content", text } });
    }

    // Five townsfolk join a team that a player has founded, most of them soon. If it is private, they ask to join.
    void PlanNewcomers(const Json& team)
    {
        const QString id = team["league_id"].toQString();
        for (int i = 0; i < 5; ++i) {
            const QString what = id + " newcomer " + QString::number(i);
            const qint64 at = TeamStore::FoundedAt(team)
                + Span(newcomersCome * std::pow((i + (1 + steadyChance(what)) / 2) / 5, 2));
            if (at > seen)
                At(at, [=, this] {
                    if (NewcomersOf(teams.Team(id)) <= i) // a phone whose clock is ahead may have sent this newcomer
                        SendNewcomer(id, what, at);
                });
        }
    }
    static int NewcomersOf(const Json& team) // townsfolk in the team, or waiting to join it
    {
        const auto isOne = [](const Json& one) { return TeamStore::IsOfTown(one["uid"].toQString()); };
        return int(PeopleOf(team).size() + std::ranges::count_if(team["join"].array(), isOne));
    }
    void SendNewcomer(const QString& id, const QString& what, qint64 at)
    {
        const Json team = teams.Team(id);
        Json newcomer;
        double first = 1;
        for (const auto& [name, portrait] : plan()["newcomers"].object()) {
            const Json known = teams.Player(idOf(name)), one = known.isNull() ? personOf(name, portrait, 7) : known;
            // After a day without an answer, a newcomer may go elsewhere.
            const bool waits = one["join_result"].toText() == "wait" && TeamStore::TimeIn(one["refresh"]) > at - day;
            const bool isFree = one["league_id"].toText().empty() && !waits;
            if (const double place = steadyChance(what + idOf(name));
                place < first && isFree && one["score"].toInt() >= team["limit"].toInt()) {
                newcomer = one;
                first = place;
            }
        }
        if (newcomer.isNull()) // all townsfolk have a team, or too low a level
            return;
        const QString who = newcomer["uid"].toQString();
        teams.PutPlayer(With(newcomer, "refresh", QString::number(at)));
        team["type"].toText() == "private" ? TeamStore(cloud, at).Knock(id, who) : TeamStore(cloud, at).Join(id, who);
    }
};
}

static double paceOf(const LocalNative& phone) // 0: the town has no teams
{
    const auto& setting = phone.settings["town"].toText();
    return setting == "none" ? 0 : setting == "quick" ? 60 : 1;
}

void CatchUpWithTown(LocalNative& phone)
{
    if (const double pace = paceOf(phone))
        Town { phone.cloud, pace }.Live(true);
}

static void lookAfterTown(LocalNative& phone)
{
    const double pace = paceOf(phone);
    if (!pace || phone.CallStatic("getFirebaseUserId", {}).toString().isEmpty() || !GetsThere(phone, { "listen" }))
        return;
    guard("the town's teams", [&] {
        const Json state = phone.cloud.GetWhole("town", "state"); // null: nobody has asked for teams yet
        const qint64 left = state["next"].toInt() - clocks().server.now();
        if (!state.isNull() && (left <= 0 || left > hour)) // over an hour: a clock was wrong at the last look
            phone.cloud.Together([&] { Town { phone.cloud, pace }.Live(false); });
    });
}

static const struct TownSettings {
    TownSettings()
    {
        LocalNative::AddFamily(
            {
                { "town", "alive", "The town's own teams: alive, quick (an hour of theirs is a minute), or none." },
            },
            [](LocalNative& phone) { FollowCloud(phone, [&phone] { lookAfterTown(phone); }); });
    }
} townSettings;
