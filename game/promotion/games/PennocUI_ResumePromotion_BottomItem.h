// The poster of another game of ours. Each game has a template of its own, GameCard_…, with its picture and whoever
// moves in it.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiText.h"

struct CrossPromotionInfo;

class PennocUI_ResumePromotion_BottomItem : public Node {
    Q_OBJECT
    REF(UiButton, btn)
    REF(UiText, txt_desc)
public:
    void SetData(const CrossPromotionInfo& game);
};
