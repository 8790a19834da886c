// A pan of Benjamin's paint box: what its day brings to everybody, and in the golden well to who has bought the box.
#pragma once
#include "game/shell/prizes/SimpleItem.h"
#include "minigame/host/paintbox/PaintBoxPart.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiDot.h"

class UI_Match_PassItem : public Node {
    Q_OBJECT
    REF(UiTitle, t_day)
    REF(PaintBoxPart, pan)
    REF(SimpleItem, free)
    REF(SimpleItem, vip1)
    REF(SimpleItem, vip2)
    REF(QQuickItem, go_lock_vip)
    REF(UiClickable, btn_Lock) // the paper around a pan whose day is still to come
    REF(UiText, t_maker)       // on the paper of the largest pan
    REF(UiText, t_label)
    REF(UiButton, btn_Claim)
    REF(UiButton, btn_buy)
    REF(UiDot, btn_Claimed)
    Q_PROPERTY(int pos MEMBER m_pos NOTIFY filled) // the pan's day, from 1
    Q_PROPERTY(bool isToday MEMBER m_isToday NOTIFY filled)
public:
    using Node::Node;
    void onCreated() override;
    void SetData(int pos); // call it before the first RefreshUI()
    void RefreshUI();
    void TearOff(); // the paper falls off, as the pan's day has come

    std::function<void()> onClaimed;
    std::function<void()> onBuy; // the player wants to buy what lies in a golden well

signals:
    void filled();

private:
    void WriteDay();
    void Claim();

    int m_pos = 1;
    bool m_isToday = false, m_isBought = false;
};
