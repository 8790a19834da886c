/*
 * Checks that saved values survive a restart, move over from the older preferences on request and
 * stay apart in named tables. The fixture puts a LocalNative on a temporary folder, sets it as the
 * native side and then creates the bridge to it; SaveUtils saves by way of that phone, and SaveDB
 * shares its store. Since restart() replaces the phone but keeps the folder, what is read
 * afterwards comes from files.
 */
#include "sdk/core/saving/SaveUtils.h"
#include "native/LocalNative.h"
#include "sdk/bridge/BraxoSdk_Android.h"
#include "sdk/core/saving/SaveDB.h"
#include "tests/support/Game.h"
#include <QTemporaryDir>

using namespace Quelto;

struct SaveUtilsTest : GameTest {
    SaveUtilsTest() { restart(); }
    // The native side is a bare pointer to the phone member, which is destroyed right after this
    // body, so it has to be taken back first.
    ~SaveUtilsTest() { SetNativeSide(nullptr); }

    void restart()
    {
        phone.reset();
        phone.emplace(folder.path());
        SetNativeSide(&*phone);
        preferences().UseFile(folder.filePath("preferences.sqlite"));
        single<BraxoSdk_Android>().CreateBridge();
    }

    // Declared before phone and therefore destroyed after it: the folder isn't removed while the
    // phone still uses it.
    QTemporaryDir folder;
    std::optional<LocalNative> phone;
};

TEST_F(SaveUtilsTest, ValuesSurviveARestart)
{
    SaveUtils::SetString("text", "Grüße 🐈");
    SaveUtils::SetInt("int", -5);
    SaveUtils::SetLong("long", qint64(1) << 40);
    SaveUtils::SetBool("bool", true);
    SaveUtils::SetFloat("float", .1f);
    SaveUtils::CreateID("bag");
    SaveUtils::SetString2("bag", "text", "other");
    SaveUtils::SetInt2("bag", "int", 6);
    SaveUtils::SetLong2("bag", "long", 7);
    SaveUtils::SetBool2("bag", "bool", true);
    SaveUtils::SetFloat2("bag", "float", 1.5f);
    restart();
    EXPECT_EQ(SaveUtils::GetString("text"), "Grüße 🐈");
    EXPECT_EQ(SaveUtils::GetInt("int"), -5);
    EXPECT_EQ(SaveUtils::GetLong("long"), qint64(1) << 40);
    EXPECT_TRUE(SaveUtils::GetBool("bool"));
    // A float is saved as text, short enough to read 0.1 and exact enough to give the same float
    // again.
    EXPECT_EQ(SaveUtils::GetString("float"), "0.1");
    EXPECT_EQ(SaveUtils::GetFloat("float"), .1f);
    EXPECT_EQ(SaveUtils::GetString2("bag", "text"), "other");
    EXPECT_EQ(SaveUtils::GetInt2("bag", "int"), 6);
    EXPECT_EQ(SaveUtils::GetLong2("bag", "long"), 7);
    EXPECT_TRUE(SaveUtils::GetBool2("bag", "bool"));
    EXPECT_EQ(SaveUtils::GetFloat2("bag", "float"), 1.5f);

    SaveUtils::DeleteKey("int");
    SaveUtils::DeleteKey2("bag", "int");
    EXPECT_FALSE(SaveUtils::HasKey("int") || SaveUtils::HasKey2("bag", "int"));
    EXPECT_EQ(SaveUtils::GetInt("int", 9), 9);
    EXPECT_EQ(SaveUtils::GetFloat("none", 2.25f), 2.25f);
    EXPECT_EQ(SaveUtils::GetLong2("bag", "none", 8), 8);
    SaveUtils::SetString("float", "abc");
    // The default stands in for a missing key; a saved text that is no number gives 0 instead.
    EXPECT_EQ(SaveUtils::GetFloat("float", 3), 0);
    SaveUtils::DeleteAll();
    EXPECT_FALSE(SaveUtils::HasKey("text") || SaveUtils::HasKey2("bag", "text"));
}

TEST_F(SaveUtilsTest, OldValuesMoveWhenAskedFor)
{
    preferences().SetString("text", "old");
    preferences().SetInt("int", 4);
    preferences().SetInt("bool", 2);
    preferences().SetString("long", "12ab");
    preferences().SetFloat("float", 1.5f);
    // Without the last argument the old preferences aren't looked at, so the default 1 comes back
    // although 4 is there. With it, a read saves the old value anew and removes it from the
    // preferences.
    EXPECT_EQ(SaveUtils::GetInt("int", 1), 1);
    EXPECT_FALSE(SaveUtils::HasKey("int"));
    EXPECT_TRUE(SaveUtils::HasKey("int", true));

    EXPECT_EQ(SaveUtils::GetString("text", "", true), "old");
    EXPECT_EQ(SaveUtils::GetInt("int", 1, true), 4);
    // Old values that don't fit are moved too, but not as the default: 2 is no true and gives
    // false, and 12ab gives 0, not 12.
    EXPECT_FALSE(SaveUtils::GetBool("bool", true, true));
    EXPECT_EQ(SaveUtils::GetLong("long", 1, true), 0);
    EXPECT_EQ(SaveUtils::GetFloat("float", 1, true), 1.5f);
    for (const char* key : { "text", "int", "bool", "long", "float" })
        EXPECT_TRUE(SaveUtils::HasKey(key) && !preferences().Has(key)) << key;

    preferences().SetInt("number", 5);
    EXPECT_EQ(SaveUtils::GetString("number", "none", true), "none");
    EXPECT_EQ(SaveUtils::GetInt("number", 1, true), 5); // asking for a text didn't lose the number

    preferences().SetInt("int", 5); // a value that is saved already wins over the old one
    EXPECT_EQ(SaveUtils::GetInt("int", 1, true), 4);
    // A plain delete leaves the old value alone; the flag makes it go as well.
    SaveUtils::DeleteKey("int");
    EXPECT_TRUE(preferences().Has("int"));
    SaveUtils::DeleteKey("int", true);
    EXPECT_FALSE(SaveUtils::HasKey("int", true));
}

TEST_F(SaveUtilsTest, OldValuesStayWhileThePhoneIsMissing)
{
    preferences().SetInt("int", 4);
    // With no phone the value can't be saved, so it must not leave the preferences either. The
    // caller gets the default for now, and the 4 is still found after the restart.
    SetNativeSide(nullptr);
    single<BraxoSdk_Android>().CreateBridge();
    EXPECT_EQ(SaveUtils::GetInt("int", 1, true), 1);
    restart();
    EXPECT_EQ(SaveUtils::GetInt("int", 1, true), 4);
}

TEST_F(SaveUtilsTest, ATableKeepsItsValuesApart)
{
    // A table's name and a dot go before its keys, as in bag.coins; the table without a name uses
    // bare keys.
    SaveDB bag("bag"), all("");
    bag.SetInt("coins", 5);
    // A null text is saved as an empty one, so later reads give "" and not their default.
    bag.SetString("name", QString());
    bag.SetValue("big", quint64(1) << 40);
    bag.SetValue("open", true);
    bag.SetValue("weight", .1f);
    bag.SetFloat("gold", 100000);
    all.SetString("coins", "7");
    EXPECT_EQ(SaveUtils::GetInt("bag.coins"), 5);
    EXPECT_EQ(SaveUtils::GetString("coins"), "7");

    // The first round reads what the tables hold in memory, the second reads bag from the store
    // after Clear(). Both must agree, also when a value is asked for as another type, such as the
    // float 100000 as a whole number.
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(bag.GetInt("coins", 0), 5);
        EXPECT_EQ(bag.GetString("coins", ""), "5");
        EXPECT_EQ(bag.GetString("name", "nobody"), "");
        EXPECT_EQ(bag.GetValue("big", quint64(0)), quint64(1) << 40);
        EXPECT_TRUE(bag.GetValue("open", false));
        EXPECT_EQ(bag.GetString("open", ""), "True");
        EXPECT_EQ(bag.GetValue("weight", 0.f), .1f);
        EXPECT_EQ(bag.GetString("weight", ""), "0.1");
        EXPECT_EQ(bag.GetInt("gold", 0), 100000);
        EXPECT_EQ(all.GetInt("coins", 0), 7);
        EXPECT_EQ(bag.GetInt("none", 3), 3);
        bag.Clear(); // so that all is read from what was saved
    }

    EXPECT_EQ(bag.GetInt("coins", 0), 5);
    bag.SetString("coins", "6");
    EXPECT_EQ(bag.GetInt("coins", 0), 6);
    // This deletes the keys the table holds at the moment. After the last Clear() it has read
    // coins again but not big.
    bag.DeleteAll();
    EXPECT_FALSE(bag.Exists("coins"));
    EXPECT_TRUE(bag.Exists("big")); // still saved, though this table hasn't read it again
    bag.Delete("big");
    EXPECT_FALSE(SaveUtils::HasKey("bag.big"));
}
