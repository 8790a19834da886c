// The round picture of a group at the foot of the album. A tap leads to its page.
#pragma once
#include "game/cards/PageSign.h"
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/surfaces/RedPoint.h"

class AlbumSign : public UiClickable {
    Q_OBJECT
    REF(PageSign, picture)
    REF(RedPoint, redPoint)
public:
    using UiClickable::UiClickable;
    void InitSign(const QString& group);
    bool contains(const QPointF& point) const override { return IsInReach(this, point); }
};
