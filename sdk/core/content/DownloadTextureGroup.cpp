/*
 * Fills a template's images one by one: fill() requests a picture, then sleeps until a callback of
 * that request has cleared m_isWaiting.
 */
#include "sdk/core/content/DownloadTextureGroup.h"
#include "engine/run/Loop.h"
#include "sdk/core/content/DownLoadTextureAssetSO.h"
#include "sdk/core/content/DownloadTextureManager.h"

namespace Quelto {

REGISTER(DownloadTextureGroupInfo)
REGISTER(DownloadTextureGroup)

void DownloadTextureGroup::onCreated()
{
    loop().startSteps(this, [this] { return fill(); })->outlivesHiding = true; // the group may stand on a hidden page
}

Steps DownloadTextureGroup::fill()
{
    co_await WaitFrame {};
    for (qsizetype i = 0; i < m_textureGroup.size(); ++i) {
        request(m_textureGroup[i]);
        // Goes on at once when request() had nothing to load, as the flag was never set.
        co_await WaitUntil { [this] { return !m_isWaiting; } };
    }
}

void DownloadTextureGroup::request(DownloadTextureGroupInfo* info)
{
    const QString url = DownLoadTextureAssetSO::Instance().GetTextureUrl(info->name);
    if (!info->image || url.isEmpty()) // the image keeps what the template gave it
        return;
    // Set before the request goes out: should a callback come inside that call, setting it
    // afterwards would leave fill() waiting forever.
    m_isWaiting = true;
    const auto show = [this, info](const RemotePicture& picture) {
        // Cleared before the image is checked, so one that is gone by now doesn't hold up those
        // after it.
        m_isWaiting = false;
        if (!info->image)
            return;
        info->image->setSource(picture.address);
        if (info->setNativeSize)
            info->image->setSize(picture.size);
    };
    DownloadTextureManager::SetSpriteFromFileOrRemote(true, url, this, show, [this] { m_isWaiting = false; });
}

}
