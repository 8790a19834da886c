/*
 * Shows the running promotion and lets one button either claim the thank-you or lead to the game.
 * The promotion can end at any time, so it is checked on opening and again on each click. Refresh
 * works out the button's look from the activity, after a click as well as when the game pauses or
 * resumes.
 */
#include "game/menu/panels/UIPanel_CrossPromotion.h"
#include "base/Localization.h"
#include "game/items/RewardText.h"
#include "game/promotion/games/Activity_CrossPromotion.h"
#include "game/promotion/messages/InAppMessageSystem.h"
#include "game/promotion/messages/UIPanelData_CrossPromotion.h"
#include "game/shell/GameManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_CrossPromotion)

using Localization::Translate;

static Activity_CrossPromotion& games() { return Activity_CrossPromotion::Instance(); }

void UIPanel_CrossPromotion::OnInitUI()
{
    UIPanelBase::OnInitUI();
    // Other panel data makes the cast null, and the pack already set stays in use.
    if (const auto* request = dynamic_cast<UIPanelData_CrossPromotion*>(UIPanelData.get()))
        InAppMessageSystem::Instance().SetPackShow(request->inAppMessagePackID); // the promotion begins
    // Returns before any text or handler is set, as everything below needs a promotion.
    if (!games().HasPromotion())
        return Close(); // the promotion has just ended
    txt_title->SetText(Translate("Games/Play", { games().GetPackageName() }));
    txt_desc->SetText(Translate("Obj/Recommend/Games"));
    prizes->Show(
        RewardText::FromPacks(games().ActivityConfig().InstalledRewards), { .hasInfo = true, .hasPlate = true });
    btn_ok->onClick = [this] { ClaimOrOpen(); };
    // The bool is ignored: either change checks again whether the game is installed.
    GameManager::Instance().paused.listen(this, [this](bool) { Refresh(); }); // the player may come back from the store
    LoadBackground();
    Refresh();
}

void UIPanel_CrossPromotion::LoadBackground()
{
    // Starts before the loading, so that the callback finds a turning icon to stop, even if the
    // picture is there at once.
    motion::turn(loadingIcon);
    games().LoadPicture(games().ActivityData().PackageID, Activity_CrossPromotion::Art::Background, this,
        [this](const QString& picture) {
            bgGO->setProperty("source", picture);
            loadingIcon->setVisible(false);
            tw::kill(loadingIcon);
        });
}

void UIPanel_CrossPromotion::Refresh()
{
    // Installation is asked first: without the game the button leads to it, even if the prize was
    // claimed. With it, the caption tells whether the prize is still to be had.
    btn_ok->SetText(Translate(!games().CheckInstalled() ? "Obj/Dungeon/ButtonText2"
            : games().ActivityData().Claimed            ? "Obj/SpurLine/Reward/Btn2"
                                                        : "Obj/SpurLine/Reward/Btn1"));
    btnOutlineFX->setVisible(!games().ActivityData().Claimed);
}

void UIPanel_CrossPromotion::ClaimOrOpen()
{
    if (!games().HasPromotion()) // the promotion has ended meanwhile
        return Close();
    // If nothing could be claimed, the same click opens the game's page instead.
    if (!games().TryClaimRewards())
        games().OpenCrossPromoteUrl();
    Refresh();
}
