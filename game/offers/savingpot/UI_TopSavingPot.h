// The small jar beside the orders. What the player spends drops into it; a tap opens the pot's panel.
#pragma once
#include "game/mainline/screen/OrderStrip.h"
#include "game/offers/savingpot/PotJar.h"
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/words/ClockItem.h"

class UI_TopSavingPot : public StripCard {
    Q_OBJECT
    REF(UiClickable, btn_open)
    REF(PotGlass, glass)
    REF(ClockItem, clockItem)
    Q_PROPERTY(bool canBuy MEMBER m_canBuy NOTIFY refreshed)
    Q_PROPERTY(bool isFull MEMBER m_isFull NOTIFY refreshed)
public:
    void onCreated() override;

signals:
    void refreshed();

private:
    void RefreshFullAnim();
    void ShowIconFlyTween();

    int m_value = 0;
    bool m_canBuy = false, m_isFull = false;
    double m_lastFlight = -1e9;
};

struct SavingPotStrip : StripFeature {
    bool IsOpen() const override { return SavingPotManager::Instance().IsOpenSavingPot(); }
    QList<StripCard*> Cards(QQuickItem* strip) override;
    void Clear() override { m_jar = nullptr; }

private:
    QPointer<StripCard> m_jar;
};
