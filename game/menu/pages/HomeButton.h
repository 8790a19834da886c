// A feature at the side of the home page: its picture, and below it its name or the time that is left; or both, as for a
// message. One on the stall (OfferButton.qml) always has room for both.
#pragma once
#include "engine/drawing/Picture.h"
#include "game/menu/pages/HomeFeature.h"
#include "game/menu/pages/HomeLabel.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiDot.h"
#include "ui/widgets/words/UiText.h"

class HomeButton : public UiButton {
    Q_OBJECT
    REF(Picture, face)
    REF(HomeLabel, label)
    REF(UiDot, news)
    REF_OPT(UiText, title)
    REF_OPT(HomeLabel, caption) // below the time that is left
public:
    void Show(const HomeFeature& feature);             // as the feature is now
    bool contains(const QPointF& point) const override // a tap on the name counts, too
    {
        const QQuickItem* name = label;
        if (title)
            name = title;
        else if (caption && caption->isVisible())
            name = caption;
        return UiButton::contains(point) || IsInReach(name, point - name->position());
    }
};
