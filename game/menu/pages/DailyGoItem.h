// The stall of the day's event, on the events page.
#pragma once
#include "engine/Node.h"
#include "engine/Picture.h"
#include "game/events/daily/DailyPlace.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiAwning.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiTitle.h"

class DailyGoItem : public Node {
    Q_OBJECT
    REF(DailyPlace, place)
    REF(UiAwning, awning)
    REF(Picture, host)
    REF(UiTitle, text_title)
    REF(UiText, text_desc)
    REF(ClockItem, text_countDown)
    REF(QQuickItem, rewardRoot)
    REF(UiButton, btn_desc)
    REF(UiButton, btn_enter)
public:
    void onCreated() override;
    void Init();    // today's
    void RollOut(); // its awning, and who keeps it says hello
};
