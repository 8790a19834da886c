/*
 * Reads the table of gift packages into one shared list and answers lookups from it. Init must run
 * before a lookup can find anything, and it clears the list first, so pointers from an earlier
 * Find don't outlive a second Init. Pack turns a row into what the purchase code sells.
 */
#include "game/shop/goods/GiftPackageDefinition.h"
#include "base/GameConfig.h"
#include "engine/wiring/Single.h"
#include "game/items/RewardText.h"
#include "game/shell/GameManager.h"

constexpr auto tableName = "MergeGiftBagConfig";

namespace {
struct GiftTable {
    QList<GiftPackageDefinition> rows;
};
}

static GiftPackageType typeOf(const QString& text)
{
    using T = GiftPackageType;
    // Words can share a type: "novice" and "novice2" both give NovicePackage. Case matters, and an
    // unknown or empty word gives WeeklyCard without a report.
    static const QHash<QString, T> types {
        { "weeklyCard", T::WeeklyCard },
        { "MonthlyCard", T::MonthlyCard },
        { "novice", T::NovicePackage },
        { "novice2", T::NovicePackage },
        { "dressUp", T::DressUpPackage },
        { "gourmet", T::GourmetPackage },
        { "general_1", T::General1Package },
        { "general_2", T::General2Package },
        { "general_3", T::General3Package },
        { "general_4", T::General4Package },
        { "push1", T::Push1Package },
        { "usual", T::CommomPackage },
        { "supreme", T::SupremePackage },
        { "daily", T::Daily },
        { "Dundaily", T::Daily },
        { "dungeon1", T::Dungeon1 },
        { "dungeon2", T::Dungeon2 },
        { "dungeon3", T::Dungeon3 },
    };
    return types.value(text, T::WeeklyCard);
}

PayPackDefinition GiftPackageDefinition::Pack() const
{
    const Rewards all = ItemRewardList + CoinOrGemRewardList;
    // All or nothing: if CanGive refuses the joined list, RewardItems is empty while SaveID and
    // Cost stay. canBeSold() in GiftPackageManager.cpp reads the empty list as "not for sale".
    return { .SaveID = SaveID,
        .PayIdText = PayIdText,
        .RewardItems = GameManager::Instance().CanGive(all) ? all : Rewards(),
        .Cost = Cost };
}

void GiftPackageDefinition::Init()
{
    auto& rows = single<GiftTable>().rows;
    rows.clear();
    for (const TableRow row : GameConfig::GetTable(tableName)) {
        GiftPackageDefinition package;
        if (!row.Read("ID", package.GiftId))
            continue;
        // Find searches the rows added so far, so the first row with an ID wins, and later ones
        // are reported and dropped.
        if (Find(package.GiftId)) {
            GameConfig::ReportRepeatedKey(tableName, row.Text("ID"));
            continue;
        }
        package.GiftType = typeOf(row.Text("BagType"));
        row.Read("PagName", package.GiftName);
        row.Read("PagPic", package.GiftViewIcon);
        row.Read("PagEntrancePic", package.MainViewIcon);
        row.Read("Unlock", package.Unlock);
        package.CoinOrGemRewardList = RewardText::ParseList(row.Text("Reward1"));
        // The six cells are joined in column order. Reward1 is kept apart, because Pack puts it
        // behind the items.
        for (const char* cell : { "Reward2", "Reward3", "Reward4", "Reward5", "Reward6", "Reward7" })
            package.ItemRewardList += RewardText::ParseList(row.Text(cell));
        row.Read("Save ID", package.SaveID);
        row.Read(PayPackDefinition::PayIdColumn, package.PayIdText);
        row.Read("OriginalPrice", package.OriginalPrice);
        row.Read("Cost", package.Cost);
        row.Read("Continued", package.DisappearTime);
        rows << package;
    }
}

const GiftPackageDefinition* GiftPackageDefinition::Find(int giftId)
{
    const auto& rows = All();
    // The result points into the shared list, so it holds only until the list changes.
    const auto found = std::ranges::find(rows, giftId, &GiftPackageDefinition::GiftId);
    return found == rows.end() ? nullptr : &*found;
}

const QList<GiftPackageDefinition>& GiftPackageDefinition::All() { return single<GiftTable>().rows; }
