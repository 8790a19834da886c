/*
 * Ties each friends message key to the signal that tells the game of it, and holds the one shared
 * FriendsSystem.
 */
#include "sdk/cloud/social/FriendsSystem.h"

namespace Quelto {

FriendsSystem& FriendsSystem::Instance() { return single<FriendsSystem>(); }

void FriendsSystem::ListenForNotices()
{
    ListenFor(SnapMessageKey_Add, AddEvent);
    ListenFor(SnapMessageKey_Remove, RemoveEvent);
    ListenFor(SnapMessageKey_Cancel, CancelEvent);
    ListenFor(SnapMessageKey_Accept, AcceptEvent);
    ListenFor(SnapMessageKey_Refuse, RefuseEvent);
    ListenFor(SnapMessageKey_Gift, ReceiveGiftEvent);
}

}
