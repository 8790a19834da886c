#include "game/teams/page/MemberManager.h"

REGISTER(MemberManager)

void MemberManager::onCreated()
{
    RecyclingList::onCreated();
    count = [this] { return int(_data.size()); };
    sizeAt = [](int) { return 200; };
    bind = [this](QQuickItem* cell, int row) {
        auto* item = qobject_cast<itemMember*>(cell);
        item->clickShowTipEvent = clickShowTipEvent;
        item->SetData(_data[row]);
    };
}

void MemberManager::InitData(const QList<LeagueMemberData>& members, bool fromStart)
{
    _data = members;
    fromStart ? reload() : changed(int(members.size()));
}
