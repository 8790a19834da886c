#include "game/promotion/carousel/CrossPromotionADBase.h"
#include "engine/data/Http.h"
#include "engine/wiring/Bond.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/core/config/WebAddresses.h"
#include "sdk/core/content/RemoteTextureSystem.h"
#include "sdk/core/data/JsonUtil.h"
#include <QUrl>

using Quelto::BraxoSdk, Quelto::BraxoSdkListener, Quelto::RemoteTextureSystem, Quelto::WebAddresses;

QString CrossPromotionADBase::PackageName() const
{
    return BraxoSdk::Instance().GetConfig(BraxoSdk::CONFIG_KEY_PACKAGE_NAME);
}

// Nothing is logged without a network or a list: nobody misses the posters.
void CrossPromotionADBase::InitSystem()
{
    const QString about = "?package_name=" + QUrl::toPercentEncoding(PackageName());
    sendRequest({ .url = WebAddresses::Instance().promotions + about,
                    .method = HttpRequest::Post,
                    .contentType = "application/json" },
        &m_host, [this](const HttpAnswer& answer) {
            if (answer.isGood())
                ParseConfig(answer.body);
        });
    if (!std::exchange(m_hasAddListener, true))
        BraxoSdkListener::Instance().OnCrossPromotionDisplayed.listen(&m_host, [this] {
            if (!std::exchange(m_isAsked, true)) // if not, the posters are shown already, or will be soon
                ShowAD();
        });
}

void CrossPromotionADBase::ParseConfig(const QByteArray& reply)
{
    const Json list = Json::parse(reply);
    const Json* apps = list.find("apps");
    if (!apps)
        return;
    m_infos.clear();
    for (const Json& app : apps->array()) // a damaged entry is left out, the others count
        if (const auto info = Quelto::TryFromJson<CrossPromotionADInfo>(app);
            info && !info->package_name.isEmpty() && !Quelto::RemoteAssetSystem::CachePath(info->image).isEmpty())
            m_infos << *info;
    for (const auto& info : m_infos)
        if (!RemoteTextureSystem::HasTextureCache(info.image))
            RemoteTextureSystem::DownloadTextureAsync(info.image, [this, bond = Bond(&m_host)] {
                if (!bond.isBroken())
                    LookWhetherAllAreHere();
            });
    LookWhetherAllAreHere();
}

void CrossPromotionADBase::LookWhetherAllAreHere()
{
    const auto isHere = [](auto& info) { return RemoteTextureSystem::HasTextureCache(info.image); };
    m_initSuccess = !m_infos.isEmpty() && std::all_of(m_infos.begin(), m_infos.end(), isHere);
    if (m_initSuccess)
        BraxoSdk::Instance().CrossPromotionResPrepared();
}

void CrossPromotionADBase::ShowFinish()
{
    if (std::exchange(m_isAsked, false))
        BraxoSdk::Instance().CrossPromotionFinished();
}
