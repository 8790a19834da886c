// The open board: what lies there, and putting things there. Column and row begin with 1.
#include "app/drive/DriveCommand.h"
#include "game/board/model/MergeMapData.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/seasons/quick/OrderQuicklyMergeManager.h"

// Hands out a reference, so callers needn't check for null. The fault thrown here reaches
// Drive::Answer, which turns it into an error answer.
static MergeMapData& openBoard()
{
    if (auto* board = MergeMapData::Open())
        return *board;
    throw DriveFault("no board is open");
}

// Fractions of column and row are cut off, so 2.9 means 2.
static void Put(Drive&, const QString& name, double column, double row)
{
    auto& board = openBoard();
    const auto item = MergeItemData::Create(name);
    const BoardCell cell { int(column), int(row) };
    // An unknown name and the word "nothing" both come here without an item; only "nothing" may go
    // on, and then the null item empties the cell. The check comes before the change, so a faulty
    // command leaves the board as it was.
    if (!board.HasCell(cell) || (!item && name != "nothing"))
        throw DriveFault("there is no such item or cell");
    board.ChangeItemData(cell, item);
    board.AddOrRemoveItemData();
}

static void Open(Drive&, const QString& kind)
{
    const auto type = GetLevelType(kind);
    if (!type)
        throw DriveFault("there is no board '" + kind + "'");
    // Both ways of opening tell by their result whether it worked; a refusal becomes a fault.
    if (!(IsOrderQuickly(*type) ? OrderQuicklyMergeManager::ShowQuicklyMergePanel()
                                : BoardEntry::ShowMergePanelByLevelType(*type)))
        throw DriveFault("that board can't be opened now");
}

static const DriveCommand boardCommands[] {
    { "open", "BOARD: plays on the board of that kind, like mainLine or dungeon1", Open },
    { "put", "ITEM COLUMN ROW: onto the open board, in place of what lies there; nothing empties the cell", Put },
    { "board", "what lies on the open board, in its storage and in bubbles",
        [](Drive&) {
            Json all = openBoard().ToJson();
            all.set("bubbles", openBoard().bubbleDataList.ToJson());
            return all;
        } },
};
