// A page of the album: the cards of one group before the place where they were taken, and what they bring once all of
// them are there. The panel fills it when it is about to be seen, and empties it when it is far away.
#pragma once
#include "engine/drawing/Picture.h"
#include "engine/run/Steps.h"
#include "game/shell/prizes/PrizeRow.h"
#include "ui/widgets/controls/TapShield.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/words/UiText.h"

class Item_CollectCard;

class UI_CollectCardPage : public TapShield {
    Q_OBJECT
    REF(Picture, img_GroupHead) // where the cards' photographs were taken
    REF(QQuickItem, content)    // all of the page but its paper
    REF(QQuickItem, itemGroup)
    REF(QQuickItem, rays)            // behind the golden card
    REF(QQuickItem, notCompleteRoot) // seen until the prize is claimed
    REF(UiText, t_RewardDesc)
    REF(PrizeRow, rewards)
    REF(UiBar, slider_Progress)
    REF(UiButton, btn_claim)
    REF(QQuickItem, completeRoot)
    REF(UiText, t_CompleteGroup)
public:
    void onCreated() override;
    // atOnce: all cards are added in one frame. If a page was left half filled, the next call goes on.
    Steps InitPage(QString group, bool atOnce);
    void DestroyCard();
    void RefreshPage();
    void SlapNewCards(); // new cards land on the page, once the player sees it

private:
    void AddCard(const QString& name);
    void RefreshCard(Item_CollectCard* cell);
    void ShowRays();
    QString m_group;
    QList<Item_CollectCard*> m_cards;
};
