// A feature at the side of the home page: its picture, and below it its name or the time that is left.
#pragma once
#include "engine/drawing/Picture.h"
#include "game/menu/pages/HomeFeature.h"
#include "game/menu/pages/HomeLabel.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiDot.h"

class HomeButton : public UiButton {
    Q_OBJECT
    REF(Picture, face)
    REF(HomeLabel, label)
    REF(UiDot, news)
public:
    void Show(const HomeFeature& feature);             // as it is now
    bool contains(const QPointF& point) const override // its name belongs to it
    {
        return UiButton::contains(point) || IsInReach(label, point - label->position());
    }
};
