// A ticket for the ferry: for sale, or with what it brings today. The harbour and the shop both show it. The week's
// ticket has its own template, UI_WeekCard.qml.
#pragma once
#include "game/shop/passes/FerryTicket.h"
#include "game/shop/purchase/PayButton.h"
#include "ui/widgets/controls/TapShield.h"
#include "ui/widgets/surfaces/UiPlate.h"
#include "ui/widgets/words/UiTitle.h"

class CardManager;
class UiPart;

class UI_MonthCard : public TapShield {
    Q_OBJECT
    Q_PROPERTY(bool isForWeek MEMBER m_isForWeek NOTIFY chosen)
    REF(UiTitle, text_title)
    REF(UiTitle, text_days)
    REF(QQuickItem, body) // all below the ticket's heading
    REF(TicketHoles, holes)
    REF(QQuickItem, trans_buyPage)
    REF(UiText, t_immediate_title)
    REF(UiPlate, t_immediate_gemsCount)
    REF(UiPlate, t_immediate_energyCount)
    REF(UiText, t_everyDay_title)
    REF(PayButton, btn_buy)
    REF(QQuickItem, trans_signInPage)
    REF(UiText, t_dailycollection_title)
    REF(UiPlate, t_dailycollection_gemsCount)
    REF(UiPlate, t_dailycollection_energyCount)
    REF(UiButton, btn_receive)
    REF(QQuickItem, go_received)
    REF(UiTitle, t_received)
    REF(QQuickItem, go_waiting) // shown until the server's time is known
public:
    using TapShield::TapShield;
    CardManager& Card() const;
    void Refresh(); // called when the ticket is opened, or the language has changed
    void onCreated() override;
    void onEnabled() override;
    void onTick(double) override;

signals:
    void chosen();

private:
    struct State {
        bool isTimeKnown, isBought, canReceive;
        int daysLeft;
        bool operator==(const State&) const = default;
    };
    State Now() const;
    void RefreshText();
    void RefreshState();
    void Jump();
    void Receive();

    bool m_isForWeek = false;
    std::optional<State> m_shown;
    QPointer<UiPart> m_punch; // the punch, on its way to today's hole
};
