// A reward of the day's event: its picture, and how many if it is more than one.
// TODO(events): belongs to game/events/daily
#pragma once
#include "engine/Node.h"

class IconRoot;
class UiTitle;
struct MergeRewardItem;

class DailyItem : public Node {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/IconRoot.h")
    Q_MOC_INCLUDE("ui/widgets/UiTitle.h")
    REF(IconRoot, partentTF)
    REF(UiTitle, textCount)
public:
    void SetData(const MergeRewardItem& reward);
};
