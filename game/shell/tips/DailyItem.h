// A reward of the day's event: its picture, and how many if it is more than one.
// TODO(events): belongs to game/events/daily
#pragma once
#include "engine/Node.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/words/UiTitle.h"

struct MergeRewardItem;

class DailyItem : public Node {
    Q_OBJECT
    REF(IconRoot, partentTF)
    REF(UiTitle, textCount)
public:
    void SetData(const MergeRewardItem& reward);
};
