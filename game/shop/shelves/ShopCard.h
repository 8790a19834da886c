// The card on which something is sold: its picture in the light, how many, what comes with it, and how often it is still
// there. All of it is one picture; the price button lies over its foot.
#pragma once
#include "game/items/MergeRewardItem.h"
#include "ui/widgets/paint/UiPainted.h"

class ShopCard : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().cream) // behind the picture
    LOOK(QString, icon, SetIcon)
    LOOK(QString, text, SetText)
    LOOK(QString, more, SetMore) // what comes with it: "Needle,2;coins,100"
    LOOK(QString, note, SetNote) // a note in the corner
    LOOK(bool, sold, SetSold)
public:
    explicit ShopCard(QQuickItem* parent = nullptr) : UiPainted({ 336, 356 }, parent) {}
    void Show(const Rewards& rewards, const QString& prefab = {}); // the first one large, or that in its place

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(10, 20); }

private:
    void PaintMore(QPainter& painter, const QRectF& face) const;
};
