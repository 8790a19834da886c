// The round picture of a group at the foot of the album. A tap leads to its page.
#pragma once
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/paint/UiPainted.h"
#include "ui/widgets/surfaces/RedPoint.h"

class AlbumSign : public UiClickable {
    Q_OBJECT
    REF(RedPoint, redPoint)
    LOOK(QString, picture, SetPicture)
    LOOK(bool, chosen, SetChosen) // the group's page is open
public:
    void onCreated() override;
    void InitSign(const QString& group);
    bool contains(const QPointF& point) const override { return IsInReach(this, point); }

signals:
    void lookChanged();

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
};
