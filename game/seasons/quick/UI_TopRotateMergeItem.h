// Andrew's oven beside the orders: the way to his belt. Once today's prize is won it is cold, and says when it opens
// again.
#pragma once
#include "game/mainline/screen/OrderStrip.h"
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/paint/UiPainted.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiText.h"

class BeltOven : public UiPainted { // goods ride out of it
    Q_OBJECT
    LOOK(bool, cold, SetCold)
public:
    explicit BeltOven(QQuickItem* parent = nullptr) : UiPainted({ 164, 232 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(10, 20); }
};

class UI_TopRotateMergeItem : public StripCard {
    Q_OBJECT
    REF(UiClickable, btn_OpenMerge)
    REF(UiText, t_name)
    REF(ClockItem, clockItem)
    Q_PROPERTY(bool rests MEMBER m_rests NOTIFY changed)
public:
    void onCreated() override;
    void InitItem(bool rests);

signals:
    void changed();

private:
    bool m_rests = false;
};

// The warm oven and the cold one have a place of their own in the strip.
class BeltStrip : public StripFeature {
public:
    explicit BeltStrip(bool rests) : m_rests(rests) {}
    bool IsOpen() const override;
    QList<StripCard*> Cards(QQuickItem* strip) override;
    void Clear() override { m_card = nullptr; }

private:
    const bool m_rests;
    QPointer<StripCard> m_card;
};
