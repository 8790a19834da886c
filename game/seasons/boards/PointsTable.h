// A table of what points open: the rows of each board, by rising points.
#pragma once
#include "base/GameConfig.h"
#include "game/seasons/boards/BranchDefinition.h"

template <class Row> struct PointsTable : QMap<MergeLevelType, QList<Row>> {
    void Load(const char* table, const std::function<void(Row&, const TableRow&)>& readGifts)
    {
        this->clear();
        for (const TableRow cells : GameConfig::GetTable(table)) {
            const auto board = BranchDefinition::BoardOf(cells.Text("ActivityType"));
            Row row;
            if (!board || !cells.Read("CountPoints", row.goalPoint) || row.goalPoint < 1)
                continue; // with no points to reach, everybody could claim the row's gifts
            auto& rows = (*this)[*board];
            if (std::ranges::count(rows, row.goalPoint, &Row::goalPoint)) {
                GameConfig::ReportRepeatedKey(table, cells.Text("CountPoints"));
                continue;
            }
            readGifts(row, cells);
            rows << row;
            std::ranges::sort(rows, {}, &Row::goalPoint);
        }
    }
};
