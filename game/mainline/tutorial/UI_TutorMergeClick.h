// A lesson's step: the player taps one item of the board, and the tap does what it always does.
#pragma once
#include "game/mainline/tutorial/TutorBoard.h"
#include "ui/tutorial/UI_TutorData.h"

class UI_TutorMergeClick : public UI_TutorAtomBaseData {
public:
    explicit UI_TutorMergeClick(const Json& settings);
    QString WindowName() const override { return TutorBoard::window; }
    QList<TutorLight> Lights() const override;
    void OnBeginTutor(UI_TutorLayer& layer) override;
    void OnTick() override;

private:
    const QString ClickItemName;
};
