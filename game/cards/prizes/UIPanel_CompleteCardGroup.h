// A page of the album is complete: its cards come flying to the place where they were taken, and are stamped.
#pragma once
#include "game/cards/prizes/CompletePanel.h"

class Burst;
class Picture;

class UIPanel_CompleteCardGroup : public CompletePanel {
    Q_OBJECT
    Q_MOC_INCLUDE("engine/drawing/Burst.h")
    Q_MOC_INCLUDE("engine/drawing/Picture.h")
    REF(Picture, img_Group)
    REF(UiTitle, t_GroupName)
    REF(QQuickItem, cards)
    REF(Burst, confetti)
public:
    void OnInitUI() override;

protected:
    std::optional<Rewards> Prize() override;
    bool Claim(QPointF from) override;
    Steps Celebrate() override;

private:
    QString groupName();
};
