// Over many packs each card comes as often as the game's tables say.
#include "base/GameConfig.h"
#include "engine/Random.h"
#include "tests/game/cards/CardPhone.h"
#include <cmath>

struct CardDrawTest : CardPhoneTest {};

// All weights of a pack name tags of at least as many cards as it holds, so that every draw finds one.
TEST_F(CardDrawTest, CardsComeAsOftenAsTheTablesSay)
{
    begin();
    chance().seed(8);
    constexpr int packs = 100'000;
    QHash<QString, QString> tags; // by card
    QHash<QString, int> cardsOf;  // by tag
    for (const TableRow row : GameConfig::GetTable("CollectCards"))
        if (row.Text("Type") == "common") {
            tags[row.Text("Prefab")] = row.Text("Tag");
            ++cardsOf[row.Text("Tag")];
        }
    for (const TableRow pond : GameConfig::GetTable("Lootable_CollectCards")) {
        const QString name = "Season_" + pond.Text("LootTable_Name").section('_', -1);
        SCOPED_TRACE(name.toStdString());
        const auto& pack = *album().Pack(name);
        const int inPack = pack.createCount;
        double sum = 0, sure = 0;
        QHash<QString, double> weights, first;
        for (const char* place : { "1", "2", "3", "4", "5", "6" }) {
            const QString tag = pond.Text(std::string("Item_") + place);
            weights[tag] += pond.Text(std::string("Chance_") + place).toInt();
            sum += pond.Text(std::string("Chance_") + place).toInt();
            if (const QString given = pond.Text(std::string("Default_Item") + place); !given.isEmpty()) {
                ++first[given];
                ++sure;
            }
        }

        QHash<QString, int> came, cameOf;
        for (int i = 0; i < packs; ++i)
            for (const QString& card : album().Draw(pack)) {
                ++came[card];
                ++cameOf[tags[card]];
            }

        // Five times the usual deviation: once in a million.
        const auto expectNear = [](int count, double chance, double times, double sure, const QString& what) {
            const double usual = std::sqrt(times * chance * (1 - chance));
            EXPECT_NEAR(count, times * chance + sure, 5 * usual + .5) << what.toStdString();
        };
        const double free = packs * (inPack - sure);
        for (const auto& [tag, cards] : cardsOf.asKeyValueRange()) {
            ASSERT_GE(cards, inPack);
            expectNear(cameOf[tag], weights[tag] / sum, free, packs * first[tag], tag);
        }
        for (const auto& [card, tag] : tags.asKeyValueRange())
            expectNear(came[card], 1. / cardsOf[tag], cameOf[tag], 0, card);
    }
}
