// A floor of the festival's house, for a step of its points: the gift for everybody on the left, the luxury one on the
// right, between them a lantern with the floor's number.
#pragma once
#include "engine/drawing/Picture.h"
#include "game/seasons/festival/FestivalHouse.h"
#include "game/seasons/festival/FestivalWindow.h"
#include "ui/widgets/words/UiText.h"

class FestivalRewardItem : public Node {
    Q_OBJECT
    Q_PROPERTY(bool reached MEMBER m_isReached NOTIFY changed)
    Q_PROPERTY(bool next MEMBER m_isNext NOTIFY changed)     // the floor to reach now
    Q_PROPERTY(bool leadsOn MEMBER m_leadsOn NOTIFY changed) // the floor below is reached, too
    Q_PROPERTY(int number MEMBER m_number NOTIFY changed)
    REF(FestivalHouse, storey)
    REF(FestivalWindow, free)
    REF(FestivalWindow, vip)
    REF(QQuickItem, firstEff) // rays behind the lantern
public:
    using Node::Node;
    void SetData(MergeLevelType board, int number);
    void FirstOpenEffect(double delay); // the windows light up, and the lantern flashes

signals:
    void changed();

private:
    bool m_isReached = false, m_isNext = false, m_leadsOn = false;
    int m_number = 0;
};
