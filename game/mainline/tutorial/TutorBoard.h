// The items of the board as the lessons name them: by their key, "Blender_4", or as "selected".
#pragma once
#include "game/board/model/MergeItemData.h"
#include <QRectF>

namespace TutorBoard {

constexpr auto window = "UIPanel_Merge";

MergeItemPtr Find(const QString& name); // free to be used; null: there is none
QRectF PlaceOf(const MergeItemData& item);
QRectF PlaceOf(BoardCell cell); // on the canvas; empty: no board is to be seen
bool IsAtHome(BoardCell cell);  // what lies there, and no finger holds it

}
