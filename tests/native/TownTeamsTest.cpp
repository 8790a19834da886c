// The townsfolk in teams, as players meet them: they come when they should, once, and the same to everybody.
#include "native/TownTeams.h"
#include "engine/run/Clock.h"
#include "native/Records.h"
#include "native/TeamStore.h"
#include "tests/native/PhoneTest.h"

// Each test begins at the same server time with one signed-in phone and the player mia, who is in
// no team yet. Tests change the store through change(), move time with pass() and read results
// back from a fresh TeamStore.
struct TownTeamsTest : PhoneTest {
    static constexpr qint64 second = 1000, aMinute = 60 * second, anHour = 60 * aMinute, aDay = 24 * anHour;
    void SetUp() override
    {
        Game::setClocks("2026-12-01T18:00:00Z");
        begin(*phone);
    }
    // Static and given its phone, so that tests with several phones can prepare each of them in
    // the same way.
    static void begin(LocalNative& phone)
    {
        phone.settings.Set("town", "alive");
        phone.CallStatic("signIn", {});
        change(phone, [](TeamStore& teams) { teams.PutPlayer(player("mia", 12)); });
    }
    // The level is stored as "score", the field that is compared with a team's "limit": level 12
    // is enough for a team with limit 7.
    static Json player(const char* name, int level)
    {
        return Json::Object { { "uid", name }, { "name", name }, { "avatar", "Avatar2" }, { "score", level } };
    }
    // The town catches up before act runs, so act meets the teams as they stand at the server's
    // present time and not as the last look left them.
    static void change(LocalNative& phone, const std::function<void(TeamStore& teams)>& act) // as the server does
    {
        phone.cloud.Together([&] {
            CatchUpWithTown(phone);
            TeamStore teams(phone.cloud);
            act(teams);
        });
    }
    void change(const std::function<void(TeamStore& teams)>& act) { change(*phone, act); }
    // The clock jumps by all but the last second, and run(1) supplies the rest: pass(5 * second)
    // jumps four seconds and runs one. However long the jump, the phone looks once at its end, so
    // a test that needs many looks must call this in a loop. A value below one second would set
    // the clock back.
    void pass(qint64 ms) // the phone sees to the townsfolk in the last second
    {
        clocks().server.set(clocks().server.now() + ms - second);
        run(1);
    }
    void ask(const char* team, const char* type, int count)
    {
        change([&](TeamStore& teams) {
            teams.Post(team, "mia", Json::Object { { "type", type }, { "need_helps", count } });
        });
    }
    // Reads what is stored without letting the town catch up first. The messages keep the order in
    // which the store holds them, and callers rely on that when they take back() as the latest
    // request.
    std::vector<Json> said(const QString& team, std::string_view type, const char* by = "") // "": anybody
    {
        std::vector<Json> found;
        const Json all = TeamStore(phone->cloud).Messages(team);
        for (const auto& [_, message] : all.object())
            if (message["type"].toText() == type && (!*by || message["uid"].toText() == by))
                found.push_back(message);
        return found;
    }
    // This is "wait" while a knock has no answer and "accept" once the team has let mia in.
    QString joinedAs() { return TeamStore(phone->cloud).Player("mia")["join_result"].toQString(); }
};

TEST_F(TownTeamsTest, TheyPlayNowAndThenAndSomeAreAtTheWindows)
{
    // Steps of seven hours reach a different hour of the day each time, here 01:00, 08:00, 15:00,
    // 22:00 and so on, so day and night are both looked at.
    for (int i = 0; i < 10; ++i) {
        pass(7 * anHour);
        int green = 0, all = 0;
        for (const Json& team : TeamStore(phone->cloud).Teams())
            for (const auto& [_, one] : team["members"].object()) {
                EXPECT_GE(one["score"].toInt(), team["limit"].toInt());
                const qint64 ago = clocks().server.now() - TeamStore::TimeIn(one["refresh"]);
                EXPECT_LT(ago, 3 * anHour) << one["name"].toText();
                green += ago < 10 * aMinute;
                ++all;
            }
        // The bounds are whole numbers: of 50 members, more than 5 and fewer than 25 must have
        // been there in the last ten minutes. With no members at all, 0 > 0 fails, so an empty
        // town can't pass.
        EXPECT_GT(green, all / 10);
        EXPECT_LT(green, all / 2);
    }
}

TEST_F(TownTeamsTest, WhoPlaysAloneIsHelpedByTheTown)
{
    // Hides the fixture's ask(): this one goes through the phone's own cloud function, as the game
    // does, and takes the first answer.
    const auto ask = [&](const char* function, const char* given) {
        return answersTo("cloudfunction", { QString(function), QString(given) }).value(0);
    };
    ask("league-init", R"({"name":"Ada","avatar":"Avatar2","score":7})");
    EXPECT_TRUE(ask("league-recommend", R"({"count":30})").contains("CakePolice"));
    EXPECT_TRUE(ask("league-join", R"({"league_id":"townCakePolice"})").contains("Ada"));
    const QString base = "https://chat.example", chat = "chats/townCakePolice";
    answersTo("listen", { base, chat });
    // The last answer to sendChat has the stored message as JSON behind its first space. Its "_id"
    // is needed below to claim the help.
    const Json request
        = Json::parse(answersTo("sendChat", { base, chat, R"({"type":"helps"})" }).last().section(' ', 1).toUtf8());
    pass(30 * aMinute);
    EXPECT_TRUE(answers().join("").contains("current_helps"));
    const Json claim = Json::Object { { "message_id", request["_id"] }, { "func_unique_id", "1" } };
    const QString claimed = ask("league-helps_claim", claim.write().c_str());
    // The JSON stands behind the first bar of the answer, so section('|', 1) cuts off what comes
    // before it.
    EXPECT_GE(Json::parse(claimed.section('|', 1).toUtf8())["data"]["claim"].array().size(), 2)
        << claimed.toStdString();
}

TEST_F(TownTeamsTest, AKnockIsAnsweredWithinTwoMinutes)
{
    // One knock might be answered in time by luck, so there are twenty, at different moments.
    for (int i = 0; i < 20; ++i) {
        change([](TeamStore& teams) { EXPECT_STREQ(teams.Knock("townTeaSharks", "mia"), nullptr); });
        qint64 waited = 0;
        // The limit of three minutes lies beyond the two that are allowed, so a knock that nobody
        // answers ends the loop and fails below instead of waiting for ever. An answer after 12
        // seconds is seen at 15.
        for (; joinedAs() == "wait" && waited < 3 * aMinute; waited += 5 * second)
            pass(5 * second);
        EXPECT_EQ(joinedAs(), "accept");
        EXPECT_LE(waited, 2 * aMinute);
        EXPECT_EQ(TeamStore(phone->cloud).TeamOf("mia"), "townTeaSharks");
        // She has to leave before she can knock as a newcomer again.
        change([](TeamStore& teams) { teams.Leave("mia"); });
        pass(7 * aMinute);
    }
}

TEST_F(TownTeamsTest, EnergyComesWithinHalfAnHourAndWhatAPlayerGivesIsThankedFor)
{
    change([](TeamStore& teams) { teams.Join("townCakePolice", "mia"); });
    std::set<size_t> helpers;
    int given = 0, thanked = 0;
    for (int hour = 0; hour < 24; ++hour) {
        ask("townCakePolice", "helps", 5);
        const auto come
            = [&] { return said("townCakePolice", "helps", "mia").back()["current_helps"].object().size(); };
        for (int minute = 0; minute < 60; minute += 5) {
            // Six steps of five minutes have passed here, so this notes how many helped within the
            // first half hour.
            if (minute == 30)
                helpers.insert(come());
            pass(5 * aMinute);
            // Help() returns null when it is accepted, so given counts accepted helps. Mia tries
            // all requests again every five minutes, her own too, and given can stay at 3 only if
            // repeated helps and helps for herself are refused.
            change([&](TeamStore& teams) {
                for (const Json& one : said("townCakePolice", "helps"))
                    given += !teams.Help("townCakePolice", one["_id"].toText(), "mia");
            });
        }
        // At the end of the hour the number must be one that has been seen at a half hour.
        EXPECT_TRUE(helpers.contains(come()));
    }
    for (const Json& one : said("townCakePolice", "text"))
        thanked += one["content"].toQString().startsWith("Town/Thanks/");
    // She asks for five, and the town brings two to four, so it never fills a request alone.
    EXPECT_EQ(helpers, (std::set<size_t> { 2, 3, 4 }));
    EXPECT_EQ(given, 3) << "they ask three times a day";
    EXPECT_EQ(thanked, given);
}

TEST_F(TownTeamsTest, TwoCardsComeAWeek)
{
    change([](TeamStore& teams) { teams.Join("townCakePolice", "mia"); });
    const auto given = [&] {
        int count = 0;
        // Counts requests that got at least one card, not the cards themselves.
        for (const Json& one : said("townCakePolice", "collectcard"))
            count += !one["current_helps"].object().empty();
        return count;
    };
    ask("townCakePolice", "collectcard", 1);
    pass(30 * aMinute);
    EXPECT_EQ(given(), 1);
    // She asks once a day, which makes seven requests a week, but two are answered: the count goes
    // from 1 to 3, 5 and 7.
    for (int week = 1; week <= 3; ++week) {
        for (int day = 0; day < 7; ++day) {
            ask("townCakePolice", "collectcard", 1);
            pass(aDay);
        }
        EXPECT_EQ(given(), 2 * week + 1);
    }
}

TEST_F(TownTeamsTest, WhateverLooksAndHoweverOftenTheSameHappensOnce)
{
    QTemporaryDir folders[3];
    // The phone beside shares the fixture's folder, so two phones look after one town, while
    // elsewhere has a town of its own. That is why both() leaves out beside: a change made through
    // phone must not be made twice.
    LocalNative beside(folders[0].path(), folder.path()), elsewhere(folders[1].path(), folders[2].path());
    begin(beside);
    begin(elsewhere);
    const auto both = [&](const std::function<void(TeamStore & teams)>& act) {
        change(*phone, act);
        change(elsewhere, act);
    };
    both([](TeamStore& teams) { teams.Join("townLostSocks", "mia"); });
    both([](TeamStore& teams) {
        teams.Post("townLostSocks", "mia", Json::Object { { "type", "helps" }, { "need_helps", 5 } });
    });
    elsewhere.settings.Set("cloud", "fail"); // offline for hours, so nobody sees to its townsfolk
    // One town is seen to minute by minute, the other in a single step after 170 minutes.
    for (int minute = 0; minute < 170; ++minute)
        pass(aMinute);
    elsewhere.settings.Set("cloud", "succeed");
    run(1);
    // Whole teams and message lists are compared, so whatever is stored in them, times included,
    // must agree and not just the numbers.
    for (const Json& team : TeamStore(phone->cloud).Teams()) {
        const QString id = team["league_id"].toQString();
        EXPECT_TRUE(TeamStore(phone->cloud).Messages(id) == TeamStore(elsewhere.cloud).Messages(id))
            << id.toStdString();
        EXPECT_TRUE(team == TeamStore(elsewhere.cloud).Team(id)) << id.toStdString();
    }
}

TEST_F(TownTeamsTest, PhonesWhoseClocksDifferFindNobodyTwice)
{
    change([](TeamStore& teams) {
        teams.Found(Json::Object { { "league_id", "oak" }, { "type", "public" }, { "limit", 7 } }, "mia");
    });
    const qint64 now = clocks().server.now();
    for (int i = 0; i < 40; ++i) {
        // The server's time swings between now, for even i, and two days later, for odd i, as if
        // two phones with different clocks took turns.
        clocks().server.set(now + i % 2 * 2 * aDay);
        run(1);
    }
    // The founder and five townsfolk. Anyone who came again under the other clock would raise the
    // number.
    EXPECT_EQ(TeamStore(phone->cloud).Team("oak")["members_count"].toInt(), 6);
    // The set keeps equal times once, so a line that was said twice for the same moment makes it
    // smaller than talk.
    std::set<std::string> times;
    const auto talk = said("townCakePolice", "text");
    for (const Json& one : talk)
        times.insert(one["timestamp"].toText());
    EXPECT_EQ(talk.size(), times.size());
}

TEST_F(TownTeamsTest, WhoWasAwayForAWeekFindsTheHelpAndOnlyTheLatestTalk)
{
    change([](TeamStore& teams) { teams.Join("townCakePolice", "mia"); });
    ask("townCakePolice", "helps", 5);
    const size_t before = said("townCakePolice", "text").size();
    pass(7 * aDay);
    EXPECT_GE(said("townCakePolice", "helps", "mia")[0]["current_helps"].object().size(), 2);
    const auto talk = said("townCakePolice", "text");
    EXPECT_GT(talk.size(), before);
    // Talk of a whole week isn't made up for: at most three lines are added, though the help that
    // mia asked for has come.
    EXPECT_LE(talk.size(), before + 3);
    const Json state = phone->cloud.Get("town", "state");
    // "next" is the server time at which something is due again. While it lies ahead, a look must
    // leave the state as it is.
    EXPECT_GT(state["next"].toInt(), clocks().server.now());
    run(1);
    EXPECT_EQ(phone->cloud.Get("town", "state"), state) << "it writes though nothing was due";
}

TEST_F(TownTeamsTest, FiveJoinATeamThatAPlayerFoundsAndNobodyIsInTwo)
{
    // Each team gets a founder of the same name, so that Leave("oak0") below takes the founder out
    // of the team oak0.
    const auto found = [&](int number, const char* type) {
        const QString name = "oak" + QString::number(number);
        change([&](TeamStore& teams) {
            teams.PutPlayer(player(qPrintable(name), 12));
            teams.Found(Json::Object { { "league_id", name }, { "type", type }, { "limit", 7 } }, name);
        });
    };
    found(0, "public");
    found(1, "private");
    pass(20 * aMinute);
    EXPECT_GE(TeamStore(phone->cloud).Team("oak0")["members_count"].toInt(), 2);
    pass(4 * anHour);
    EXPECT_EQ(TeamStore(phone->cloud).Team("oak0")["members_count"].toInt(), 6);
    EXPECT_EQ(TeamStore(phone->cloud).Team("oak1")["members_count"].toInt(), 1);
    // Nobody answers for the private team, so its five stay in "join" and the founder remains the
    // one member.
    EXPECT_EQ(TeamStore(phone->cloud).Team("oak1")["join"].array().size(), 5);

    for (int i = 2; i < 16; ++i) // more teams than there are townsfolk for
        found(i, i % 2 ? "private" : "public");
    pass(5 * anHour);
    // Members and those who wait at a door are counted together, so somebody who is in one team
    // and knocks at another shows up with 2.
    std::map<std::string, int> places;
    for (const Json& team : TeamStore(phone->cloud).Teams()) {
        for (const auto& [user, _] : team["members"].object())
            ++places[user];
        for (const Json& one : team["join"].array())
            ++places[one["uid"].toText()];
    }
    for (const auto& [user, count] : places)
        EXPECT_EQ(count, 1) << user;

    change([](TeamStore& teams) { teams.Leave("oak0"); });
    EXPECT_TRUE(TeamStore(phone->cloud).Team("oak0").isNull()) << "the town's people have kept it";
    // There are no townsfolk to spare by now, so the five who come must be those whom the end of
    // oak0 has set free.
    found(16, "public");
    pass(4 * anHour);
    EXPECT_EQ(TeamStore(phone->cloud).Team("oak16")["members_count"].toInt(), 6) << "they found no other team";
    // After a day in vain at the private doors, enough of them must have given up to fill one more
    // team.
    pass(aDay);
    found(17, "public");
    pass(4 * anHour);
    EXPECT_EQ(TeamStore(phone->cloud).Team("oak17")["members_count"].toInt(), 6) << "they still wait at a door";
}

TEST_F(TownTeamsTest, ASettingLeavesThemOutOrMakesThemQuick)
{
    QTemporaryDir other;
    LocalNative without(other.path());
    without.settings.Set("town", "none");
    // The setting is made before signing in, so this store never has a town in it.
    without.CallStatic("signIn", {});
    change(without, [](TeamStore& teams) { EXPECT_TRUE(teams.Teams().empty()); });

    set("town", "quick");
    change([](TeamStore& teams) { teams.Knock("townTeaSharks", "mia"); });
    // Three seconds are enough here, where a knock may otherwise take up to two minutes.
    pass(3 * second);
    EXPECT_EQ(joinedAs(), "accept");
}
