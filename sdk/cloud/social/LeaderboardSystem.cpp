/*
 * Supplies the player's region, passes rank messages on as GroupRankChanged, and reads the result
 * of a claim.
 */
#include "sdk/cloud/social/LeaderboardSystem.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/SnapMessageSystem.h"
#include <QLocale>

namespace Quelto {

QString CurrentRegion()
{
    // "NO" gives "Norway". An unknown code gives an empty text, which a CloudFuncParams_Region
    // then sends as the whole world.
    const auto region = QLocale::codeToTerritory(BraxoSdk::Instance().GetConfig(BraxoSdk::CONFIG_KEY_COUNTRY));
    return region == QLocale::AnyTerritory ? "" : QLocale::territoryToString(region);
}

LeaderboardSystem& LeaderboardSystem::Instance() { return single<LeaderboardSystem>(); }

void LeaderboardSystem::ListenForNotices()
{
    SnapMessageSystem::Instance().AddListener(SnapMessage_Leaderboard, [this](const Json& value) {
        QMap<QString, int> ranks;
        // The message is text that itself holds JSON; unreadable or empty ranks raise nothing.
        if (JsonUtil::TryDeserialize(ConvertExtensions::Text(value), ranks) && !ranks.isEmpty())
            GroupRankChanged(ranks);
    });
}

LeaderboardSystem::ClaimResult PlainJson<LeaderboardSystem::ClaimResult>::Read(const Json& claim)
{
    const QString text = ConvertExtensions::Text(claim);
    // ClaimResult::Error is not returned from here: an unknown text throws instead.
    if (text != "success" && text != "claimed")
        throw Error("no known result of a claim");
    return text == "success" ? LeaderboardSystem::ClaimResult::Success : LeaderboardSystem::ClaimResult::HasClaimed;
}

}
