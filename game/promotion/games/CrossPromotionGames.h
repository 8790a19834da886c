// Our other games: what a list of them says, wherever it came from, and the ways to their pages. Each way is reported.
#pragma once
#include "sdk/core/data/JsonUtil.h"

struct CrossPromotionInfo { // one game
    QString Android_ID, IOS_ID;
    QString name; // the name, or the key of a text
    QString promotion_url;
    QString bg, icon, banner;    // picture files
    QString bottom, bottom_desc; // template of the game's card in the popup, and the key of the card's text

    bool Is(const QString& package) const { return !package.isEmpty() && (package == Android_ID || package == IOS_ID); }
    void Members(auto& member)
    {
        member("android", Android_ID);
        member("ios", IOS_ID);
        member("name", name);
        member("promotion_url", promotion_url);
        member("bg", bg);
        member("icon", icon);
        member("banner", banner);
        member("bottom", bottom);
        member("bottom_desc", bottom_desc);
    }
};

struct CrossPromotionList {
    QString texture_url; // server for pictures that this game doesn't have
    QList<CrossPromotionInfo> app_info;

    void Members(auto& member)
    {
        member("texture_url", texture_url);
        member("app_info", app_info);
    }
};

class CrossPromotionGames {
public:
    virtual ~CrossPromotionGames() = default;

    bool HasGames() const { return List(); }
    QList<CrossPromotionInfo> CrossPromotionInfos() const;
    const CrossPromotionInfo* Find(const QString& package) const; // by the game's name in either store; null: none
    QString NameOf(const QString& package) const;                 // the name that players know; empty: there is none

    void OpenCrossPromoteUrl(const QString& package) const; // opens the game's own page
    // Opens the game's page in the store.
    void GetMoreGameApp(const QString& package, const QString& trackLabel = "unknow") const;
    static void OpenStorePage(const QString& package, const QString& trackLabel); // works for games on no list, too

    // Gives the address of a picture: a file of this game, or one from the server, once it has come. Without either, or
    // if the host has gone, `callback` isn't called.
    enum class Art { Background, Icon, Banner };
    void LoadPicture(
        const QString& package, Art art, QObject* host, std::function<void(const QString& picture)> callback) const;
    // The picture's address on the server; empty: none.
    QString GetCrossPromoteUrl(const QString& package, Art art) const;

protected:
    virtual const CrossPromotionList* List() const = 0; // null while there is none

private:
    QString FileOf(const QString& package, Art art) const;
};
