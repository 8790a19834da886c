/*
 * Turns the rows of the item table into MergeItemDefinition objects, which the lookups hand out as
 * plain pointers. LoadDefinition() has to run first: it empties the store and the chains, then
 * makes one item for each named row and links it to its chain. LoadBaseData() reads the category
 * before anything else, because that decides into which fields the shared columns go, and passes
 * the row on to LoadProducing() and LoadForFeatures().
 */
#include "game/items/MergeItemDefinition.h"
#include "base/GameConfig.h"
#include "engine/wiring/Single.h"
#include "game/items/MergeItemChain.h"
#include "game/items/RewardText.h"
#include "game/items/VariableConfig.h"
#include "sdk/core/data/ConvertExtensions.h"
#include <QHash>
#include <memory>

using Quelto::ConvertExtensions::GetEnumValue, Quelto::ConvertExtensions::Parse;

namespace {
struct ItemTable {
    // The only owner. Each item has its own allocation, so the pointers in the other containers
    // stay good while the vector grows.
    std::vector<std::unique_ptr<MergeItemDefinition>> owned;
    QList<const MergeItemDefinition*> all;
    QHash<QString, const MergeItemDefinition*> byName;
    QHash<int, QList<const MergeItemDefinition*>> byCategory;
};
constexpr const char* table = "MergeObjectConfig";

struct Variables : VariableConfig {
    Variables() : VariableConfig(table) {}
};
const VariableConfig& variables() { return single<Variables>(); }
}

const MergeItemDefinition* MergeItemDefinition::Find(const QString& prefabName)
{
    return single<ItemTable>().byName.value(prefabName);
}

const QList<const MergeItemDefinition*>& MergeItemDefinition::All() { return single<ItemTable>().all; }

QList<const MergeItemDefinition*> MergeItemDefinition::OfCategory(MergeItemCategoryType category)
{
    return single<ItemTable>().byCategory.value(category);
}

void MergeItemDefinition::LoadDefinition()
{
    // Frees the former items, so pointers from an earlier load are dead from here on; the chains
    // still point at them and are cleared next.
    auto& items = single<ItemTable>() = {};
    MergeItemChain::Clear();
    for (const TableRow row : GameConfig::GetTable(table)) {
        const QString name = row.Text("PrefabName");
        // Of rows with the same name the first one counts and later ones are reported; rows
        // without a name are passed over silently.
        if (items.byName.contains(name))
            GameConfig::ReportRepeatedKey(table, name);
        if (name.isEmpty() || items.byName.contains(name))
            continue;
        auto* item = items.owned.emplace_back(std::make_unique<MergeItemDefinition>()).get();
        item->LoadBaseData(row);
        if (row.Has("Categories"))
            items.byCategory[item->CategoryType] << item;
        items.all << item;
        items.byName[name] = item;
        if (item->HasChain()) {
            // AddToChain() picks the slot by ChainPosition, so this is set first. For a level
            // without a slot ChainObj stays null, though HasChain() is true.
            item->ChainPosition = item->Level;
            item->ChainObj = MergeItemChain::AddToChain(item);
        }
    }
}

// A column may hold two numbers, "3;5", where the kind of item has two fields for it.
void MergeItemDefinition::Read(const TableRow& row, const char* column, std::initializer_list<int*> fields) const
{
    const QString text = row.Text(column);
    const auto parts = fields.size() > 1 ? text.split(';') : QStringList(text);
    // Given two fields, "3;5" fills them with 3 and 5; a part that yields no number leaves its
    // field as it was. For a container, the number goes through the variable that is asked for by
    // the column's name.
    for (qsizetype i = 0; auto* field : fields)
        if (const auto value = Parse<int>(parts.value(i++)))
            *field = CategoryType == container ? variables().GetCachedVariableInt(column, *value) : *value;
}

static MergeRewardItem readReward(const TableRow& row, const char* column)
{
    return RewardText::TryParseMergeRewardItem(row.Text(column)).value_or(MergeRewardItem());
}

void MergeItemDefinition::LoadBaseData(const TableRow& row)
{
    CategoryType = GetEnumValue<MergeItemCategoryType>(row.Text("Categories")); // tells how to read other columns
    row.Read("ItemID", ItemId);
    row.Read("PrefabName", PrefabName);
    WindowType = GetEnumValue<MergeItemWindowType>(row.Text("WindowType"));
    row.Read("Level", Level);
    row.Read("Rarity", RarityType);
    row.Read("Hierarchy", Hierarchy);
    CanSelect = row.IsX("Can Select");
    CanMove = row.IsX("Can Move");
    CanMerge = row.IsX("Can Merge");
    NeedEnergy = row.IsX("NeedEnergy");

    Read(row, "PriceCoins", { &PriceCoins });
    Read(row, "PriceGems", { &PriceGems });
    Read(row, "SellValue", { &SellValue });
    Read(row, "Dupe Cost", { &BubbleUnlockCost });
    Read(row, "unlockcost", { &UnLockCost });
    Read(row, "ResetCDCost", { &FinishChargeCost });

    row.Read("Default Output", MergeOutputPrefab);
    fixedSpawnList = RewardText::ParseList(row.Text("FixdSpawn"));
    // This one is a float, so it can't go through the member Read(), which fills whole numbers,
    // and asks for its variable here.
    if (row.Read("Bubble_equl", BubbleEqul) && CategoryType == container)
        BubbleEqul = variables().GetCachedVariableFloat("Bubble_equl", BubbleEqul);
    Read(row, "BubbleBreakTime", { &DieTime });
    row.Read("BubbleDieCoin", BubbleDieOutputPrefab);

    LoadProducing(row);
    LoadForFeatures(row);

    row.Read("Key - Name", locKey_Name);
    row.Read("Key - Desc", locKey_Description);
    row.Read("Key - Chain", locKey_Chain);
    row.Read("Key-GiftName", KeyGiftName);
    row.Read("Key-Output", locKey_Output);
}

void MergeItemDefinition::LoadProducing(const TableRow& row)
{
    const bool isAuto = CategoryType == produced || CategoryType == swallowZ, isDual = CategoryType == dualSkills;
    // Sorts a column's value by what sets the producer off: "3;5" gives a dualSkills item 3 by tap
    // and 5 by itself; a lone 4 goes to the _Auto field of a produced or swallowZ item, and to the
    // tap field of the others.
    const auto readCharge = [&](const char* column, int& byTap, int& byItself) {
        if (isDual)
            Read(row, column, { &byTap, &byItself });
        else
            Read(row, column, { isAuto ? &byItself : &byTap });
    };
    // A modelSwitch has one count for each of its two pools, so its CanSpawnCountByOneCharge stays
    // 0.
    if (CategoryType == modelSwitch)
        Read(row, "CreateCount", { &ModelSwitchSpawnCount1, &ModelSwitchSpawnCount2 });
    else
        readCharge("CreateCount", CanSpawnCountByOneCharge, CanSpawnCountByOneCharge_Auto);
    readCharge("LoopTime", TotalChargeCount, TotalChargeCount_Auto);
    readCharge("LoopCD", ChargeLoopCDSecond, ChargeLoopCDSecond_Auto);
    const auto ponds = row.Text("Pond").split(';');
    // A modelSwitch keeps PondId empty and takes its pools from "A;B"; unless the cell has two
    // parts, neither is set.
    if (CategoryType != modelSwitch)
        row.Read("Pond", PondId);
    else if (ponds.size() > 1) {
        ModelSwitchPondID1 = ponds[0];
        ModelSwitchPondID2 = ponds[1];
    }
    row.Read("AutomaticOutput", autoSpawnPrefab);
    Read(row, "BoxOpenTime", { &BoxOpenTime });
    row.Read("DieCreate", DieCreatePrefab);
    // One column, three meanings: the category picks the field, and the other two stay 0.
    Read(row, "Parameters",
        { CategoryType == modelSwitch      ? &ModelSwitchCDTime
                : CategoryType == nocdbuff ? &BuffSeconds
                                           : &SpeedUpSenconds });
    for (const auto& part : row.Parts("UnlockChapter")) {
        const auto pieces = part.split(',');
        // "12,Loot_A" files the pool Loot_A under level 12. Parts of another form are skipped, and
        // of two with the same level the later one wins.
        if (const auto chapter = Parse<int>(pieces[0]); chapter && pieces.size() == 2 && !pieces[1].isEmpty())
            taskBoxPondDict[*chapter] = pieces[1];
    }
    for (const auto& part : row.Parts("EatenProps"))
        if (const auto food = RewardText::TryParseMergeRewardItem(part)) {
            // Both lists grow in step, because a food and its count belong together by index.
            swallowPondIdList << food->name;
            swallowCountList << food->num;
        }
    Strength = readReward(row, "Strength");
    NeedShowChargeIcon = row.IsTrue("LightningDisplay");
    NeedShowParticle = row.IsTrue("StarDisplay");
    NeedShowSpawnEffect = row.IsTrue("OutputDisplay");
    NeedShowSwallowIcon = row.IsTrue("EatenDisplay");
}

void MergeItemDefinition::LoadForFeatures(const TableRow& row)
{
    row.Read("ContainerChain", ContainerChainLevel);
    row.Read("OutputChain", OutputChainLevel);
    Read(row, "BPexp", { &BatterPassExp });
    row.Read("TopStoreLevel", TopStoreLevel);
    NeedJoinCollection = row.IsTrue("IllustrationJoin");
    BookUnlockReward = readReward(row, "PrefabUnlockReward");
    row.Read("BookType", bookType);
    isOfEvent = row.Has("Board");
    row.Read("SameKind", SameKind);
    row.Read("ShopRandomBagID", ShopRandomBagID);
    row.Read("GemsRandomBagID", GemsRandomBagID);
    row.Read("CoinsRandomBagID", CoinsRandomBagID);
    originList = row.Parts("Origin");
}

// The whole chain decides, not this item alone: one producer among the members rules it out for
// all of them, and a chain of nothing but chests is ruled out too.
bool MergeItemDefinition::IsCanUseSplitUpAndUniversal() const
{
    const auto isGoods
        = [](const auto* item) { return item->CategoryType == simple || item->CategoryType == finiteContainer; };
    const auto isSimple = [](const auto* item) { return item->CategoryType == simple; };
    if (!ChainObj || !isGoods(this))
        return false;
    const auto members = ChainObj->Items();
    return std::all_of(members.begin(), members.end(), isGoods)
        && std::any_of(members.begin(), members.end(), isSimple);
}
