// The end of the fair's lane, where Mirel sings: her playbill says which stall comes next, and when.
#pragma once
#include "engine/scene/Node.h"
#include "game/events/daily/DailyPlace.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiTitle.h"

class FairStage : public Node {
    Q_OBJECT
    REF(DailyPlace, place)
    REF(UiText, speech)
    REF(UiText, day)
    REF(UiTitle, title)
    REF(QQuickItem, plate)
    REF(ClockItem, countDown)
public:
    void Refresh();

private:
    QDateTime m_end;
};
