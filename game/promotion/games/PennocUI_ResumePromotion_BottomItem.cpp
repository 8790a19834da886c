#include "game/promotion/games/PennocUI_ResumePromotion_BottomItem.h"
#include "base/Localization.h"
#include "game/promotion/games/CrossPromotionSystem.h"

REGISTER(PennocUI_ResumePromotion_BottomItem)

void PennocUI_ResumePromotion_BottomItem::SetData(const CrossPromotionInfo& game)
{
    btn->SetText(Localization::Translate("play_now"));
    btn->onClick = [package = game.Android_ID] { CrossPromotionSystem::Instance().OpenCrossPromoteUrl(package); };
    txt_desc->SetText(Localization::Translate(game.bottom_desc));
}
