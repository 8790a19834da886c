/*
 * Shows what the month brings as a short staged animation. OnShowUI first hides the pictures and
 * the text, waits for the base class to show the panel, and then PopIn brings them in one by one.
 * The close button hands openPass to HideUI, which leads on to the pass.
 */
#include "game/seasons/pass/panels/UIPanel_TutorBattlepass.h"
#include "base/Localization.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_TutorBattlepass)

using Localization::Translate;

static void openPass() // unless the player has come from there
{
    // Opens nothing if there is no asset for the month, or if the pass's panel already exists.
    const auto* month = BattlePassSystem::Instance().GetBPAssetData();
    if (month && !UISystem::Instance().TryGetUI(month->Str_BPPanel))
        BattlePassSystem::Instance().OpenBPPanel();
}

void UIPanel_TutorBattlepass::OnInitUI()
{
    MonthPanel::OnInitUI();
    t_ItemName1->SetText(Translate("BP/VIP/Guide1"));
    t_ItemName2->SetText(Translate("BP/VIP/Guide2"));
    t_ItemName3->SetText(Translate("BP/VIP/Guide3"));
    t_Desc->SetText(Translate("BP/VIP/Guide4"));
    btn_Close->SetText(Translate("Obj/Chain/Home_Button1"));
    btn_Close->onClick = [this] { UISystem::Instance().HideUI(this, {}, openPass); };
}

Steps UIPanel_TutorBattlepass::OnShowUI()
{
    Dress(BattlePassSystem::Instance().GetBPAssetData());
    t_Title->SetText(BattlePassSystem::Instance().GetBattlePassTitle());
    // Must come before the wait below, or the pictures would be seen at full size before they pop
    // in.
    for (auto* picture : tweenObjects->childItems())
        picture->setScale(0);
    canvas->setOpacity(0);
    canvas->setVisible(false);
    co_await MonthPanel::OnShowUI();
    PopIn();
}

void UIPanel_TutorBattlepass::PopIn()
{
    const auto story = tw::sequence();
    story->interval(.2);
    // Appended steps follow each other: with three pictures the text starts to fade in after .2 +
    // 3 * .3 = 1.1 seconds.
    for (auto* picture : tweenObjects->childItems())
        story->append(tw::scale(picture, 1, .3, QEasingCurve::OutBack));
    story->call([this] { canvas->setVisible(true); }).append(tw::fade(canvas, 1, .3));
    motion::play(story, this);
}
