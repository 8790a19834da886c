// The day's event before the player enters it: what it gives, and for how long. A player who has missed the event is
// told so the next day: they get a present as the panel closes, and see small below what the event would have given.
// The panel tells of a missed season in the same way.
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
    REF(QQuickItem, otherPlace) // the place of a season, in place of the day's
    REF(Picture, host)
    REF(UiText, speech)
    REF(UiRibbon, text_title)
    REF(UiText, text_des)
    REF(ClockItem, text_countDown)
    REF(QQuickItem, rewardGrid)
    REF(UiText, text_awardDes)
    REF(UINovicePackageItem, control) // the consolation
    REF(UiButton, btn_enter)
    REF(UiButton, btn_award)
    Q_PROPERTY(bool isEnd MEMBER m_isEnd NOTIFY filled)
    Q_PROPERTY(UiRamp ramp READ ramp NOTIFY filled)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

    UiRamp ramp() const { return m_news.ramp; }
    static bool EnterBoard(); // opens the board of the day's event

signals:
    void filled();

private:
    void Fill();

    EventNews m_news;
    QPointer<QQuickItem> m_otherPlace;
    bool m_isEnd = false;
};
