#include "game/board/controller/UIMergeBase.h"

REGISTER(UIMergeBase)

Steps UIMergeBase::OnShowUI()
{
    mergeController->InitMapInfo(this);
    co_await UIPanelBase::OnShowUI();
}

Steps UIMergeBase::OnHideUI()
{
    co_await UIPanelBase::OnHideUI();
    mergeController->CleanMap();
}
