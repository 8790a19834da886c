// Our other games: what a list of them says, wherever it came from, and the ways to their pages. Each way is reported.
#pragma once
#include "sdk/core/data/JsonUtil.h"

struct CrossPromotionInfo { // one game
    QString Android_ID, IOS_ID;
    QString name; // or the key of a text
    QString promotion_url;
    QString bg, icon, banner;    // picture files
    QString bottom, bottom_desc; // the template of its card in the popup, and the key of what stands there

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
    QString texture_url; // where their pictures are that this game hasn't got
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
    const CrossPromotionInfo* Find(const QString& package) const; // by its name in either store; null: none
    QString NameOf(const QString& package) const;                 // as players know it; empty: there is none

    void OpenCrossPromoteUrl(const QString& package) const;                                  // its own page
    void GetMoreGameApp(const QString& package, const QString& trackLabel = "unknow") const; // its page in the store
    static void OpenStorePage(const QString& package, const QString& trackLabel);            // also of one on no list

    // The address of a picture: this game's own of that name, or else the server's, once it has come. Without either, or
    // without the host, it isn't called.
    enum class Art { Background, Icon, Banner };
    void LoadPicture(
        const QString& package, Art art, QObject* host, std::function<void(const QString& picture)> callback) const;
    QString GetCrossPromoteUrl(const QString& package, Art art) const; // on the server; empty: none

protected:
    virtual const CrossPromotionList* List() const = 0; // null while there is none

private:
    QString FileOf(const QString& package, Art art) const;
};
