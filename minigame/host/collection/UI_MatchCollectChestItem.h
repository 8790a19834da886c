// A chest of the picture collection: shut, shaking when it is ready, or empty. A tap takes what is in it, or shows it. As
// large as it is wide.
#pragma once
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/surfaces/UiChest.h"
#include "ui/widgets/surfaces/UiStep.h"

class ShowBagReward;

class UI_MatchCollectChestItem : public UiClickable {
    Q_OBJECT
    REF(UiChest, chest)
    REF(UiStep, t_num)
    REF(QQuickItem, go_light)
    REF(QQuickItem, go_claimed)
public:
    using UiClickable::UiClickable;
    void SetClaim(const QString& group, int pos); // the one that opens for so many pictures
    void ShowNext(); // of the page on which this turn's pictures will hang; at the end the last one, which is empty
    void Refresh();

    void onCreated() override;
    void onDisabled() override;

private:
    void ClaimReward();
    void Shake();

    QString m_group;
    int m_pos = 0;
    QPointer<ShowBagReward> m_bubble; // what is in it
};
