// The whole album is complete. The town comes together at the bandstand: every card flies once more around the book,
// then there are fireworks.
#pragma once
#include "game/cards/prizes/CompletePanel.h"

class CardSwirl;
class Fireworks;
class Picture;

class UIPanel_CompleteTotal : public CompletePanel {
    Q_OBJECT
    Q_MOC_INCLUDE("engine/drawing/Picture.h")
    Q_MOC_INCLUDE("game/cards/prizes/CardSwirl.h")
    Q_MOC_INCLUDE("ui/widgets/motion/Fireworks.h")
    REF(Picture, img_Book)
    REF(CardSwirl, swirl)
    REF(QQuickItem, shine)
    REF(QQuickItem, neighbours)
    REF(Fireworks, fireworks)
public:
    void OnInitUI() override;

protected:
    std::optional<Rewards> Prize() override;
    bool Claim(QPointF from) override;
    Steps Celebrate() override;
};
