#include "game/teams/dialogs/MemberRequstManager.h"
#include "game/teams/dialogs/itemLeagueRequest.h"

REGISTER(MemberRequstManager)

void MemberRequstManager::onCreated()
{
    RecyclingList::onCreated();
    count = [this] { return int(_data.size()); };
    sizeAt = [](int) { return 180; };
    bind = [this](QQuickItem* cell, int row) { qobject_cast<itemLeagueRequest*>(cell)->SetData(_data[row]); };
}

void MemberRequstManager::InitData(const QList<LeagueMemberData>& applicants)
{
    int row = 0; // the first row that shows somebody else now
    while (row < std::min(_data.size(), applicants.size()) && _data[row].FirebaseID == applicants[row].FirebaseID)
        ++row;
    _data = applicants;
    changed(row);
}
