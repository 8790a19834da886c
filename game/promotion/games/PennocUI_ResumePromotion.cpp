#include "game/promotion/games/PennocUI_ResumePromotion.h"
#include "base/AssetSystem.h"
#include "game/promotion/games/CrossPromotionSystem.h"
#include "game/promotion/games/PennocUI_ResumePromotion_BottomItem.h"

REGISTER(PennocUI_ResumePromotion)

void PennocUI_ResumePromotion::OnInitUI()
{
    UIPanelBase::OnInitUI();
    QStringList names;
    const auto& games = CrossPromotionSystem::Instance();
    for (const auto& game : games.GetShowResumePromotionAppInfo())
        if (auto* poster = qobject_cast<PennocUI_ResumePromotion_BottomItem*>(
                AssetSystem::Instance().Instantiate(game.bottom, this))) {
            poster->SetData(game);
            bottomScroller->AddChild(poster);
            names << games.NameOf(game.Android_ID);
        }
    if (names.isEmpty())
        return Close();
    txt_Title->SetText(names[0]);
    bottomScroller->OnIndexChange.listen(this, [=, this](int game) {
        txt_Title->SetText(names[game]);
        strip->SwallowTaps(.5); // another game's button slides under the finger
    });
    dots->RefreshToggles(bottomScroller, int(names.size()));
}
