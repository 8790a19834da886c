// Who has bought the season pass has a parcel for the others.
#pragma once
#include "game/teams/chat/ItemChatMsgBase.h"
#include "ui/widgets/surfaces/UiDot.h"

class ItemChatMsg_BPSend : public ItemChatMsgBase {
    Q_OBJECT
    REF(UiDot, t_count) // for how many
public:
    void RefreshUI() override;

protected:
    void Act(QPointF from, Answered answered) override;
};
