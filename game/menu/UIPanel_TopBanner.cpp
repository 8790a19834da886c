#include "game/menu/UIPanel_TopBanner.h"

REGISTER(UIPanel_TopBanner)

void UIPanel_TopBanner::RefreshCurBannerList() {}
