// The day's event before one enters it: what it gives, and for how long. The next day, to who has missed it: a present, which
// is his when the panel closes, and small below what it would have given. So does a season that he has missed.
#pragma once
#include "engine/drawing/Picture.h"
#include "game/events/daily/DailyPlace.h"
#include "game/events/daily/UIPanelData_Daily.h"
#include "game/items/MergeRewardItem.h"
#include "game/shell/prizes/UINovicePackageItem.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"

class UI_Panel_Daily : public UIPanelBase {
    Q_OBJECT
    REF(DailyPlace, place)
    REF(QQuickItem, otherPlace) // what isn't of a day has one of its own
    REF(Picture, host)
    REF(UiText, speech)
    REF(UiRibbon, text_title)
    REF(UiText, text_des)
    REF(ClockItem, text_countDown)
    REF(QQuickItem, rewardGrid)
    REF(UiText, text_awardDes)
    REF(UINovicePackageItem, control) // what he gets all the same
    REF(UiButton, btn_enter)
    REF(UiButton, btn_award)
    Q_PROPERTY(bool isEnd MEMBER m_isEnd NOTIFY filled)
    Q_PROPERTY(UiRamp ramp READ ramp NOTIFY filled)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

    UiRamp ramp() const { return m_news.ramp; }
    static bool EnterBoard(); // of the day

signals:
    void filled();

private:
    void Fill();

    EventNews m_news;
    QPointer<QQuickItem> m_otherPlace;
    bool m_isEnd = false;
};
