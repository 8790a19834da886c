/*
 * Reads rewards from text or JSON, writes them again and compares the result, so that the tables
 * show what is kept, mended, dropped or refused. Single packs come first, then containers, which
 * lend their source and target to packs that have none, and last the JSON arrays, where some
 * faults throw an Error instead of being skipped.
 */
#include "sdk/core/data/RewardPack.h"
#include "sdk/core/run/Error.h"
#include <gtest/gtest.h>

using namespace Quelto;

TEST(RewardPack, TextsAreReadAndWritten)
{
    // The order is name, number, source, target; a fifth part is cut off. Blanks go from the
    // number but stay in the name. An empty name, or a number that is missing, malformed or below
    // 1, gives the empty pack, written as ",0".
    const std::pair<const char*, const char*> cases[] = {
        // what is read, and how it is written again
        { "coins,100", "coins,100" },
        { "coins, 100 ", "coins,100" },
        { " coins,+1,mail", " coins,1,mail" },
        { "coins,1,,shop", "coins,1,,shop" },
        { "coins,1,mail,shop,more", "coins,1,mail,shop" },
        { "coins", ",0" },
        { "coins,", ",0" },
        { "coins,0", ",0" },
        { "coins,-1", ",0" },
        { "coins,1x", ",0" },
        { ",5", ",0" },
        { "", ",0" },
    };
    for (const auto& [text, written] : cases)
        EXPECT_EQ(RewardPack::ToReward(text).ToString(), written) << text;
    // The limit on the number belongs to reading; the constructor takes -5 as it is.
    EXPECT_EQ(RewardPack("coins", -5).ToString(), "coins,-5");
}

TEST(RewardPack, ContainersAreReadAndWritten)
{
    // The container's labels stand before the colon, its packs after it, parted by semicolons.
    // Packs that can't be read are skipped, but without exactly one colon, or without a pack, the
    // labels are lost too.
    const std::pair<const char*, const char*> cases[] = {
        { "mail,:coins,100;gems,5", "mail,:coins,100,mail;gems,5,mail" },
        { "mail,:coins,100,mail;gems,5,mail", "mail,:coins,100,mail;gems,5,mail" },
        { "mail,shop,more:coins,1", "mail,shop:coins,1,mail,shop" },
        { ":coins,1;;gems;gems,0;gems,2", ",:coins,1;gems,2" },
        { ",:", ",:" },
        { "", ",:" },
        { "coins,100", ",:" },
        { "mail,:coins,1:gems,2", ",:" },
        { "mail,:", ",:" },
    };
    for (const auto& [text, written] : cases)
        EXPECT_EQ(RewardPackContainer::ToContainer(text).ToString(), written) << text;
}

TEST(RewardPack, OwnLabelsGoBeforeThoseOfTheContainer)
{
    RewardPackContainer container("mail");
    container.AddReward(RewardPack("coins", 1));
    container.AddReward(RewardPack("gems", 2, "gift"));
    container.AddReward(RewardPack("gems", 0));
    EXPECT_EQ(container.Count(), 2);
    // Labels set after the packs were added still reach them: coins has none and takes both, gems
    // keeps its own gift and takes just cook.
    container.SetSourceAndTarget("shop", "cook");
    EXPECT_EQ(container.ToString(), "shop,cook:coins,1,shop,cook;gems,2,gift,cook");
}

TEST(RewardPack, JsonIsReadAndWritten)
{
    // A missing num counts as 1 and a missing or null source becomes mail. Null entries, entries
    // without a name and those with num 0 are dropped.
    const std::pair<const char*, const char*> cases[] = {
        { R"([{"name":"coins"},null,{"num":3},{"name":null},{"name":"gems","num":0}])",
            R"([{"name":"coins","num":1,"source":"mail"}])" },
        { R"([{"name":"coins","num":"7","source":null,"target":"cook"}])",
            R"([{"name":"coins","num":7,"source":"mail","target":"cook"}])" },
        { "[]", "[]" },
        { "null", "[]" },
    };
    for (const auto& [text, written] : cases)
        EXPECT_EQ(RewardPackContainer::ContainerToJsonArray(
                      RewardPackContainer::JsonArrayToContainer(Json::parse(text), "mail"))
                      .write(),
            written);

    using Converter = RewardPackContainerJsonConverter;
    EXPECT_FALSE(Converter::Read(nullptr));
    EXPECT_TRUE(Converter::Write(std::nullopt).isNull());
    // A num that is null is an error, unlike one that is missing, and so is an entry that is
    // neither an object nor null.
    for (const char* text : { R"([{"name":"a","num":null}])", R"([{"name":"a","num":"x"}])", "[1]", "{}", "1" }) {
        EXPECT_THROW(Converter::Read(Json::parse(text)), Error) << text;
        EXPECT_THROW(RewardPackContainer::JsonArrayToContainer(Json::parse(text), "mail"), Error) << text;
    }
}
