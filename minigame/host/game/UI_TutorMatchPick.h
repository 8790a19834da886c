// Three equal tiles at the picnic: the player takes them, one after the other, and sees them go into the basket.
#pragma once
#include "ui/tutorial/UI_TutorData.h"

namespace Match {
class Manager_MatchGame;
}

class UI_TutorMatchPick : public UI_TutorAtomBaseData {
public:
    using UI_TutorAtomBaseData::UI_TutorAtomBaseData;
    // Those that complete a triple, all of them free. Empty: there are none.
    static QList<int> Wanted(const Match::Manager_MatchGame& game);
    QString WindowName() const override { return "Match_InGame"; }
    QList<TutorLight> Lights() const override;
    void OnTick() override;
};
