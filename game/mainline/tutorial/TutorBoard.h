// Finds items of the board for lessons, which name them by key, "Blender_4", or as "selected".
#pragma once
#include "game/board/model/MergeItemData.h"
#include <QRectF>

namespace TutorBoard {

constexpr auto window = "UIPanel_Merge";

MergeItemPtr Find(const QString& name); // only items that can be used; null: there is none
QRectF PlaceOf(const MergeItemData& item);
QRectF PlaceOf(BoardCell cell); // on the canvas; empty: no board is shown
bool IsAtHome(BoardCell cell);  // an item lies there, and no finger holds it

}
