/*
 * Fills the panel once, when it is set up, with a banner for each game in the cross-promotion
 * list. The label "moregame" tells these banners from the one in the exit panel, which uses
 * "exit".
 */
#include "game/menu/panels/UIPanel_MoreGame.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "game/menu/panels/UI_MoreGame_Banner.h"
#include "game/promotion/games/Activity_CrossPromotion.h"

REGISTER(UIPanel_MoreGame)

void UIPanel_MoreGame::OnInitUI()
{
    UIPanelBase::OnInitUI();
    tmp_Title->SetText(Localization::Translate("Obj/Other/Text3"));
    for (const auto& game : Activity_CrossPromotion::Instance().CrossPromotionInfos())
        if (auto* banner
            = qobject_cast<UI_MoreGame_Banner*>(AssetSystem::Instance().Instantiate("UI_MoreGame_Banner", layoutGroup)))
            banner->SetPack(game.Android_ID, "moregame");
}
