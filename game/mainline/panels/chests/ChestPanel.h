// A chest that opens for stars or for finished levels. It shows what the chest still needs, or what was in it. The
// prizes belong to the player from the tap on: all that follows only shows them, and may be left at any moment.
//
// UIPanel_StarRewards and UIPanel_LevelRewards are its templates.
#pragma once
#include "engine/drawing/Burst.h"
#include "engine/wiring/Signal.h"
#include "game/items/MergeRewardItem.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class Item_GiftBag;

class ChestPanel : public UIPanelBase {
    Q_OBJECT
    Q_PROPERTY(Kind kind MEMBER m_kind)
    REF(UiRibbon, textTitle)
    REF(UiText, textTips)
    REF(UiButton, btnClose)
    REF(UiButton, btnContinue)
    REF(UiButton, btnOpen)

    REF(QQuickItem, achieveObj) // shows the chest as it opens
    REF(QQuickItem, achieveBgMask)
    REF(UiRibbon, textCongratulate)
    REF(QQuickItem, rotateLightTrans)
    REF(QQuickItem, tableTrans)
    REF(QQuickItem, boxNodeTrans) // the chest on the table
    REF(QQuickItem, boxOpenedTrans)
    REF(QQuickItem, boxClosedTrans)
    REF(Burst, sparks)
    REF(QQuickItem, giftItemTrans) // the places where the prizes land
    Q_PROPERTY(int prizes READ prizes NOTIFY opened)
    REF(QQuickItem, bottomTrans)
    REF(UiButton, btnDouble) // doubles the prizes for an advert
    REF(UiButton, btnNoDouble)
public:
    enum Kind { Stars, Levels };
    Q_ENUM(Kind)

    static Signal<Kind>& chestClosed(); // raised when one of these panels has closed

    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

signals:
    void opened();

private:
    int prizes() const { return int(m_rewards.size()); }
    void Refresh();
    void ShowAchieveUI();
    Steps Opening();
    void ShowPrize(int index);
    void OfferDouble();
    void ShowDouble();

    Kind m_kind = Stars;
    Rewards m_rewards; // what was in the chest
    QList<Item_GiftBag*> m_prizes;
};
