// The points of a festival or a season: how far it is to the next gift, and which one that is.
#pragma once
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include "game/items/MergeLevelType.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/words/UiTitle.h"

class FestivalSlider : public Node {
    Q_OBJECT
    REF(UiBar, m_slider)
    REF(UiTitle, t_lv)
    REF(Picture, icon) // where points fly to
public:
    using Node::Node;
    void Show(MergeLevelType board, int points);
};
