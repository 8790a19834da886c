// A day's drawer in the tailor's dresser: what it pays to everybody, and on velvet what it pays to a VIP.
#pragma once
#include "game/shell/prizes/SimpleItem.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiDot.h"

class UI_SignInItem : public Node {
    Q_OBJECT
    REF(UiText, t_word)
    REF(UiText, t_day)
    REF(SimpleItem, free)
    REF(SimpleItem, vip1)
    REF(SimpleItem, vip2)
    REF(QQuickItem, go_lock_vip) // the padlocks on both VIP prizes
    REF(UiButton, btn_Lock)
    REF(UiButton, btn_Claim)
    REF(UiButton, btn_buy)
    REF(UiDot, btn_Claimed)
    Q_PROPERTY(bool isToday MEMBER m_isToday NOTIFY filled)
public:
    using Node::Node;
    void onCreated() override;
    void SetData(int day); // called before the first RefreshUI()
    void RefreshUI();

    std::function<void()> onBuy; // the player wants the VIP prizes

signals:
    void filled();

private:
    void WriteDay();
    void Claim();

    int m_day = 0;
    bool m_isToday = false, m_isVip = false;
};
