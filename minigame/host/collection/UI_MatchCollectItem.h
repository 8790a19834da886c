// A picture on the wall of the exhibition, or its place in chalk while it is still to come. A new picture drops onto
// its nail as soon as the player looks there, and isn't new any more. A picture that was won again swings.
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
    void SetData(const QString& group, int index); // `index`: place in the group, from 1

    void onCreated() override;
    void onTick(double) override;
    void onDisabled() override;

private:
    bool IsLookedAt() const;
    void Drop();
    void Hang();

    QString m_group, m_id; // ids of the group and of this picture
    int m_index = 0;
    bool m_isWaiting = false; // the picture is new, and the player has yet to look at it
};
