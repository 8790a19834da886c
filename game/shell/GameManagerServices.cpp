// Small services of GameManager that many screens ask for.
#include "base/GameConfig.h"
#include "base/Localization.h"
#include "engine/data/Catalogue.h"
#include "engine/drawing/Picture.h"
#include "game/items/CurrencyChest.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/content/DownLoadTextureAssetSO.h"
#include "sdk/core/content/DownloadTextureManager.h"
#include "sdk/core/data/ConvertExtensions.h"
#include <cmath>

// The remote value "BannerAD", {"isOpen": 2, "openLV": 10}, shows the advert from level 10 of the main line on.
bool GameManager::IsShowBannerAD()
{
    if (Quelto::BraxoSdk::Instance().isDebugMode())
        return true;
    const auto& player = PlayerData::Instance();
    if (player.IsSparedAdverts())
        return false;
    if (!m_showsBanner) {
        using Quelto::ConvertExtensions::Int;
        const auto rule = GameConfig::GetRemote("BannerAD");
        m_showsBanner = rule && Int((*rule)["isOpen"]) == 2 && player.curLevelIndex >= Int((*rule)["openLV"]);
    }
    return *m_showsBanner;
}

QString GameManager::GetDiscountTxt(double ratio)
{
    const double tenths = std::nearbyint(ratio * 10);
    return Localization::Translate(
        "Obj/Shop/OFF/Convert" + QString::number(tenths >= 1 && tenths <= 9 ? int(tenths) : 10));
}

// Both words in one sentence, which panels can say anew when the language changes.
static QString discount(const char* sentence, double ratio)
{
    const QString off = Localization::Translate("Obj/Shop/Title/Part2Text5");
    return Localization::Translate(sentence, { GameManager::GetDiscountTxt(ratio), off });
}

QString GameManager::GetDiscountStr(double ratio) { return discount("{0} {1}", ratio); }
QString GameManager::GetDiscountStrWhith_N(double ratio) { return discount("{0}\n{1}", ratio); }

void GameManager::LoadSpriteFormCDNFirst(
    const QString& id, QObject* host, std::function<void(const QString& picture)> callback)
{
    const QString url = Quelto::DownLoadTextureAssetSO::Instance().GetTextureUrl(id);
    if (!url.isEmpty())
        Quelto::DownloadTextureManager::SetSpriteFromFileOrRemote(
            true, url, host, [callback](const Quelto::RemotePicture& picture) { callback(picture.address); });
    else if (const QString picture = catalogue().find(id); !picture.isEmpty())
        callback(picture);
}

void GameManager::ShowPicture(Picture* on, const QString& id)
{
    constexpr auto wanted = "wantedPicture";
    if (on->property(wanted) == id && !on->source().isEmpty())
        return; // shown already: setting it again would make the server's picture go and come back
    on->setSource(catalogue().has(id) ? id : QString());
    on->setProperty(wanted, id);
    if (!Quelto::DownLoadTextureAssetSO::Instance().GetTextureUrl(id).isEmpty())
        LoadSpriteFormCDNFirst(id, on, [=](const QString& picture) {
            if (on->property(wanted) == id) // if not, `on` shows another picture by now
                on->setSource(picture);
        });
}

MergeRewardItem GameManager::GetCurrencyChestReward(const QString& pondID)
{
    const auto* chest = CurrencyChest::Find(pondID);
    return chest ? chest->GetRandomRewardItem() : MergeRewardItem();
}
