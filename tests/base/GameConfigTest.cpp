/*
 * Checks the way from a table's text to a typed cell. GetTable(), GetConfig() and GetRemote() find
 * the rows, and TableRow reads a cell by its column; where that fails it returns false and leaves
 * the caller's variable as it was. Tests on SavedTablesTest first put a configuration or remote
 * values of their own in place.
 */
#include "base/GameConfig.h"
#include "sdk/core/run/Error.h"
#include "sdk/core/saving/SaveUtils.h"
#include "tests/support/SavedGame.h"
#include "tests/support/Tables.h"

struct GameConfigTest : TablesTest {};
struct SavedTablesTest : SavedGameTest {};

TEST_F(GameConfigTest, AMissingTableHasNoRows)
{
    EXPECT_TRUE(GameConfig::GetTable("NoSuchTable").isEmpty());
    EXPECT_FALSE(GameConfig::GetTable("Currency_Chest").isEmpty());
}

TEST_F(SavedTablesTest, ATableMayComeAsATextThatHoldsOne)
{
    // The saved version leads to the key with the tables, here net_config_99, so both must be
    // there before Initialize().
    Quelto::SaveUtils::SetLong("net_config_lastversion", 99);
    Quelto::SaveUtils::SetString("net_config_99", R"({"version": 99, "remoteUrl": "", "plain": [{"Level": "2"}],
        "Text": "[{\"Level\": \"2\"} # by hand\n]", "cut": "[{\"Level\"", "odd": "[1e5]"})");
    Quelto::ConfigService::Initialize(true);
    // Saved as "plain" and asked for as "Plain": capitals don't matter. "Text" holds the same rows
    // as a string, even with a remark in it, and must come out equal.
    ASSERT_TRUE(GameConfig::GetConfig("Plain"));
    EXPECT_EQ(*GameConfig::GetConfig("Plain"), *GameConfig::GetConfig("Text"));
    // Two kinds of damage: "odd" throws, while a text that breaks off gives null and one report.
    EXPECT_THROW(GameConfig::GetConfig("odd"), Quelto::Error);
    EXPECT_EQ(reports().count("not exist"), 0);
    EXPECT_FALSE(GameConfig::GetConfig("cut"));
    EXPECT_EQ(reports().count("[GameConfig.GetConfig] Data not exist!cut"), 1);
}

TEST_F(GameConfigTest, CellsAreReadAsTextAndBadOnesLeaveTheField)
{
    const Json cells
        = Json::parse(R"({"a": " 7 ", "b": "seven", "c": 7, "d": "1.5", "e": null, "f": "x;;y", "g": "X"})");
    const TableRow row(cells);
    int number = 1;
    EXPECT_TRUE(row.Read("a", number));
    EXPECT_EQ(number, 7);
    // 1.5 isn't rounded to fit an int. `number` has to keep its 7 through all four failures.
    EXPECT_FALSE(row.Read("b", number) || row.Read("d", number) || row.Read("e", number) || row.Read("none", number));
    EXPECT_EQ(number, 7);
    float decimal = 0;
    EXPECT_TRUE(row.Read("d", decimal));
    EXPECT_EQ(decimal, 1.5f);
    EXPECT_EQ(row.Text("c"), "7");
    // The empty part between the two semicolons is dropped.
    EXPECT_EQ(row.Parts("f"), QStringList({ "x", "y" }));
    EXPECT_FALSE(row.IsX("g"));
}

TEST_F(GameConfigTest, SwitchesAndDatesAreReadAsPeopleWriteThem)
{
    const Json cells = Json::parse(R"({"yes": "TRUE", "no": false, "one": 1, "day": "2024/03/05 12:00",
        "zone": "2024-03-05T12:00:00+02:00", "soon": "soon"})");
    const TableRow row(cells);
    bool isOpen = false;
    // A switch may be a text in any case or a real boolean, but not the number 1. As `isOpen` is
    // true after this line, the next one shows that false is really written.
    EXPECT_TRUE(row.Read("yes", isOpen) && isOpen);
    EXPECT_TRUE(row.Read("no", isOpen) && !isOpen);
    EXPECT_FALSE(row.Read("one", isOpen) || row.Read("none", isOpen));

    const QByteArray zone = qgetenv("TZ");
    // In TZ the sign is turned round, so UTC-3 lies east of Greenwich. tzset() makes the C library
    // take notice.
    qputenv("TZ", "UTC-3"); // three hours ahead
    tzset();
    QDateTime date;
    const auto read = [&](const char* column, Qt::TimeSpec zoneless) {
        EXPECT_TRUE(row.Read(column, date, zoneless));
        return date.toString(Qt::ISODate);
    };
    EXPECT_EQ(read("day", Qt::UTC), "2024-03-05T12:00:00Z");
    // Without a zone of its own, 12:00 is local time here and thus 9:00 UTC. The next date names
    // its zone, +02:00, which outweighs the argument and gives 10:00.
    EXPECT_EQ(read("day", Qt::LocalTime), "2024-03-05T09:00:00Z");
    EXPECT_EQ(read("zone", Qt::LocalTime), "2024-03-05T10:00:00Z");
    EXPECT_FALSE(row.Read("soon", date) || row.Read("none", date));
    EXPECT_EQ(date.toString(Qt::ISODate), "2024-03-05T10:00:00Z") << "as it was";
    // The variable belongs to the whole process, so later tests would inherit it. One that wasn't
    // set is removed again rather than left empty.
    zone.isNull() ? qunsetenv("TZ") : qputenv("TZ", zone);
    tzset();
}

TEST_F(SavedTablesTest, RemoteValuesAreRows)
{
    phone().settings.Set("remoteConfig",
        Json::Object { { "gifts", R"([{"openLv": "6"}, {"openLv": 9}])" }, { "pot", R"({"Rate": 10})" },
            { "cut", R"([{"openLv")" }, { "word", R"("soon")" } });
    int levels = 0, level = 0;
    // The levels are 6 as a text and 9 as a number, and both are read: 6 + 9 = 15.
    for (const TableRow row : GameTable(GameConfig::GetRemote("gifts")))
        levels += row.Read("openLv", level) ? level : 0;
    EXPECT_EQ(levels, 15);
    // A single object serves as one row, without a list around it.
    EXPECT_EQ(TableRow(*GameConfig::GetRemote("pot")).Text("Rate"), "10");
    // A value that isn't there is an ordinary case and isn't reported, unlike the damaged ones
    // below, which give null and a report each. "word" is valid JSON, but neither a row nor a
    // list.
    EXPECT_TRUE(GameTable(GameConfig::GetRemote("none")).isEmpty());
    EXPECT_FALSE(reports().contains("GetRemote"));
    for (const char* damaged : { "cut", "word" }) {
        EXPECT_FALSE(GameConfig::GetRemote(damaged));
        EXPECT_EQ(reports().count(QByteArray("[GameConfig.GetRemote] ") + damaged), 1);
    }
}
