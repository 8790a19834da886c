// Over many packs each card comes as often as the game's tables say.
#include "base/GameConfig.h"
#include "engine/run/Random.h"
#include "tests/game/cards/CardPhone.h"
#include <cmath>

// All ways in which a pack may be filled, with their chances. Cards of one tag are equal here.
class PackChances {
public:
    // Both numbers are needed for the spread: the variance is ofSquares - mean * mean. A tag that
    // gives 0 or 2 cards with equal chance has mean 1 and ofSquares 2, so its variance is 1.
    struct Sum {
        double mean = 0, ofSquares = 0; // mean number of cards in one pack, and mean of its square
    };
    QMap<QString, Sum> sums; // by tag

    // Default items are read from the pack's own pond alone, not from ponds nested in it. Fill
    // needs both m_first and m_chances, so it comes last.
    PackChances(const QString& pond, int createCount, const QMap<QString, QStringList>& cards)
        : m_createCount(createCount), m_cards(cards)
    {
        for (const TableRow row : GameConfig::GetTable("Lootable_CollectCards"))
            if (row.Text("LootTable_Name") == pond)
                for (const char* column : { "Default_Item1", "Default_Item2" })
                    if (row.Has(column))
                        m_first << row.Text(column);
        AddTags(pond, 1);
        Fill({}, 1, 0);
    }

private:
    // Flattens nested ponds into chances by tag. A name without cards is taken for another pond:
    // weights 3 and 1 in a pond reached with chance .5 add .375 and .125.
    void AddTags(const QString& pond, double chance)
    {
        QMap<QString, int> weights;
        int sum = 0;
        for (const TableRow row : GameConfig::GetTable("Lootable_CollectCards"))
            for (int i = 1; i <= 6 && row.Text("LootTable_Name") == pond; ++i)
                if (const int weight = row.Text("Chance_" + std::to_string(i)).toInt()) {
                    weights[row.Text("Item_" + std::to_string(i))] += weight;
                    sum += weight;
                }
        for (const auto& [name, weight] : weights.asKeyValueRange())
            if (m_cards.contains(name))
                m_chances[name] += chance * weight / sum;
            else
                AddTags(name, chance * weight / sum);
    }

    // Walks the tree of outcomes; each branch owns its copy of drawn. Count plus tries never
    // exceeds m_createCount, so a pack is full only when no try is left.
    void Fill(QMap<QString, int> drawn, double chance, int tries)
    {
        auto count = [&] { return std::accumulate(drawn.begin(), drawn.end(), 0); };
        if (!tries && count() < m_createCount) {
            for (const QString& tag : m_first)
                if (drawn[tag] < m_cards[tag].size() && count() < m_createCount)
                    ++drawn[tag];
            // In a pack of 4 with one default tag, 1 card comes first and 3 tries follow. If one
            // try fails, 3 cards are there, and the next round starts with the default tag again.
            tries = m_createCount - count();
        }
        // Failed tries could prolong a branch again and again, so a very unlikely one is closed
        // with the cards it has.
        if (count() == m_createCount || chance < 1e-9) {
            for (const auto& [tag, cards] : drawn.asKeyValueRange()) {
                sums[tag].mean += chance * cards;
                sums[tag].ofSquares += chance * cards * cards;
            }
            return;
        }
        for (const auto& [tag, share] : m_chances.asKeyValueRange()) {
            auto next = drawn;
            if (next[tag] < m_cards[tag].size()) // if the tag has no card left, the try gives nothing
                ++next[tag];
            Fill(next, chance * share, tries - 1);
        }
    }

    const int m_createCount;
    const QMap<QString, QStringList>& m_cards;
    QStringList m_first; // tags of which every pack has a card
    QMap<QString, double> m_chances;
};

struct CardDrawTest : CardPhoneTest {};

TEST_F(CardDrawTest, CardsComeAsOftenAsTheTablesSay)
{
    begin();
    chance().seed(8);
    constexpr int packs = 100'000;
    QMap<QString, QStringList> cards; // by tag
    for (const TableRow row : GameConfig::GetTable("CollectCards"))
        if (row.Text("Type") == "common")
            cards[row.Text("Tag")] << row.Text("Prefab");
    for (const char* kind : { "Pack1", "Pack2", "Pack3", "Pack4", "Pack5" }) {
        SCOPED_TRACE(kind);
        const auto& pack = *album().Pack(QString("Season_") + kind);
        QHash<QString, int> came;
        for (int i = 0; i < packs; ++i)
            for (const QString& card : album().Draw(pack))
                ++came[card];

        const auto all = PackChances(QString("Lootable_Season1_") + kind, pack.createCount, cards).sums;
        for (const auto& [tag, names] : cards.asKeyValueRange()) {
            // A tag that the pond can't give has no entry and reads as zeros, so the check below
            // then allows none of its cards.
            const auto [mean, ofSquares] = all[tag];
            const int sum
                = std::accumulate(names.begin(), names.end(), 0, [&](int sum, auto& name) { return sum + came[name]; });
            // Chance leaves five times the usual deviation once in a million.
            EXPECT_NEAR(sum, packs * mean, 5 * std::sqrt(packs * (ofSquares - mean * mean)) + .5) << tag.toStdString();
            // Within a tag all cards are equally likely. Of 900 cards in a tag of 9, each should
            // come 100 times, give or take 5 * 9.4 + .5.
            const double each = 1. / names.size();
            for (const QString& name : names)
                EXPECT_NEAR(came[name], sum * each, 5 * std::sqrt(sum * each * (1 - each)) + .5) << name.toStdString();
        }
    }
}
