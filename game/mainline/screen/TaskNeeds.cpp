#include "game/mainline/screen/TaskNeeds.h"
#include "base/AssetSystem.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/mainline/screen/TaskItemNeed.h"
#include "ui/widgets/layout/IconRoot.h"

void TaskNeeds::Add(const MergeRewardItem& item, const QString& cell, QQuickItem* row)
{
    m_cells << qobject_cast<TaskItemNeed*>(AssetSystem::Instance().Instantiate(cell, row));
    m_cells.last()->setProperty("board", int(m_board));
    m_cells.last()->Init(item, m_board);
}

void TaskNeeds::Init(const Rewards& items, MergeLevelType board, QQuickItem* row, const UiRamp& colour)
{
    m_board = board;
    for (const auto& item : items) {
        Add(item, "TaskItemNeed", row);
        m_cells.last()->colour = colour;
    }
}

const QStringList TaskNeeds::stands { "", "TaskItemStand", "TaskItemScore" };

void TaskNeeds::InitEvent(MergeLevelType board, QQuickItem* room, const QStringList& cells)
{
    constexpr int mostPlaces = 10;
    m_board = board;
    const auto& event = *BoardOrders::Of(board);
    const int target = event.Score(board).target;
    if (target > 0)
        Add({ IsBranch(board) ? "SubEXP" : "Love", target }, cells[2], room);
    const auto wanted = target > 0 ? Rewards() : event.Open(board).value(0).needItemList;
    const int pieces
        = std::accumulate(wanted.begin(), wanted.end(), 0, [](int sum, auto& item) { return sum + item.num; });
    const bool isEach = !cells[0].isEmpty() && pieces <= mostPlaces;
    for (const auto& item : wanted)
        for (int i = 0; i < (isEach ? item.num : 1); ++i)
            Add({ item.name, isEach ? 1 : item.num }, isEach ? cells[0] : cells[1], room);

    const auto placeIn
        = [&](int rows) { return QSizeF(room->width() / ((m_cells.size() + rows - 1) / rows), room->height() / rows); };
    const auto share = [&](const QSizeF& place) { // how large a cell can be there, compared with its own size
        return std::min(place.width() / m_cells[0]->width(), place.height() / m_cells[0]->height());
    };
    const int rows = isEach && share(placeIn(2)) > share(placeIn(1)) ? 2 : 1;
    const int columns = (int(m_cells.size()) + rows - 1) / rows;
    const QSizeF place = placeIn(rows);
    for (int i = 0; i < m_cells.size(); ++i) {
        if (isEach)
            m_cells[i]->setSize(place.boundedTo(m_cells[i]->size()));
        const QPointF middle(place.width() * (i % columns + .5), place.height() * (i / columns + .5));
        m_cells[i]->setPosition(middle - m_cells[i]->boundingRect().center());
    }
}

static bool isScore(const MergeRewardItem& item) { return item.IsRewardLove() || item.IsRewardSubEXP(); }

bool TaskNeeds::RefreshTarget()
{
    auto* cell = m_cells.first();
    const int target = BoardOrders::Of(m_board)->Score(m_board).target;
    if (!isScore(cell->Item()) || target <= 0 || target == cell->Item().num)
        return false;
    cell->Init({ cell->Item().name, target }, m_board);
    return true;
}

static int held(const MergeRewardItem& item, MergeLevelType board)
{
    return isScore(item) ? BoardOrders::Of(board)->Score(board).have
                         : MergeLevelManager::Instance().ReturnItemNumByPrefabName(item.name, board);
}

void TaskNeeds::Refresh()
{
    QHash<QString, int> shown; // pieces that earlier cells show, if each piece has its own cell
    for (auto* cell : m_cells) {
        const auto& item = cell->Item();
        cell->Refresh(std::max(0, held(item, m_board) - shown[item.name]));
        shown[item.name] += item.num;
    }
    const auto lacking
        = std::stable_partition(m_cells.begin(), m_cells.end(), [](auto* cell) { return cell->IsHeld(); });
    m_held = int(lacking - m_cells.begin());
    for (int i = 1; i < m_cells.size(); ++i) // in a row, cells that have all they want come first
        m_cells[i]->stackAfter(m_cells[i - 1]);
}

const QString& TaskNeeds::FirstLacking() const { return m_cells[m_held]->Item().name; }

std::pair<int, int> TaskNeeds::Pieces() const
{
    std::pair<int, int> sum;
    for (const auto* cell : m_cells) {
        sum.first += cell->Held();
        sum.second += cell->Item().num;
    }
    return sum;
}

QQuickItem* TaskNeeds::IconOf(const QString& itemName, int index) const
{
    QQuickItem* icon = nullptr;
    for (auto* cell : m_cells)
        if (cell->Item().name == itemName) {
            icon = cell->icon;
            if (index-- == 0)
                break;
        }
    return icon;
}

QQuickItem* TaskNeeds::ScoreIcon() const
{
    return !m_cells.isEmpty() && isScore(m_cells.first()->Item()) ? m_cells.first()->icon.get() : nullptr;
}
