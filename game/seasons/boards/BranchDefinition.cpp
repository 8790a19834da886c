#include "game/seasons/boards/BranchDefinition.h"
#include "base/GameConfig.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/items/RewardText.h"
#include "game/shell/GameManager.h"

using BranchOrders = QList<BranchDefinition>;

namespace {
struct AllBranchOrders : QMap<MergeLevelType, BranchOrders> {};
}

std::optional<MergeLevelType> BranchDefinition::BoardOf(const QString& activityType)
{
    using L = MergeLevelType;
    static const QMap<QString, L> boards {
        { "spurline1", L::branch1 },
        { "spurline2", L::branch_halloween },
        { "spurline3", L::branch_christmas },
        { "spurline4", L::branch_SpurLine4 },
        { "spurline5", L::branch_SpurLine5 },
        { "spurline6", L::branch_SpurLine6 },
        { "spurline7", L::branch_SpurLine7 },
        { "spurline8", L::branch_SpurLine8 },
        { "festival1", L::halloween },
        { "festival2", L::christmas },
        { "festival3", L::lover },
        { "festival4", L::thanksgiving },
        { "festival5", L::newYear },
    };
    const auto found = boards.constFind(activityType.toLower());
    return found == boards.end() ? std::nullopt : std::optional(*found);
}

void BranchDefinition::Init()
{
    auto& all = single<AllBranchOrders>();
    all.clear();
    for (const char* table : { "MergeSpurLine", "MergeFestival" })
        for (const TableRow row : GameConfig::GetTable(table)) {
            const auto board = BoardOf(row.Text("ActivityType"));
            const QString id = row.Text("ID");
            if (!board)
                continue;
            if (Find(*board, id)) {
                GameConfig::ReportRepeatedKey(table, id);
                continue;
            }
            all[*board] << BranchDefinition { { id, row.Text("Picture Name"), row.Text("CharacterPic"),
                                                  row.Text("Text"),
                                                  BoardOrder::Servable(*board, RewardText::ReadCells(row, "Aim", 2)),
                                                  RewardText::ReadCells(row, "Reward", 2) },
                row.Parts("Next") };
        }
}

const BranchOrders& BranchDefinition::Of(MergeLevelType board) { return single<AllBranchOrders>()[board]; }

const BranchDefinition* BranchDefinition::Find(MergeLevelType board, const QString& id)
{
    const auto& all = Of(board);
    const auto found = std::ranges::find(all, id, [](auto& one) { return one.order.id; });
    return found == all.end() ? nullptr : &*found;
}

int BranchDefinition::Points() const
{
    int points = 0;
    for (const auto& reward : order.rewardItemList)
        points += reward.IsRewardBranchPoint() ? reward.num : 0;
    return points;
}

QList<BoardOrder> BranchDefinition::Orders(MergeLevelType board, const QStringList& open)
{
    QList<BoardOrder> orders;
    for (const QString& id : open)
        if (const auto* one = Find(board, id))
            orders << one->order;
    return orders;
}

std::optional<BoardOrders::Delivered> BranchDefinition::Deliver(
    MergeLevelType board, const QString& id, QStringList& open)
{
    const auto* one = open.contains(id) ? Find(board, id) : nullptr;
    auto& boards = MergeLevelManager::Instance();
    if (!one || !boards.HasItems(board, one->order.needItemList))
        return {};
    open.removeOne(one->order.id);
    for (const QString& next : one->nextIdList)
        if (!open.contains(next))
            open << next;
    const Rewards& rewards = one->order.rewardItemList;
    Rewards goods = rewards;
    // The season or festival counts its points itself.
    goods.removeIf([](auto& reward) { return reward.IsRewardBranchPoint(); });
    GameManager::Instance().GiveRewardItem(
        goods, "CompleteBranck", {}, { .needFlyCurrency = false, .needRefresh = false });
    return BoardOrders::Delivered { boards.RemoveDateFromMap(board, one->order.needItemList), rewards };
}
