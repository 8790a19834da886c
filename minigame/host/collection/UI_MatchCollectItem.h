// A picture on the wall of the exhibition; one that is still to come is a place in chalk. A new one drops onto its nail as
// soon as the player looks there, and isn't new any more; one that was won again swings.
#pragma once
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/surfaces/UiGoldFrame.h"
#include "ui/widgets/surfaces/UiTag.h"
#include "ui/widgets/words/UiText.h"

class UI_MatchCollectItem : public UiClickable {
    Q_OBJECT
    REF(QQuickItem, go_ShowArea) // frame and cord: it swings on its nail
    REF(UiGoldFrame, img_show)
    REF(QQuickItem, go_LockArea)
    REF(UiTag, go_New)
    REF(UiText, t_Index)
public:
    using UiClickable::UiClickable;
    void SetData(const QString& group, int index); // from 1

    void onCreated() override;
    void onTick(double) override;
    void onDisabled() override;

private:
    bool IsLookedAt() const;
    void Drop();
    void Hang();

    QString m_group, m_id; // its own
    int m_index = 0;
    bool m_isWaiting = false; // new, and nobody has looked yet
};
