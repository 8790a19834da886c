#include "game/promotion/games/CrossPromotionGames.h"
#include "base/Localization.h"
#include "engine/data/Catalogue.h"
#include "engine/scene/Stage.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/content/RemoteTextureSystem.h"
#include "sdk/core/reports/AnalyticsUtils.h"

using Quelto::AnalyticsUtils, Quelto::BraxoSdk, Quelto::RemoteTextureSystem;

QList<CrossPromotionInfo> CrossPromotionGames::CrossPromotionInfos() const
{
    return List() ? List()->app_info : QList<CrossPromotionInfo>();
}

const CrossPromotionInfo* CrossPromotionGames::Find(const QString& package) const
{
    if (const auto* list = List())
        for (const auto& game : list->app_info)
            if (game.Is(package))
                return &game;
    return nullptr;
}

QString CrossPromotionGames::NameOf(const QString& package) const
{
    const auto* game = Find(package);
    return game ? Localization::Translate(game->name) : "";
}

// ---- The ways to the games' pages

static void leave(const QString& label, const QString& package)
{
    stage().ignoreFingers(.5); // the phone takes a moment, and a second tap would open it twice
    AnalyticsUtils::TrackEvent(
        "click_promote_link", AnalyticsUtils::Texts { { "label", label }, { "promoteapp", package } });
}

void CrossPromotionGames::OpenCrossPromoteUrl(const QString& package) const
{
    if (const auto* game = Find(package)) {
        leave("crosspromotion", game->Android_ID);
        BraxoSdk::Instance().OpenPromoteUrl(game->Android_ID, game->promotion_url);
    }
}

void CrossPromotionGames::GetMoreGameApp(const QString& package, const QString& trackLabel) const
{
    if (const auto* game = Find(package))
        OpenStorePage(game->Android_ID, trackLabel);
}

void CrossPromotionGames::OpenStorePage(const QString& package, const QString& trackLabel)
{
    leave(trackLabel, package);
    BraxoSdk::Instance().GetApp(package);
}

// ---- The games' pictures

QString CrossPromotionGames::FileOf(const QString& package, Art art) const
{
    using enum Art;
    const auto file = art == Background ? &CrossPromotionInfo::bg
        : art == Icon                   ? &CrossPromotionInfo::icon
                                        : &CrossPromotionInfo::banner;
    // A game may have an entry for each store, and not all entries have pictures.
    for (const auto& game : CrossPromotionInfos())
        if (game.Is(package) && !(game.*file).isEmpty())
            return game.*file;
    return "";
}

QString CrossPromotionGames::GetCrossPromoteUrl(const QString& package, Art art) const
{
    const QString file = FileOf(package, art);
    return file.isEmpty() || List()->texture_url.isEmpty() ? "" : List()->texture_url + '/' + file;
}

void CrossPromotionGames::LoadPicture(
    const QString& package, Art art, QObject* host, std::function<void(const QString& picture)> callback) const
{
    if (const QString file = FileOf(package, art); catalogue().has(file))
        callback(file);
    else
        RemoteTextureSystem::LoadTextureAsync(GetCrossPromoteUrl(package, art), host,
            [callback](const Quelto::RemotePicture& picture) { callback(picture.address); });
}
