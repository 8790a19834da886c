// Where the game's web services are. tools/server serves all of them on this computer, and --server names it.
#pragma once
#include "engine/wiring/Single.h"
#include <QString>

namespace Quelto {

struct WebAddresses {
    QString netConfig; // empty: the one that the built-in document names
    QString pictures;  // empty: the one that the list of its pictures names
    QString helpDesk = "https://help.example/messages";
    QString rateFeedback = "https://feedback.example/rate";
    QString rateGame = "vantorel";                                    // the name of this game there
    QString followPage = "https://www.facebook.com/vantorel.example"; // where the town shows itself
    QString inviteNotify = "https://invite.example/notify";           // a friend leaves word for who invited him
    QString inviteNotices = "https://invite.example/notices";
    QString inviteGame = "vt"; // begins the name of this game there; its application's id follows
    QString promotions = "https://promotion.example/games"; // posters of other games

    static WebAddresses& Instance() { return single<WebAddresses>(); }
    void UseServer(const QString& server) // "http://localhost:8471"
    {
        netConfig = server + "/net_config.json.gz";
        pictures = server + "/pictures/";
        helpDesk = server + "/help";
        rateFeedback = server + "/rate";
        inviteNotify = server + "/invite/notify";
        inviteNotices = server + "/invite/notices";
        promotions = server + "/games";
    }
};

}
