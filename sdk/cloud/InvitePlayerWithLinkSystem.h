// Friends who come by a link: the phone shares it, and once a friend has got far enough, his game leaves word for who
// invited him, at a small web service. What a notice says is the game's own affair.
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
    // To who invited this player, if anybody did. One that doesn't arrive goes again with the next GetInviteDataAsync().
    void NotifyInviter(Text json);
    // What friends have left for this player. `checkInvite`: only who has shared a link asks; for others there is nothing.
    void GetInviteDataAsync(Notices action, bool checkInvite);
    static void ParseInviteData(Text json, const Notices& action); // not called where it can't be read
};
}
