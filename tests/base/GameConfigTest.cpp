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
    Quelto::SaveUtils::SetLong("net_config_lastversion", 99);
    Quelto::SaveUtils::SetString("net_config_99", R"({"version": 99, "remoteUrl": "", "plain": [{"Level": "2"}],
        "Text": "[{\"Level\": \"2\"} # by hand\n]", "cut": "[{\"Level\"", "odd": "[1e5]"})");
    Quelto::ConfigService::Initialize(true);
    ASSERT_TRUE(GameConfig::GetConfig("Plain"));
    EXPECT_EQ(*GameConfig::GetConfig("Plain"), *GameConfig::GetConfig("Text"));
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
    EXPECT_FALSE(row.Read("b", number) || row.Read("d", number) || row.Read("e", number) || row.Read("none", number));
    EXPECT_EQ(number, 7);
    float decimal = 0;
    EXPECT_TRUE(row.Read("d", decimal));
    EXPECT_EQ(decimal, 1.5f);
    EXPECT_EQ(row.Text("c"), "7");
    EXPECT_EQ(row.Parts("f"), QStringList({ "x", "y" }));
    EXPECT_FALSE(row.IsX("g"));
}
