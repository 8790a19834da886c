// The card of something that the shop sells: its picture, how many, what comes with it, and how often it can still be
// bought. All of that is one picture; the price button covers the card's lower edge.
#pragma once
#include "game/items/MergeRewardItem.h"
#include "ui/widgets/paint/UiPainted.h"

class ShopCard : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().cream) // the colours behind the picture
    LOOK(QString, icon, SetIcon)
    LOOK(QString, text, SetText)
    LOOK(QString, more, SetMore)      // what comes with it: "Needle,2;coins,100"
    LOOK(QString, note, SetNote)      // a note in the corner
    LOOK(bool, hasClock, SetHasClock) // a clock covers the corner: the note stands below it
    LOOK(bool, sold, SetSold)
public:
    explicit ShopCard(QQuickItem* parent = nullptr) : UiPainted({ 336, 356 }, parent) {}
    void Show(const Rewards& rewards, const QString& prefab = {}); // shows the first reward large, or `prefab` instead
    QList<QRectF> PlacesOfMore() const;                            // where the rewards after the first one are drawn

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(10, 20); }

private:
    void PaintMore(QPainter& painter) const;
};
