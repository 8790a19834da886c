/*
 * Derives the order of the collection book from the item definitions and answers what a shelf or
 * volume shows: name, cover, colours and finds. The tree of shelves, volumes and chains is built
 * at the first call of All() and kept; FindGroup and HasGift walk that same tree. What the player
 * has found is not stored in it: Count asks BookSaveSystem afresh at each call, so the tree needs
 * no update when an item is found.
 */
#include "game/menu/book/MergeItemBookType.h"
#include "base/Localization.h"
#include "game/items/MergeItemChain.h"
#include "game/items/MergeItemDefinition.h"
#include "game/menu/book/BookSaveSystem.h"

using Localization::Translate;

// The names of the volumes, shelf by shelf. On a shelf that isn't listed here, the volumes have numbers.
static const QHash<QString, QStringList> names {
    { "2",
        { "Obj/Dungeon/Dungeon1Title", "Obj/Dungeon/Dungeon2Title", "Obj/Dungeon/Dungeon3Title",
            "Obj/Dungeon/Dungeon4Title", "Obj/Dungeon/Dungeon5Title", "Obj/DailyEvent/DailyEvent1Title",
            "Obj/DailyEvent/DailyEvent3Title", "Obj/DailyEvent/DailyEvent4Title", "Obj/DailyEvent/DailyEvent5Title",
            "Obj/DailyEvent/DailyEvent6Title", "Obj/DailyEvent/DailyEvent7Title",
            "Obj/DailyEvent/DailyEvent8Title" } }, // DailyEvent2 has no volume: its goods are the town's own
    { "3",
        { "Obj/SpurLine/SpurLine4Title", "Obj/SpurLine/SpurLine5Title", "Obj/SpurLine/SpurLine6Title",
            "Obj/SpurLine/SpurLine7Title", "Obj/SpurLine/SpurLine8Title" } },
    { "4",
        { "Obj/Festival/Festival1Title", "Obj/Festival/Festival2Title", "Obj/Festival/Festival3Title",
            "Obj/Festival/Festival4Title", "Obj/Festival/Festival5Title" } },
    { "5",
        { "Obj/Chain/Energy", "Obj/Chain/Coins", "Obj/Chain/Diamonds", "Obj/Chain/EXP", "Obj/Chain/Booster",
            "Obj/Chain/TimeBooster", "Obj/Chain/SubEXP" } },
};

// The items on the covers, by volume. A volume that isn't listed here shows the best item of its first chain.
static const QHash<QString, QString> covers { { "1_2", "Lamp_7" }, { "1_3", "CoffeeCup_4" },
    { "1_4", "GardeningToolBox_4" }, { "1_5", "ToolBox_2" }, { "1_10", "Tableware_8" }, { "1_11", "Fridge_4" },
    { "1_12", "Heating_3" }, { "1_13", "SushiCraft_2" }, { "1_14", "Oven_6" }, { "1_15", "FoodTruck_5" },
    { "1_16", "IceMachine_3" }, { "1_17", "SnackStorage_11" }, { "2_3", "LoveTree_4" }, { "2_6", "Recipe_1" },
    { "2_10", "Pollution_4" }, { "3_1", "Seaside_12" }, { "3_3", "Sewingtools_2" }, { "3_4", "SchoolBook_2" },
    { "3_5", "CardioEquipment_12" }, { "4_1", "Pumpkin_5" }, { "4_2", "WinterFair_5" }, { "4_3", "Valentine_5" },
    { "4_4", "TGShopcar_1" }, { "4_5", "SFDoor_1" }, { "5_7", "SubEXP_3" } };

static QString shelfTitle(const QString& shelf) { return Translate("UI/Book/Title" + shelf); }

// The id "2_3" gives the third name of shelf 2, Dungeon3Title. Shelf 1 has no list, so "1_3"
// becomes the shelf's title followed by 3.
QString BookGroup::Name() const
{
    const auto [shelf, number] = std::pair(id.section('_', 0, 0), id.section('_', 1));
    if (!names.contains(shelf))
        return shelfTitle(shelf) + ' ' + number;
    // value() gives an empty string for a number outside the list, so "2_13" is shown as the plain
    // text "name2_13".
    const QString name = names[shelf].value(number.toInt() - 1);
    return name.isEmpty() ? "name" + id : Translate(name);
}

// The fallback is worked out even if the volume is listed in covers, so the first chain must exist
// and hold an item. shelvesOf sees to that: it makes a volume together with a chain whose first
// item it has just read.
QString BookGroup::Icon() const { return covers.value(id, chains[0]->Items().last()->PrefabName); }

UiRamp BookGroup::Ramp() const
{
    const auto& c = palette();
    const QList<UiRamp> ramps { c.coral, c.honey, c.teal, c.berry, c.blue, c.green };
    // Volumes in a row take colours in a row, and a shelf begins one colour after the shelf before
    // it: "1_1" gives 6 % 6, coral; "1_2" and "2_1" give 7 % 6, honey.
    return ramps[(id.section('_', 0, 0).toInt() + id.section('_', 1).toInt() + 4) % ramps.size()];
}

BookGroup::Finds BookGroup::Count() const
{
    Finds finds;
    for (const auto* chain : chains)
        for (const auto* item : chain->Items()) {
            const auto state = BookSaveSystem::Instance().State(item->PrefabName);
            finds.all += 1;
            // An item past Unlock still counts as found, but its gift no longer waits.
            finds.found += state >= MergeItemDiscoveryState::Unlock;
            finds.hasGift |= state == MergeItemDiscoveryState::Unlock;
        }
    return finds;
}

// Adds what it doesn't find, so the list keeps the order of first appearance. The reference points
// into the list: use it before another element is added.
template <class T> static T& ofId(QList<T>& all, const QString& id)
{
    const auto found = std::find_if(all.begin(), all.end(), [&](const T& one) { return one.id == id; });
    return found == all.end() ? all.emplaceBack(T { .id = id }) : *found;
}

static QList<MergeItemBookType> shelvesOf(const QList<const MergeItemDefinition*>& items)
{
    QList<MergeItemBookType> shelves;
    for (const auto* item : items) {
        // An item counts if its bookType has exactly two parts and the first item of its chain
        // belongs in the collection; that first item decides for the whole chain.
        const auto place = item->bookType.split('_');
        if (place.size() != 2 || !item->ChainObj || !item->ChainObj->Items().value(0)->NeedJoinCollection)
            continue;
        auto& volume = ofId(ofId(shelves, place[0]).groups, item->bookType);
        if (!volume.chains.contains(item->ChainObj))
            volume.chains << item->ChainObj;
    }
    // Sorted by number, as text would put "10" before "2". Volumes and chains keep the order in
    // which the items name them.
    std::ranges::sort(shelves, {}, [](const auto& shelf) { return shelf.id.toInt(); });
    return shelves;
}

const QList<MergeItemBookType>& MergeItemBookType::All()
{
    struct Shelves {
        QList<MergeItemBookType> all;
    };
    auto& shelves = single<Shelves>().all;
    // An empty result isn't final: after a call that came before the items were loaded, the next
    // one tries again.
    if (shelves.isEmpty())
        shelves = shelvesOf(MergeItemDefinition::All());
    return shelves;
}

// The pointer leads into the list kept by All(), so a caller may hold on to it as long as that
// list stays unchanged.
const BookGroup* MergeItemBookType::FindGroup(const QString& id)
{
    for (const auto& shelf : All())
        for (const auto& volume : shelf.groups)
            if (volume.id == id)
                return &volume;
    return nullptr;
}

bool MergeItemBookType::HasGift()
{
    return std::ranges::any_of(All(), [](const auto& shelf) {
        return std::ranges::any_of(shelf.groups, [](const auto& volume) { return volume.Count().hasGift; });
    });
}

QString MergeItemBookType::Title() const { return shelfTitle(id); }
