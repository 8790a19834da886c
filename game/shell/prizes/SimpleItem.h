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
        bool hasPlate = false; // in full colour, as in the popup of rewards
        bool hidesOne = false; // a single one needs no number
        bool times = false;    // "x20"

        MergeLevelType board = MergeLevelType::none; // whose event pays it
    };
    void RefreshItem(const MergeRewardItem& reward, const Parts& parts);

    // What shows it as a prize of that board's event: a wallpaper looks as it will hang.
    static QString PictureOf(const MergeRewardItem& reward, MergeLevelType board);

    void ShowBGLight() { go_BGlight->setVisible(true); }
    void ShowStar() { go_Star->setVisible(true); }
};
