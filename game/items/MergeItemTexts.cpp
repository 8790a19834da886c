// What an item is called, and what is said of it.
#include "base/Localization.h"
#include "game/items/LootTable.h"
#include "game/items/MergeItemDefinition.h"

using Localization::Translate;

namespace {
struct Wrapping { // a box or chest whose name tells what is inside
    const char *begin, *end, *text;
};
// The first row that fits wins. An empty `begin` fits every name, so for "Boxed" the ending alone
// decides.
constexpr Wrapping wrappings[]
    = { { "", "Boxed", "itemBoxed" }, { "Reward", "Box", "RewarditemBox" }, { "Reward", "Chest", "RewarditemChest" } };
}

static const Wrapping* wrappingOf(const QString& key)
{
    for (const auto& one : wrappings)
        if (key.startsWith(one.begin) && key.endsWith(one.end))
            return &one;
    return nullptr;
}

static QString contentOf(const MergeItemDefinition& box)
{
    const auto* pool = LootTable::Find(box.PondId);
    const auto* first = pool && pool->HasMergeRewardItem()
        ? MergeItemDefinition::Find(pool->rewardItemsList().first().rewardItem.ShowRewardPrefabName())
        : nullptr;
    return first ? Translate(first->ChainID()) : "???";
}

QString MergeItemDefinition::GetTranslatedItemName() const
{
    const auto* wrapping = wrappingOf(PrefabName);
    return wrapping ? Translate(QString("Obj/Name/") + wrapping->text, { contentOf(*this) }) : Translate(locKey_Name);
}

// Goes from special names to the general case; the order matters, as one name may fit several
// tests.
QString MergeItemDefinition::GetTranslatedItemDesc() const
{
    if (PrefabName == "MagicWand")
        return Translate("Obj/Desc/MagicWand");
    if (PrefabName.startsWith("UniversalPrefb"))
        return Translate(
            PrefabName == "UniversalPrefb_3" ? "Obj/Desc/UniversalPrefbMax" : "Obj/Desc/UniversalPrefbGenerally");
    // Boosters pass on to the next test even when their name ends in "Boxed", so that their text
    // gets the number from Strength.
    if (const auto* wrapping = wrappingOf(PrefabName); wrapping && !PrefabName.startsWith("Booster"))
        return Translate(QString("Obj/Desc/") + wrapping->text, { contentOf(*this) });
    for (const char* begin : { "Booster", "Diamonds_", "Coins_", "EXP_", "Energy_" })
        if (PrefabName.startsWith(begin))
            return Translate(locKey_Description, { QString::number(Strength.num) });
    // Dividing by 60. keeps fractions: 90 seconds read "1.5".
    if (CategoryType == nocdbuff)
        return Translate(locKey_Description, { QString::number(BuffSeconds / 60.) });
    // An item alone in its chain isn't called the best, unless it is a container, where the lack
    // of a merge output is enough.
    const char* key = CategoryType == container
        ? (IsMaxLevel() ? "Obj/Desc/ItemsMax" : "Obj/Chain/Itemscreate")
        : (IsBestOfItsKind() ? "Obj/Desc/ItemsMax1" : "Obj/Desc/ItemsGenerally");
    return Translate(key, { GetTranslatedItemName(), Translate(locKey_Description) });
}

QString MergeItemDefinition::GetTranslatedChainName() const
{
    for (const auto& [begin, end, text] : wrappings) {
        const QString ending = QString(begin) + end; // "Blender_RewardBox" holds the chain of "Blender_1"
        if (!PrefabName.endsWith(ending))
            continue;
        const auto* first = Find(PrefabName.chopped(ending.size()) + "1");
        const bool isNamed = first && !first->locKey_Name.isEmpty();
        return Translate(QString("Obj/Name/") + text, { isNamed ? Translate(first->ChainID()) : "???" });
    }
    return Translate(locKey_Chain);
}
