// A chest of the picture collection: shut, shaking when it is ready, or empty. A tap takes what is in it, or shows it.
#pragma once
#include "engine/Node.h"
#include "engine/Touch.h"
#include "ui/widgets/surfaces/UiChest.h"

class UI_MatchCollectChestItem : public Node {
    Q_OBJECT
    REF(TouchItem, btn_claim)
    REF(UiChest, chest)
public:
    void SetClaim(const QString& group, int pos); // the one that opens for so many pictures
    void Refresh();

private:
    QString m_group;
    int m_pos = 0;
};
