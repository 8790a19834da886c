// The lesson at the first picnic: the player takes three equal tiles and sees them go into the basket.
#pragma once
#include "ui/tutorial/UI_TutorData.h"

namespace Match {
class Manager_MatchGame;
}

class UI_TutorMatchPick : public UI_TutorAtomBaseData {
public:
    using UI_TutorAtomBaseData::UI_TutorAtomBaseData;
    // Free tiles that complete three equal ones. Empty: there are none.
    static QList<int> Wanted(const Match::Manager_MatchGame& game);
    QString WindowName() const override { return "Match_InGame"; }
    QList<TutorLight> Lights() const override;
    void OnTick() override;
};
