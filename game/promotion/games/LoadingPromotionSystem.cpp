#include "game/promotion/games/LoadingPromotionSystem.h"
#include "game/promotion/games/CrossPromotionGames.h"
#include "sdk/bridge/BraxoSdk.h"

using Quelto::BraxoSdk;

LoadingPromotionSystem& LoadingPromotionSystem::Instance() { return single<LoadingPromotionSystem>(); }

void LoadingPromotionSystem::InitSystem() { ParsePackage(BraxoSdk::Instance().GetLoadingPromotion()); }

void LoadingPromotionSystem::ParsePackage(const QString& description)
{
    if (PackageInfo info; Quelto::JsonUtil::TryDeserialize(description, info))
        PackageInfoDict = info;
}

void LoadingPromotionSystem::GetApp(const QString& package) const
{
    CrossPromotionGames::OpenStorePage(package, "loading");
}
