/*
 * Checks the phone's side as a game meets it: saved values, the choice of a method by name and
 * arguments, callbacks, settings and reports. A small family of methods, the doorbell, is added
 * for this and called like any other. Calls answer at once, but callbacks, saves and edited
 * settings wait for the loop, so the tests look both before and after it runs. Restarts and copies
 * of the files show what is really on the disk.
 */
#include "engine/run/Clock.h"
#include "native/NativeFamily.h"
#include "tests/native/PhoneTest.h"
#include <QFile>

// A small service of the phone with all that one may have: a state, settings, an answer that comes later, and one name
// for two methods.
struct Doorbell {
    LocalNative& phone;
    int rings = 0;

    int Ring() { return RingFor("nobody", 1); }
    // Does its three things at different times: the report is written at once, the callback waits
    // for a frame, and the total of all rings is returned.
    int RingFor(const QString& who, int times)
    {
        phone.Report("bell", Json::Object { { "who", who } });
        phone.SendCallback("onBell", who + phone.settings["bellSound"].toQString());
        return rings += times;
    }
    double Half(double value) { return value / 2; }
};

// The settings given here, each with its usual value and a note, are read by RingFor through the
// phone. The two methods named "ring" differ only in their arguments.
static const NativeFamily<Doorbell> doorbell {
    { { "ring", &Doorbell::Ring }, { "ring", &Doorbell::RingFor }, { "half", &Doorbell::Half } },
    {
        { "bellSound", "!", "What a bell adds to a name." },
        { "doors", Json::Object { { "front", 1 }, { "back", 2 } }, "How often a bell rings." },
    },
};

struct LocalNativeTest : PhoneTest {
    // Writes past the phone, as somebody with an editor would. The file is closed on return, so
    // its text is complete before the loop runs again.
    void edit(const QByteArray& settings)
    {
        QFile file(folder.filePath("settings.json"));
        ASSERT_TRUE(file.open(QFile::WriteOnly));
        file.write(settings);
    }
};

TEST_F(LocalNativeTest, SavedValuesKeepTheirTypeOverARestart)
{
    // The length is given because the text holds a zero: three single bytes and four for the emoji
    // make 7. Cutting off one QChar leaves half of the emoji, which has no proper form in UTF-8
    // but must survive as well.
    const QString odd = QString::fromUtf8("'\0\n😀", 7), cut = odd.chopped(1);
    const qint64 large = qint64(1) << 40;
    const std::tuple<QString, QVariant, QVariant> kinds[] = {
        { "String", odd, "none" },
        { "String", cut, "none" },
        { "String", "", "none" },
        { "Int", std::numeric_limits<int>::min(), 7 },
        { "Long", large, qint64(7) },
        { "Bool", true, false },
        { "Bool", false, true },
    };
    call("mmStoreWithId", { "box" });
    for (const auto& [kind, value, fallback] : kinds) {
        SCOPED_TRACE(kind.toStdString());
        const auto ask = [&](const QString& method, QVariantList arguments) {
            // "Get%1Value" with the kind "Int" becomes "mmGetIntValue".
            return phone->CallStatic("mm" + method.arg(kind), arguments);
        };
        call("mmClearAll");
        ask("Set%1Value", { "key", value });
        ask("Set%1Value2", { "box", "key2", value });
        restart();
        // The last two pairs ask for each key in the wrong place, so the box and the common store
        // must not share their keys.
        for (const auto& [answer, expected] : {
                 std::pair { ask("Get%1Value", { "key", fallback }), value },
                 { ask("Get%1Value2", { "box", "key2", fallback }), value },
                 { ask("Get%1Value", { "key2", fallback }), fallback },
                 { ask("Get%1Value2", { "box", "key", fallback }), fallback },
             }) {
            EXPECT_EQ(answer, expected);
            EXPECT_EQ(answer.typeId(), expected.typeId());
        }
        for (const auto& [other, _, otherFallback] : kinds) {
            const auto answer = phone->CallStatic("mmGet" + other + "Value", { "key", otherFallback });
            // A value read as another type gives the fallback, with one exception: an Int may be
            // read as a Long, as it always fits.
            const bool widened = kind == "Int" && other == "Long";
            EXPECT_TRUE(other == kind || answer == (widened ? value : otherFallback)) << other.toStdString();
        }
    }
    EXPECT_EQ(call("mmContainsKey", { "key" }), true);
    EXPECT_EQ(call("mmContainsKey2", { "box", "key" }), false);
    call("mmRemoveKey", { "key" });
    EXPECT_EQ(call("mmContainsKey", { "key" }), false);
    call("mmRemoveKey2", { "box", "key2" });
    EXPECT_EQ(call("mmContainsKey2", { "box", "key2" }), false);
    EXPECT_EQ(logged, QStringList());
}

TEST_F(LocalNativeTest, AValueMayEndByItself)
{
    clocks().device.set(1'700'000'000'000);
    call("mmSetStringValueWithExpiredSeconds", { "offer", "gems", 10 });
    // The end must be saved with the value; it is not enough for the running phone to remember it.
    // Nine seconds of ten leave it there, eleven don't.
    restart();
    run(9);
    EXPECT_EQ(call("mmGetStringValue", { "offer", "" }), "gems");
    run(2);
    EXPECT_EQ(call("mmContainsKey", { "offer" }), false);
    EXPECT_EQ(call("mmGetStringValue", { "offer", "" }), "");
}

TEST_F(LocalNativeTest, WhatOneFrameSavesLandsTogether)
{
    const auto afterAKill = [&] { // what a new start would find
        QTemporaryDir copy;
        // The newest saves may be only in the -wal file, so both are copied, without closing the
        // store first.
        for (const char* name : { "/store.sqlite", "/store.sqlite-wal" })
            QFile::copy(folder.path() + name, copy.path() + name);
        return Store(copy.filePath("store.sqlite")).keys();
    };
    call("mmSetIntValue", { "taken", 1 });
    call("mmSetIntValue", { "given", 1 });
    EXPECT_EQ(call("mmGetIntValue", { "given", 0 }), 1);
    // Both values can be read back at once but reach the disk together with the frame. A game
    // killed in between can't have "taken" without "given".
    EXPECT_EQ(afterAKill(), QStringList());
    run(1 / 60.);
    EXPECT_EQ(afterAKill(), QStringList({ "given", "taken" }));
    call("mmSetIntValue", { "paid", 1 });
    EXPECT_TRUE(phone->SyncSaves());
    EXPECT_EQ(afterAKill().size(), 3);
}

TEST_F(LocalNativeTest, MethodsAreChosenByNameAndArguments)
{
    EXPECT_EQ(call("ring"), 1);
    // A qint64 is accepted for an int when its value fits. The total goes from 1 to 6 and, with
    // -5, back to 1.
    EXPECT_EQ(call("ring", { "Ann", qint64(5) }), 6);
    EXPECT_EQ(call("ring", { "Ann", QVariant::fromValue(Json(-5).toInt()) }), 1);
    EXPECT_EQ(call("half", { 3 }), 1.5);
    EXPECT_EQ(logged, QStringList());

    // The second round adds no lines: each unknown name with its argument types is logged once.
    // 2^40 doesn't fit an int, and a bool is not taken for a number.
    for (int i = 0; i < 2; ++i) {
        EXPECT_FALSE(call("knock", { "Ann", true }).isValid());
        EXPECT_FALSE(call("ring", { "Ann", qint64(1) << 40 }).isValid());
        EXPECT_FALSE(call("ring", { true }).isValid());
    }
    EXPECT_EQ(logged,
        QStringList({ "the phone's side has no knock(QString, bool)",
            "the phone's side has no ring(QString, qlonglong)", "the phone's side has no ring(bool)" }));
}

TEST_F(LocalNativeTest, CallbacksArriveInOrderWithTheNextFrame)
{
    QStringList heard;
    call("ring", { "early", 1 }); // nobody listens yet
    run(1);
    phone->callback = [&](const QString& name, const QString& text) {
        heard << name + ":" + text;
        // A ring from within a callback waits for the next frame, so a listener that keeps calling
        // can't hold up this one.
        if (text == "Ann!")
            call("ring", { "Cid", 1 });
        // The exception costs one line in the log and must not keep Dan's callback from arriving.
        if (text == "Bob!")
            throw std::runtime_error("not at home");
    };
    call("ring", { "Ann", 1 });
    call("ring", { "Bob", 1 });
    call("ring", { "Dan", 1 });
    EXPECT_EQ(heard, QStringList());
    loop().tick(0.01);
    EXPECT_EQ(heard, QStringList({ "onBell:early!", "onBell:Ann!", "onBell:Bob!", "onBell:Dan!" }));
    loop().tick(0.01);
    EXPECT_EQ(heard.value(4), "onBell:Cid!");
    EXPECT_EQ(logged.size(), 1);

    call("ring", { "Eve", 1 });
    // The phone goes while Eve's callback is still waiting; the loop must then drop it.
    phone.reset();
    loop().tick(0.01);
    EXPECT_EQ(heard.size(), 5);
}

TEST_F(LocalNativeTest, CallbacksKeepTheirOrderWhenTheListenerComesInBetween)
{
    QStringList heard;
    call("ring", { "first", 1 });
    loop().after(0.5, nullptr, [&] { phone->callback = [&](auto&, const QString& text) { heard << text; }; });
    call("ring", { "second", 1 });
    run(1);
    EXPECT_EQ(heard, QStringList({ "first!", "second!" }));
}

TEST_F(LocalNativeTest, SettingsFollowTheirFile)
{
    const auto bell = [&] { return phone->settings["bellSound"].toText(); };
    EXPECT_EQ(bell(), "!");
    edit("{ bellSound: '?', } # mine");
    EXPECT_EQ(bell(), "!");
    run(1.1);
    EXPECT_EQ(bell(), "?");
    EXPECT_EQ(logged, QStringList());

    // Cut off, not an object, and empty. Three seconds allow for several looks at the file, yet
    // each fault is logged once and the last good values stay.
    for (const char* faulty : { "{ bellSound: ", "[1]", "" }) {
        logged.clear();
        edit(faulty);
        run(3);
        EXPECT_EQ(logged.size(), 1) << faulty;
        EXPECT_EQ(bell(), "?");
    }
    // A sound file that doesn't name the setting brings its usual value back.
    edit("{}");
    run(1.1);
    EXPECT_EQ(bell(), "!");
}

// Settings that nobody has changed may get other values with a newer game.
TEST_F(LocalNativeTest, OfTheSettingsOnlyWhatWasChangedCounts)
{
    QByteArray file = read("settings.json");
    // A fresh file shows the usual values only as notes, so it parses as if nothing were set.
    EXPECT_FALSE(Json::parse(file, nullptr, true).find("bellSound"));
    EXPECT_TRUE(Json::parse(file, nullptr, true)["doors"].object().empty());

    for (const auto& [usual, own] :
        { std::pair("# bellSound: \"!\"", "bellSound: \"?\""), { "# \"back\": 2", "\"back\": 5" } }) {
        EXPECT_TRUE(file.contains(usual)) << usual;
        file.replace(usual, own);
    }
    edit(file);
    run(1.1);
    EXPECT_EQ(phone->settings["bellSound"].toText(), "?");
    // Objects are merged name by name: the usual front stays beside the changed back. In the next
    // step the new object replaces the earlier change, so back is 2 again.
    EXPECT_EQ(phone->settings["doors"].write(), R"({"front":1,"back":5})");
    set("doors", Json::parse(R"({"side":3})"));
    EXPECT_EQ(phone->settings["doors"].write(), R"({"front":1,"back":2,"side":3})");
    EXPECT_EQ(logged, QStringList());
}

TEST_F(LocalNativeTest, WhatAnOlderGameWroteDownHidesNothingNew)
{
    const QByteArray old
        = "// What the phone's side answers on this computer. A running game follows within a second.\n"
          "// Notes, spare commas and names without quotes are fine. Delete the file to get a new one.\n"
          "{\n    // What a bell adds to a name.\n    bellSound: \"?\",\n"
          "    doors: {\"front\":7,\"side\":3},\n    advertSeconds: 5,\n    version: \"0.9.0\",\n}\n";
    edit(old);
    // The first start rewrites the old file; the second must get the same from the new one and
    // leave the kept copy as it is.
    for (int start = 0; start < 2; ++start) {
        restart();
        EXPECT_EQ(phone->settings["bellSound"].toText(), "?");
        EXPECT_EQ(phone->settings["doors"].write(), R"({"front":1,"back":2,"side":3})");
        EXPECT_EQ(phone->settings["advertSeconds"].toInt(), 5);
        EXPECT_NE(phone->settings["version"].toText(), "0.9.0");
        // The value is still 5 above, though the new file doesn't set it.
        EXPECT_FALSE(Json::parse(read("settings.json"), nullptr, true).find("advertSeconds"));
        EXPECT_EQ(read("settings.old.json"), old);
    }
    EXPECT_EQ(logged, QStringList());
}

TEST_F(LocalNativeTest, ReportsAreLinesOfABoundedLog)
{
    clocks().device.set(1700000000123);
    call("ring", { "A\nn", 1 });
    EXPECT_EQ(read("reports.log"),
        R"({"time":"2023-11-14T22:13:20.123Z","kind":"bell","values":{"who":"A\nn"}})"
        "\n");

    // Ten million letters are more than both files may hold together, so the oldest reports go,
    // while the newest stands complete at the end.
    for (int i = 0; i < 100; ++i)
        phone->Report("large", std::string(100'000, 'x'));
    EXPECT_LT(read("reports.log").size(), 4'200'000);
    EXPECT_LT(read("reports.old.log").size(), 4'200'000);
    EXPECT_TRUE(read("reports.log").endsWith("x\"}\n"));
}

TEST_F(LocalNativeTest, StartsInAFolderItCantUse)
{
    // Where the folder should be there is a file, so nothing can be created below it.
    LocalNative lost(folder.filePath("settings.json"));
    lost.Report("a", 1);
    lost.Report("b", 2);
    EXPECT_EQ(lost.CallStatic("mmGetIntValue", { "a", 5 }), 5);
    lost.CallStatic("mmSetIntValue", { "a", 1 });
    // The failure is returned, so a caller can know that the value didn't reach the disk.
    EXPECT_FALSE(lost.SyncSaves());
    EXPECT_EQ(logged.size(), 3); // one for each file
    const auto id = lost.CallStatic("getConfig", { 11 });
    EXPECT_NE(id, "");
    EXPECT_EQ(lost.CallStatic("getConfig", { 11 }), id);
}
