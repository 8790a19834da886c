// A reward in a small cell: its picture, how many, and its info button.
//
//   cell->RefreshItem(reward, { .hasInfo = true });
#pragma once
#include "engine/scene/Node.h"
#include "game/shell/tips/ShowItemInfo.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/surfaces/UiPlate.h"
#include "ui/widgets/words/UiTitle.h"

struct MergeRewardItem;

class SimpleItem : public Node {
    Q_OBJECT
    REF(IconRoot, trans_icon)
    REF(UiTitle, t_count)
    REF(ShowItemInfo, m_info)
    REF(QQuickItem, go_bg)
    REF(UiPlate, plate)
    REF(QQuickItem, go_gou) // a tick
    REF(QQuickItem, go_BGlight)
    REF(QQuickItem, go_Star)
public:
    struct Parts {
        bool hasInfo = false, hasCount = true, showBG = false, showYes = false;
        bool showStar = false; // a star on the cell's corner, for the greatest prizes
        bool hasPlate = false; // a plate in full colour below the reward, as in the popup of rewards
        bool hidesOne = false; // no count where it is 1
        bool times = false;    // the count is written "x20", not "20"

        MergeLevelType board = MergeLevelType::none; // the board whose event pays the reward
    };
    void RefreshItem(const MergeRewardItem& reward, const Parts& parts);

    // The picture of a reward of that board's event: a wallpaper looks as it will on the home page.
    static QString PictureOf(const MergeRewardItem& reward, MergeLevelType board);

    void ShowBGLight() { go_BGlight->setVisible(true); }
};
