// A collector in the strip of orders. He pays with a pack of cards or a joker, which stands beside him. The weekend's
// collector leaves when his two hours are over; the player may ask for another order in place of any other's.
#pragma once
#include "game/mainline/screen/OrderCard.h"
#include "game/seasons/orders/SpecialOrderData.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/surfaces/UiDot.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiText.h"

class UI_SpecialTaskItem : public OrderCard {
    Q_OBJECT
    REF(QQuickItem, trans_CollectCard)
    REF(IconRoot, trans_CollectCardRoot)
    REF(UiDot, t_CollectCount)
    REF(QQuickItem, group_Album) // in the place where the button to serve him will be
    REF(UiText, t_Album)
    REF(UiButton, btn_Refresh)
    REF(ClockItem, t_timer)
    Q_PROPERTY(bool isWeek MEMBER m_isWeek NOTIFY orderChanged)
public:
    void onCreated() override;
    void Init(const SpecialOrderData& order);

signals:
    void orderChanged();

private:
    void WriteTexts();
    void ShowComplete(bool complete) override;
    QQuickItem* Pay() const override { return trans_CollectCard; }
    void Thank() override;

    bool m_isWeek = false;
};

struct CollectorStrip : StripFeature { // the collector of one type: there is one order of each
    explicit CollectorStrip(const QString& type) : m_type(type) {}
    void Enter() override;
    bool IsOpen() const override;
    QList<StripCard*> Cards(QQuickItem* strip) override;
    void Clear() override { m_card = nullptr; }
    bool IsServing() const override { return m_card && m_card->IsShowCompletedTween(); }

private:
    const QString m_type;
    QPointer<UI_SpecialTaskItem> m_card;
};
