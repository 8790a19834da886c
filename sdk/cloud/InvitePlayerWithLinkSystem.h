// Friends who come by a link: the phone shares the link, and once a friend has got far enough, the friend's game sends
// a notice to the inviter, through a small web service. What a notice says is up to the game.
#pragma once
#include "engine/run/Service.h"
#include <QMap>

namespace Quelto {
class InvitePlayerWithLinkSystem : public Service {
    Q_OBJECT
public:
    using Text = const QString&;
    using Notices = std::function<void(const QMap<QString, QString>& noticesById)>;

    static InvitePlayerWithLinkSystem& Instance();

    void InvitePlayer();
    // Sends a notice to whoever invited this player. If that fails, the next GetInviteDataAsync() sends it again.
    void NotifyInviter(Text json);
    // Fetches the notices that friends have sent to this player. `checkInvite`: a player who has never shared a link
    // gets none, and the service isn't asked.
    void GetInviteDataAsync(Notices action, bool checkInvite);
    static void ParseInviteData(Text json, const Notices& action); // a damaged text calls nobody
};
}
