// All members of a team, the best first.
#pragma once
#include "engine/scene/RecyclingList.h"
#include "game/teams/page/itemMember.h"

class MemberManager : public RecyclingList {
    Q_OBJECT
public:
    decltype(itemMember::clickShowTipEvent) clickShowTipEvent;

    void InitData(const QList<LeagueMemberData>& members, bool fromStart); // fromStart: scrolls to the top
    void onCreated() override;

private:
    QList<LeagueMemberData> _data;
};
