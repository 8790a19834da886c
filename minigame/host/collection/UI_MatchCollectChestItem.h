// A chest of the picture collection: shut, shaking when it is ready, or empty. A tap takes what is in the chest, or
// shows it. The height follows the width.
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
    void SetClaim(const QString& group, int pos); // shows the group's chest that opens with `pos` pictures
    // Shows the next chest of the wall where this turn's pictures will hang; if all were claimed, the last one, empty.
    void ShowNext();
    void Refresh();

    void onCreated() override;
    void onDisabled() override;

private:
    void ClaimReward();
    void Shake();

    QString m_group;
    int m_pos = 0;
    QPointer<ShowBagReward> m_bubble; // tells what is in the chest
};
