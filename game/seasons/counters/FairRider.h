// Makes the picture in which it stands ride on the end of a season's bar, to the next gift: the mail boat, the café's
// cat, a ball. The bar has the board's colour.
//
//   Picture { FairRider { bar: way; board: 18 } }
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/surfaces/UiBar.h"

class FairRider : public Behaviour {
    Q_OBJECT
    REF(UiBar, bar)
    Q_PROPERTY(int board MEMBER m_board WRITE SetBoard)
public:
    void SetBoard(int board);
    void onTick(double) override;

private:
    int m_board = 0;
};
