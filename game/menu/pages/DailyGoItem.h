// The stall of the day's event, on the events page.
#pragma once
#include "engine/Picture.h"
#include "game/events/daily/DailyPlace.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiAwning.h"
#include "ui/widgets/words/UiTitle.h"

class DailyGoItem : public Node {
    Q_OBJECT
    REF(DailyPlace, place)
    REF(UiAwning, awning)
    REF(Picture, host)
    REF(UiTitle, text_title)
    REF(UiText, text_desc)
    REF(QQuickItem, rewardRoot)
    REF(UiButton, btn_desc)
    REF(UiButton, btn_enter)
    Q_PROPERTY(QString countDown MEMBER m_countDown NOTIFY changed)
    Q_PROPERTY(int board MEMBER m_board NOTIFY changed)
    Q_PROPERTY(UiRamp ramp MEMBER m_ramp NOTIFY changed)
    Q_PROPERTY(QString good MEMBER m_good NOTIFY changed)
    Q_PROPERTY(QStringList things MEMBER m_things NOTIFY changed)
public:
    void onCreated() override;
    void Init();             // today's
    void ShowCountDown();    // once a second
    void RollOut();          // its awning, and who keeps it says hello
    static QString TimeLeft(); // until the event ends; afterwards it goes on as long as the player stays

signals:
    void changed();

private:
    void Enter();

    QString m_countDown, m_good;
    int m_board = 0;
    UiRamp m_ramp;
    QStringList m_things;
};
