// The slate beside the orders: how far the day's chest is, what is in it, and until when. A tap opens the day's goals.
#pragma once
#include "base/Saved.h"
#include "game/mainline/screen/OrderStrip.h"
#include "game/shell/prizes/SimpleItem.h"
#include "ui/widgets/surfaces/RedPoint.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/words/ClockItem.h"

class UI_TopDailyTask : public StripCard {
    Q_OBJECT
    REF(UiClickable, btn_OpenTaskView)
    REF(SimpleItem, stageReward)
    REF(UiBar, slider_Progress)
    REF(UiText, t_finish)
    REF(ClockItem, t_LeftTime)
    REF(RedPoint, redPoint)
public:
    void onCreated() override;
    void RefreshItem() override;
};

struct DailyTaskStrip : StripFeature {
    void Enter() override;
    bool IsOpen() const override;
    QList<StripCard*> Cards(QQuickItem* strip) override;
    void Clear() override { m_slate = nullptr; }

private:
    QPointer<StripCard> m_slate;
    Saved<bool> m_isNew { "SaveKey_OncePop_DailyTask" }; // the player hasn't seen the goals yet
};
