#include "sdk/core/content/SelfReleaseInstance.h"
#include "sdk/core/content/AssetLoaderService.h"

namespace Quelto {

SelfReleaseInstance& SelfReleaseInstance::Of(QQuickItem* item)
{
    auto* holder = item->findChild<SelfReleaseInstance*>({}, Qt::FindDirectChildrenOnly);
    return holder ? *holder : *new SelfReleaseInstance(item);
}

void SelfReleaseInstance::SetReleaseKey(const QString& key)
{
    Release();
    m_key = key;
}

bool SelfReleaseInstance::Release()
{
    if (m_key.isEmpty())
        return false;
    AssetLoaderService::Instance().Release(std::exchange(m_key, {}));
    return true;
}

}
