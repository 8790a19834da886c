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
static constexpr qint64 newcomersCome = 4 * hour; // to a team that a player has founded: the last one by then

static double steadyChance(const QString& of) // 0 to below 1, the same on every phone
{
    const QByteArray hash = QCryptographicHash::hash(of.toUtf8(), QCryptographicHash::Md5);
    return qFromBigEndian<quint32>(hash.constData()) / 4294967296.;
}

// Something happens once in each `length`, at a time of its own.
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

static const Json& plan() // who they are
{
    static const Json all = Json::parse(catalogue().read("settings/TownTeams.json"), nullptr, true);
    return all;
}

static QString idOf(const std::string& name) // "Zsófi" without her accent
{
    QString id = QString::fromStdString(name).normalized(QString::NormalizationForm_D);
    id.removeIf([](QChar letter) { return letter.unicode() > 127 || !letter.isLetterOrNumber(); });
    return "town" + id;
}

static Json personOf(const std::string& name, const Json& portrait, int64_t lowestLevel)
{
    const auto between = [&](const char* what, int64_t least, int64_t most) { // more often little than much
        return least + int64_t(double(most - least) * std::pow(steadyChance(idOf(name) + what), 2));
    };
    return Json::Object { { "uid", idOf(name) }, { "name", name },
        { "avatar", "Avatar" + std::to_string(portrait.toInt()) }, { "score", between("score", lowestLevel, 40) },
        { "helps", between("helps", 2, 90) } };
}

namespace {
struct Town {
    CloudStore& cloud;
    const double pace; // how many times as quick as people are
    const qint64 now = clocks().server.now();
    TeamStore teams { cloud, now };
    Json state = cloud.GetWhole("town", "state");
    const qint64 seen = LastLook();
    qint64 next = now + 5 * minute; // others are at the windows by then
    std::multimap<qint64, std::function<void()>> due {};

    qint64 LastLook() const
    {
        const qint64 last = state["seen"].toInt();
        return last > now + hour ? now : last; // the clock was wrong then
    }
    qint64 Span(double ms) const { return std::max<qint64>(qint64(ms / pace), 1); }

    void At(qint64 time, std::function<void()> act) // if it isn't due yet, somebody is to look again then
    {
        if (time <= now)
            due.emplace(time, std::move(act));
        else
            next = std::min(next, time);
    }
    void Each(qint64 span, const QString& what, const std::function<void(qint64 at)>& act)
    {
        qint64 at = std::max(seen, now - Span(3 * hour)); // nobody misses what was said before that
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
        while (!due.empty()) // one may bring another
            due.extract(due.begin()).mapped()();
        state.set("seen", std::max(seen, now)); // a phone's clock may be behind another's
        state.set("next", isAboutToChange ? now : next);
        cloud.Set("town", "state", state);
    }

    void Build(const QString& id, const Json& team) // as if it had been there for a month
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
            return; // players alone, and so it stays
        const Json messages = teams.Messages(id);
        for (const QString& one : people) { // each plays every so many minutes
            const qint64 often = 12 * minute + qint64(steadyChance(one) * 80 * minute);
            IsHere(one, lastUntil(now, often, one));
        }
        Each(2 * hour, id + " talk", [=, this](qint64 at) {
            const qint64 line = at / Span(2 * hour) * 13 + qint64(steadyChance(id) * 40); // none comes again so soon
            Say(id, Somebody(id, "talk", at), at, "Town/Talk/" + std::to_string(line % 40 + 1));
        });
        Each(8 * hour, id + " ask", [=, this](qint64 at) {
            const auto asked
                = Post(id, Somebody(id, "ask", at), at, Json::Object { { "type", "helps" }, { "need_helps", 5 } });
            PlanAnswer(id, teams.Messages(id)[asked]);
        });
        for (const auto& [_, message] : std::views::reverse(messages.object())) // of cards, the latest is wanted most
            if (team["members"].find(message["uid"].toText()))
                PlanAnswer(id, message);
        if (!TeamStore::IsOfTown(id))
            PlanNewcomers(team);
        else if (!team["join"].array().empty())
            At(NextLook(id), [=, this] { AnswerDoor(id); });
    }

    qint64 NextLook(const QString& team) const // by somebody who lets in who knocks, and thanks who has helped
    {
        return firstAfter(seen, Span(minute), team + " look");
    }

    void AnswerDoor(const QString& id)
    {
        const Json team = teams.Team(id);
        TeamStore then(cloud, NextLook(id));
        IsHere(team["leader_uid"].toQString(), then.now);
        for (const Json& one : team["join"].array())
            if (const QString user = one["uid"].toQString(); then.AnswerKnock(id, user, true))
                then.AnswerKnock(id, user, false); // there is no room any more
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
        if (type != "helps" || asked + Span(hour) < seen) // whoever would help has done so by then
            return;
        const int most = int(isOurs ? 1 + 2 * steadyChance(what) : 2 + 3 * steadyChance(what)); // players help, too
        for (int i = ours; i < most; ++i) {
            const qint64 at = asked + Span(hour / 2 * (i + steadyChance(what + QString::number(i))) / most);
            At(at, [=, this] { Help(team, key, at); });
        }
    }

    qint64 NextCardFor(const QString& player) const // two a week
    {
        const qint64 last = state["cards"][player.toStdString()].toInt();
        return last > now ? 0 : last + Span(3.5 * day); // the clock was wrong then
    }
    void PlanCard(const QString& team, const std::string& message, const QString& player, qint64 earliest)
    {
        const qint64 at = std::max(earliest, NextCardFor(player));
        At(at, [=, this] {
            if (NextCardFor(player) > at) // he has got another one meanwhile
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
        if (message.isNull()) // newer ones have pushed it out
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

    // Another one each time, of those who were there by then; empty: nobody.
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
        if (last < at || last > now) // the clock was wrong then
            TeamStore(cloud, at).Hear(person);
    }

    std::string Post(const QString& team, const QString& person, qint64 at, const Json& message)
    {
        IsHere(person, at);
        const Json known = teams.Messages(team);
        const auto isIt = [&](auto& one) { // by a phone whose clock is ahead
            return one.second["uid"].toQString() == person && TeamStore::TimeIn(one.second["timestamp"]) == at;
        };
        const bool isSaid = std::ranges::any_of(known.object(), isIt);
        return person.isEmpty() || isSaid ? "" : TeamStore(cloud, at).Post(team, person, message);
    }
    void Say(const QString& team, const QString& person, qint64 at, const std::string& text)
    {
        Post(team, person, at, Json::Object { { "type", "text" }, { "content", text } });
    }

    // Five join a team that a player has founded, most of them soon. If it is private, they knock.
    void PlanNewcomers(const Json& team)
    {
        const QString id = team["league_id"].toQString();
        for (int i = 0; i < 5; ++i) {
            const QString what = id + " newcomer " + QString::number(i);
            const qint64 at = TeamStore::FoundedAt(team)
                + Span(newcomersCome * std::pow((i + (1 + steadyChance(what)) / 2) / 5, 2));
            if (at > seen)
                At(at, [=, this] {
                    if (NewcomersOf(teams.Team(id)) <= i) // or he has come, by a phone whose clock is ahead
                        SendNewcomer(id, what, at);
                });
        }
    }
    static int NewcomersOf(const Json& team) // also those who wait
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
            const bool waits = one["join_result"].toText() == "wait" && TeamStore::TimeIn(one["refresh"]) > at - day;
            const bool isFree = one["league_id"].toText().empty() && !waits; // nobody waits for ever
            if (const double place = steadyChance(what + idOf(name));
                place < first && isFree && one["score"].toInt() >= team["limit"].toInt()) {
                newcomer = one;
                first = place;
            }
        }
        if (newcomer.isNull()) // all have a team
            return;
        const QString who = newcomer["uid"].toQString();
        teams.PutPlayer(With(newcomer, "refresh", QString::number(at)));
        team["type"].toText() == "private" ? TeamStore(cloud, at).Knock(id, who) : TeamStore(cloud, at).Join(id, who);
    }
};
}

static double paceOf(const LocalNative& phone) // 0: they aren't there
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
        if (!state.isNull() && (left <= 0 || left > hour)) // the clock was wrong then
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
