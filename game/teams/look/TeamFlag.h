// A team's flag on its pole, in any size: about 5 high to 4 wide.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class TeamFlag : public UiPainted {
    Q_OBJECT
    LOOK(QString, flag, SetFlag, "flag_1") // empty: a plain cloth
public:
    explicit TeamFlag(QQuickItem* parent = nullptr) : UiPainted({ 236, 300 }, parent) {}
    // `name` as a server sends it: a flag that the game doesn't have becomes a plain cloth.
    void SetTeamFlag(const QString& name);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(14, 20); }
};
