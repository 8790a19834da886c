// A parcel for the team, from a member who has bought the month's pass. It looks like the month in which it was sent.
#pragma once
#include "game/seasons/pass/look/MonthLook.h"
#include "game/teams/chat/ItemChatMsgBase.h"
#include "ui/widgets/surfaces/UiDot.h"

class ItemChatMsg_BPSend : public ItemChatMsgBase {
    Q_OBJECT
    REF(UiDot, t_count) // how many members can take something
    Q_PROPERTY(bool own READ IsMine NOTIFY refreshed)
    Q_PROPERTY(MonthLook look READ Look NOTIFY refreshed)
public:
    MonthLook Look() const;
    void RefreshUI() override;

signals:
    void refreshed();

protected:
    void Act(QPointF from, Answered answered) override;

private:
    bool IsMine() const { return data() && data()->IsMyself(); }
};
