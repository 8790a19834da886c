/*
 * Feeds snapshots of the "messages" document to the notice system and checks who hears which key
 * and what is written back. A key that a listener takes is removed, the rest is written back with
 * a new time, and a snapshot in which nobody takes anything causes no write. The helper see
 * returns both halves in that order.
 */
#include "sdk/cloud/SnapMessageSystem.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "tests/sdk/cloud/CloudPhone.h"

using namespace Quelto;

struct SnapMessageTest : CloudPhoneTest {
    SnapMessageTest() { notices.InitSystem(); }
    void listen(const QString& key, const QString& name = {})
    {
        notices.AddListener(key, [=, this](const Json& value) {
            told << (name.isEmpty() ? key : name) + ' ' + ConvertExtensions::Text(value);
        });
    }
    QStringList see(const char* document) // what the listeners say, and then what is written back
    {
        phone.asked.clear();
        auto heard = answer("onFirestoreSnapshot", document);
        return heard << phone.askedFor("setFirestore");
    }
    SnapMessageSystem& notices = SnapMessageSystem::Instance();
};

TEST_F(SnapMessageTest, WhatIsTakenLeavesTheDocumentAndTheRestStays)
{
    const QString time = R"("time":"11/14/2023 10:13:20 PM +00:00")";
    listen("mail");
    // A key has one listener: the second is ignored until the first is removed.
    listen("mail", "too late");
    // Just the first bar parts the document's name from its JSON, so the "|" inside gift survives.
    struct {
        const char* document;
        QStringList seen;
    } const cases[] {
        { R"(messages|{"mail":true,"gift":{"a":"|"},"time":"x"})",
            { "mail True", R"(setFirestore(messages, {"gift":{"a":"|"},)" + time + "})" } },
        { R"(messages|{"mail":5})", { "mail 5", "setFirestore(messages, {" + time + "})" } },
        { R"(messages|{"gift":1,"time":"x"})", {} }, // no answer, or two phones would answer each other for ever
        { R"(messages|{"time":"x"})", {} },
        { R"(others|{"mail":1})", {} },
        { "messages|{\"mail\":", {} },
        { "messages|{}", {} },
        { "messages|", {} },
        { "{}", {} },
        { "", {} },
    };
    for (const auto& one : cases) {
        // 1,700,000,000 seconds after 1970 is the time expected above; the clock is set anew for
        // each case so that it can't drift.
        clocks().device.set(1'700'000'000'000);
        EXPECT_EQ(see(one.document), one.seen) << one.document;
    }
}

TEST_F(SnapMessageTest, PatternsAreFoundAnywhereInTheKeyAfterItsOwnListener)
{
    // The worst kind of listener: it removes itself while being called and then throws. The
    // exception must end up in the log, once.
    const auto noteAll = [this](const QString& key, const Json&) {
        told << "team: " + key;
        notices.RemoveListenerWithRegexKey("league");
        throw std::runtime_error("clumsy");
    };
    notices.AddListenerWithRegexKey("league", noteAll);
    listen("league_join");
    EXPECT_EQ(see(R"(messages|{"league_join":1})").mid(0, 2), QStringList({ "league_join 1", "team: league_join" }));
    EXPECT_EQ(see(R"(messages|{"new_league":1})"), QStringList());
    EXPECT_EQ(logged.size(), 1);
    logged.clear();

    notices.RemoveListener("league_join");
    listen("league_join", "another");
    notices.InitSystem(); // as for another account: watched anew, and nobody hears anything twice
    // The call to see emptied the phone's list, so this counts the second InitSystem alone.
    EXPECT_EQ(phone.askedFor("snapshotFirestore").size(), 1);
    EXPECT_EQ(see(R"(messages|{"league_join":1})").value(0), "another 1");
    // One line from the listener and one for the write; a doubled watch would add more.
    EXPECT_EQ(see(R"(messages|{"league_join":1})").size(), 2);
}
