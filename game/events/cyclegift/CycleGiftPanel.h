// A chain of gifts, as Alex hands them out: crates on a belt or in a lift. What is taken is the player's at once; then
// its crate goes back into the machine, the others move up, and it comes in last with the next gift.
//
// UIPanel_CycleGift, UIPanel_CycleGift3 and UIPanel_CycleGift4 are its templates.
#pragma once
#include "game/offers/OfferPanel.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiText.h"

class CycleGiftChain;
class UI_CycleGift_Card;

class CycleGiftPanel : public OfferPanel {
    Q_OBJECT
    Q_PROPERTY(QString gifts MEMBER m_gifts) // the chain's name
    REF(UiRibbon, tmp_title)
    REF(ClockItem, clock)
    REF(UiText, tmp_desc)
    REF(TapShield, cardItems) // where the crates are
    // The crates' places, from the hatch on; the last one is out of sight.
    Q_PROPERTY(QVariantList cardPosition MEMBER m_places)
    Q_PROPERTY(QSizeF cardSize MEMBER m_cardSize)
    // A lift in place of the belt: its crates have three colours by turns, and show one thing each.
    Q_PROPERTY(bool isLift MEMBER m_isLift)
    Q_PROPERTY(double belt MEMBER m_belt NOTIFY beltMoved) // how many places the belt has moved on
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    void onTick(double seconds) override;

signals:
    void beltMoved();

private:
    bool IsOnOffer() const override;
    void RefreshCard();
    void Show(int place);
    Steps ShowNextCardTween();

    QString m_gifts;
    CycleGiftChain* m_chain = nullptr;
    QDateTime m_end;
    int m_moves = 0; // the chain's Moves() that the crates show
    QList<UI_CycleGift_Card*> m_cards;
    QVariantList m_places;
    QSizeF m_cardSize { 404, 382 };
    bool m_isLift = false;
    double m_belt = 0;
    RunPtr m_moving;
};
