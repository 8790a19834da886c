// Two members of a team play at random, each in a program of its own. Their clouds answer late, twice, never or after a
// restart, and their phones are killed in the middle of whatever they do. The cloud's records tell who helped and who
// took something: at the end both purses and albums must agree with them, no team may have begun without a tap, and no
// help may be lost with a team that ended. VANTOREL_SEED plays one game alone, and tells about it; VANTOREL_HOURS says
// how long.
#include "native/TeamStore.h"
#include "tests/support/Game.h"
#include <QCoreApplication>
#include <QProcess>
#include <QTemporaryDir>
#include <random>
#include <sqlite3.h>

class MemberProgram {
public:
    MemberProgram()
    {
        m_program.setProcessChannelMode(QProcess::ForwardedErrorChannel);
        m_program.start(QCoreApplication::applicationFilePath(),
            { "--gtest_filter=TeamMember.DISABLED_Plays", "--gtest_also_run_disabled_tests", "--gtest_brief=1" });
    }
    ~MemberProgram()
    {
        m_program.closeWriteChannel();
        EXPECT_TRUE(m_program.waitForFinished(patience));
        EXPECT_EQ(m_program.exitCode(), 0);
    }
    Json tell(Json::Array what)
    {
        m_program.write(QByteArray::fromStdString(Json(std::move(what)).write()) + '\n');
        for (;;) {
            while (!m_program.canReadLine())
                if (!m_program.waitForReadyRead(patience)) {
                    ADD_FAILURE() << "the member's program has ended";
                    return {};
                }
            if (const QByteArray line = m_program.readLine(); line.startsWith("> "))
                return Json::parse(line.mid(2));
            else
                std::fputs(line.constData(), stderr);
        }
    }

private:
    static constexpr int patience = 120'000;
    QProcess m_program;
};

struct TwoMembers : testing::TestWithParam<int> {
    QTemporaryDir folders[2], cloudFolder;
    CloudStore cloud { cloudFolder.path() };
    const bool isWatched = qEnvironmentVariableIsSet("VANTOREL_SEED");
    std::mt19937 random { unsigned(GetParam()) };
    Json starts[2];                          // what both members began with
    std::map<QString, Json> messages, teams; // messages by nameOf; teams as they were founded
    QStringList pastChats;                   // past chats that were read already

    void SetUp() override // teams that end, and their chats, are kept as "past teams" and "past chats"
    {
        cloud.Keys("teams");
        sqlite3* file = nullptr;
        sqlite3_open(cloudFolder.filePath("cloud.sqlite").toUtf8().constData(), &file);
        EXPECT_EQ(sqlite3_exec(file,
                      "create trigger past before delete on records when old.kind in ('teams', 'chats') begin "
                      "insert into records values ('past ' || old.kind, old.key, old.value); end",
                      nullptr, nullptr, nullptr),
            SQLITE_OK);
        sqlite3_close(file);
    }

    int below(int end) { return int(random() % unsigned(end)); }

    void look() // reads all teams and chats, before any of them may vanish
    {
        for (const char* kind : { "teams", "past teams" })
            for (const auto& team : cloud.Keys(kind))
                if (!teams.contains(team))
                    teams[team] = cloud.Get(kind, team);
        for (const QStringList ended = cloud.Keys("past chats"); const auto& chat : ended)
            if (!pastChats.contains(chat)) {
                read(chat, cloud.Get("past chats", chat));
                pastChats << chat;
            }
        for (const Json& member : starts) {
            const QString chat = "chats/" + cloud.Get("players", member["user"].toQString())["league_id"].toQString();
            read(chat, cloud.Get("chats", chat));
        }
    }
    void read(const QString& chat, const Json& all)
    {
        for (const auto& [_, message] : all.object())
            if (Json& known = messages[nameOf(chat, message)]; !(known == message)) {
                EXPECT_NE(message["name"].toText(), "Forged");
                EXPECT_FALSE(message["current_helps"].find("forged"));
                known = message;
                if (isWatched)
                    std::printf("    %s %s\n", qPrintable(chat), message.write().c_str());
            }
    }
    static QString nameOf(const QString& chat, const Json& message) // a request may go on in the next team's chat
    {
        return message.find("need_helps")
            ? (message["uid"].toText() + message["type"].toText() + message["timestamp"].toText()).c_str()
            : chat + '/' + message["_id"].toQString();
    }

    void expectHelpIsThere() // help that nobody has fetched must still be in the cloud
    {
        QStringList there;
        for (const auto& chat : cloud.Keys("chats"))
            for (const Json all = cloud.Get("chats", chat); const auto& [_, message] : all.object())
                there << nameOf(chat, message);
        for (const auto& user : cloud.Keys("unfetched"))
            for (const Json all = cloud.Get("unfetched", user); const Json& message : all.array())
                there << nameOf({}, message);
        for (const auto& [name, message] : messages) {
            const auto given = message["current_helps"].object().size();
            const bool isFetched = given == message["claimed_helps"].object().size();
            EXPECT_TRUE(isFetched || there.contains(name) || TeamStore::IsOfTown(message["uid"].toQString()))
                << "lost: " << message.write();
        }
    }

    // Whether the player has tapped just before the team began: a tap waits for half a minute.
    static bool wasTapped(const Json& team, const Json& taps)
    {
        const qint64 founded = TeamStore::FoundedAt(team);
        return std::ranges::any_of(
            taps.array(), [&](const Json& tap) { return founded >= tap.toInt() && founded < tap.toInt() + 31'000; });
    }

    Json books(const Json& start) // what the member must have now
    {
        const auto& user = start["user"].toText();
        Json all = start;
        const auto add = [&](const char* what, int64_t count) { all.set(what, all[what].toInt() + count); };
        const auto addCard = [&](const Json& card, int64_t count) {
            Json cards = all["cards"];
            if (const Json* copies = cards.find(card.toText())) // a forged card is in no album
                cards.set(card.toText(), copies->toInt() + count);
            all.set("cards", cards);
        };
        for (const auto& [_, team] : teams)
            add("gems", team["leader_uid"].toText() == user ? -50 : 0);
        for (const auto& [_, message] : messages) {
            const auto& type = message["type"].toText();
            const bool isOwn = message["uid"].toText() == user;
            const bool hasHelped = message["current_helps"].find(user), hasTaken = message["claimed"].find(user);
            const auto fetched = int64_t(message["claimed_helps"].object().size());
            if (type == "helps") {
                add("coins", hasHelped ? 5 : 0);
                add("givers", isOwn ? fetched : 0);
            } else if (type == "collectcard")
                addCard(message["need_item"], isOwn ? fetched : -int64_t(hasHelped));
            else if (type == "share")
                addCard(message["share_item"], int64_t(hasTaken) - int64_t(isOwn));
            else if (type == "bpsend")
                add("energy", hasTaken ? 20 : 0);
        }
        return all;
    }
};

TEST_P(TwoMembers, GetWhatWasGivenOnce)
{
    static const std::vector<std::pair<const char*, int>> deeds { { "join", 12 }, { "cancel", 1 }, { "leave", 2 },
        { "answer", 8 }, { "remove", 1 }, { "hand over", 2 }, { "edit", 2 }, { "talk", 3 }, { "ask for energy", 6 },
        { "ask for a card", 6 }, { "give a card", 6 }, { "give all", 1 }, { "help", 12 }, { "fetch", 12 },
        { "take", 12 }, { "forge", 3 } };
    static const Json ways[] { "succeed", "succeed", "succeed", "fail", "silent", "unheard", "twice", "later", 1, 40 };
    static const char* calls[] { "listen", "sendChat", "signIn", "league-init", "league-join", "league-leave",
        "league-create", "league-helps_add", "league-helps_claim", "league-share_claim" };
    const double hours = std::max(1, qEnvironmentVariableIntValue("VANTOREL_HOURS"));

    int often = 0;
    for (const auto& [_, times] : deeds)
        often += times;

    MemberProgram members[2];
    double time = 0;
    const auto tell = [&](int who, Json::Array what) {
        if (isWatched && what[0].toText() != "pass")
            std::printf("%7.1f %d %s\n", time, who, Json(what).write().c_str());
        const Json answer = members[who].tell(std::move(what));
        look();
        return answer;
    };
    const auto pass = [&](double seconds) {
        for (int who : { 0, 1 })
            tell(who, { "pass", seconds });
        time += seconds;
    };
    for (int who : { 0, 1 })
        tell(who, { "begin", folders[who].path(), cloudFolder.path(), 2 * GetParam() + who });
    pass(5);
    for (int who : { 0, 1 })
        starts[who] = tell(who, { "state" });

    while (time < hours * 3600 && !HasFailure()) {
        const int who = below(2);
        if (!below(4)) {
            const Json way = ways[below(std::size(ways))];
            const auto* call = calls[below(std::size(calls))];
            tell(who, { "cloud", below(2) ? way : "succeed", Json::Object { { call, way } } });
        }
        if (!below(30))
            tell(who, { "restart", below(3) ? "landed" : "safe" });
        if (!below(12))
            tell(who, { "die", below(40) });
        int chosen = below(often);
        const auto deed = std::ranges::find_if(deeds, [&](auto& one) { return (chosen -= one.second) < 0; });
        tell(who, { deed->first, below(1000) });
        pass(below(3) ? below(40) / 20. : below(20));
        if (!below(60)) { // after an hour members may ask again
            pass(3600);
            time -= 3600;
        }
    }

    for (int who : { 0, 1 })
        tell(who, { "cloud", "succeed", Json::Object() });
    pass(700); // until nothing that is still on its way can come any more
    for (const char* when : { "after a start", "after another one" }) {
        for (int who : { 0, 1 })
            tell(who, { "restart", "landed" });
        pass(90);
        pass(10); // the town may have helped the first one while the second one's time passed
        for (int who : { 0, 1 }) {
            const Json now = tell(who, { "state" }), expected = books(starts[who]);
            for (const char* what : { "user", "coins", "gems", "energy", "givers", "cards" })
                EXPECT_EQ(now[what].write(), expected[what].write()) << when << ", " << who << ": " << what;
            EXPECT_EQ(now["open"].write(), "[]") << when;
            for (const auto& [_, team] : teams)
                EXPECT_TRUE(team["leader_uid"] != now["user"] || wasTapped(team, now["tapped"]))
                    << when << ", " << who << " has founded a team unasked: " << team.write();
            if (isWatched)
                std::printf("%s\n", now.write().c_str());
        }
    }
    expectHelpIsThere();
}

static std::vector<int> seeds()
{
    if (qEnvironmentVariableIsSet("VANTOREL_SEED"))
        return { qEnvironmentVariableIntValue("VANTOREL_SEED") };
    return { 1, 2, 3, 4 };
}
INSTANTIATE_TEST_SUITE_P(Play, TwoMembers, testing::ValuesIn(seeds()), testing::PrintToStringParamName());
