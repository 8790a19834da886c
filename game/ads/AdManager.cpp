#include "game/ads/AdManager.h"

bool AdManager::CanShowAD_Normal(ADTag)
{
    return false;
}

void AdManager::PlayAd(QPointF, ADTag, std::function<void()>, const QString&, std::function<void()> failCB)
{
    if (failCB)
        failCB();
}
