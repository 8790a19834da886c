// Three equal tiles at the picnic: the player takes them, one after the other, and sees them go into the basket.
#pragma once
#include "ui/tutorial/UI_TutorData.h"

class UI_TutorMatchPick : public UI_TutorAtomBaseData {
public:
    using UI_TutorAtomBaseData::UI_TutorAtomBaseData;
    QString WindowName() const override { return "Match_InGame"; }
    QList<TutorLight> Lights() const override;
    void OnTick() override;
};
