// Where the game's web services are. tools/server serves all of them on this computer, and --server names it.
#pragma once
#include "engine/wiring/Single.h"
#include <QString>

namespace Quelto {

struct WebAddresses {
    QString netConfig; // empty: the address that the built-in document names
    QString pictures;  // empty: the address that the list of pictures names
    QString helpDesk = "https://help.example/messages"; // for answers. "Help" opens BraxoSdkSettings::feedbackForm
    QString rateFeedback = "https://feedback.example/rate";
    QString rateGame = "vantorel";                          // this game's name at rateFeedback
    QString inviteNotify = "https://invite.example/notify"; // takes notices from friends to their inviters
    QString inviteNotices = "https://invite.example/notices";
    QString inviteGame = "vt"; // begins this game's name at the invite service; the application's id follows
    QString promotions = "https://promotion.example/games"; // posters of other games

    // Where the town shows itself
    QString followPage = "https://www.facebook.com/vantorel.example";
    QString photoPage = "https://www.instagram.com/vantorel.example";
    QString songPage = "https://www.youtube.com/@vantorel.example";
    QString dancePage = "https://www.tiktok.com/@vantorel.example";
    QString newsPage = "https://www.twitter.com/vantorel.example";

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
