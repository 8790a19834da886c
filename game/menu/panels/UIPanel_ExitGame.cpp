/*
 * Lets the player confirm or cancel leaving: one button ends in the SDK's OnKill, the other closes
 * the panel. Each showing sets the texts anew and moves the banner on by one game, with the
 * position kept in a Saved value.
 */
#include "game/menu/panels/UIPanel_ExitGame.h"
#include "base/Localization.h"
#include "base/Saved.h"
#include "game/promotion/games/Activity_CrossPromotion.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/bridge/BraxoSdk.h"

REGISTER(UIPanel_ExitGame)

void UIPanel_ExitGame::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_confirm->onClick = [] {
        Currencies::Instance().TrickEnergy();
        Quelto::BraxoSdk::Instance().OnKill();
    };
    btn_cancel->onClick = [this] { Close(); };
}

Steps UIPanel_ExitGame::OnShowUI()
{
    using Localization::Translate;
    text_title->SetText(Translate("Obj/Chain/QuitGameTitle"));
    text_content->SetText(Translate("Obj/Chain/QuitGameDescribe").remove("\\n"));
    btn_confirm->SetText(Translate("Obj/Chain/QuitGameButton"));
    btn_cancel->SetText(Translate("Obj/Chain/CodeButton1"));
    ShowNextGame();
    co_await UIPanelBase::OnShowUI();
}

void UIPanel_ExitGame::ShowNextGame()
{
    const auto games = Activity_CrossPromotion::Instance().CrossPromotionInfos();
    if (games.isEmpty())
        return moreGameBanner->SetPack("", "");
    Saved<int> index { "moregame_index", -1 };
    const int next = index + 1;
    // Three games come up as 0, 1, 2, 0. The default of -1 leads to 0, and so does a saved index
    // that lies beyond a list that has become shorter.
    index = next > 0 && next < games.size() ? next : 0;
    moreGameBanner->SetPack(games[index].Android_ID, "exit");
}
