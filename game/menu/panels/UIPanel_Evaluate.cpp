/*
 * Lets the player choose one to five stars and acts on the choice. starNum is the choice, showStar
 * what the animation has reached or is heading for; PlayStarAction leads from one to the other.
 * Five stars are chosen beforehand, so the rate button works without a tap on a star.
 */
#include "game/menu/panels/UIPanel_Evaluate.h"
#include "base/Localization.h"
#include "game/menu/panels/UIPanel_Suggest.h"
#include "sdk/bridge/BraxoSdk.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_Evaluate)

void UIPanel_Evaluate::OnInitUI()
{
    using Localization::Translate;
    UIPanelBase::OnInitUI();
    t_Title->SetText(Translate("Obj/Other/Text4"));
    t_Desc->SetText(Translate("Obj/RateUs/Text1"));
    btn_Rate->SetText(Translate("Obj/Other/Text4"));
    btn_Rate->onClick = [this] { RateBtnClick(); };
    for (int i = 0; i < btn_Star.size(); ++i)
        btn_Star[i]->onClick = [this, i] { StarBtnClick(i); };
    // Matches showStar, which begins at 0.
    for (auto* lit : star)
        lit->setScale(0);
}

Steps UIPanel_Evaluate::OnShowUI()
{
    co_await UIPanelBase::OnShowUI();
    // Comes after the base's opening; the five stars start at .3, .5, .7, .9 and 1.1 seconds.
    PlayStarAction(starNum, .3);
}

void UIPanel_Evaluate::StarBtnClick(int index)
{
    starNum = index + 1;
    PlayStarAction(starNum, 0);
}

// The stars light up one after the other, or go out again, the last one first.
void UIPanel_Evaluate::PlayStarAction(int count, double delay)
{
    // The new goal is stored at once. A tap during the animation stops it, and the stars jump to
    // the former goal before they move on.
    const int before = std::exchange(showStar, count);
    tw::kill(this);
    for (int i = 0; i < star.size(); ++i)
        star[i]->setScale(i < before);
    const auto story = tw::sequence();
    double at = delay;
    for (int i = before; i < count; ++i, at += .2)
        story->insert(at, tw::scale(star[i], 1, .5, QEasingCurve::OutBack));
    // Only one of the two loops runs. From 5 to 2, the stars with index 4, 3 and 2 go out at 0, .2
    // and .4 seconds after the delay.
    for (int i = before - 1; i >= count; --i, at += .2)
        story->insert(at, tw::scale(star[i], 0, .5, QEasingCurve::InBack));
    motion::play(story, this);
}

void UIPanel_Evaluate::RateBtnClick()
{
    auto& phone = Quelto::BraxoSdk::Instance();
    // Four or five stars open the store; one to three open the letter, which takes the number
    // along.
    if (starNum >= 4)
        phone.GetApp(phone.GetConfig(Quelto::BraxoSdk::CONFIG_KEY_PACKAGE_NAME));
    else {
        UIPanelData_Suggest letter(starNum);
        // The letter appears on the layer this panel was shown on.
        letter.layer = UIPanelData->layer;
        UISystem::Instance().ShowUI(std::move(letter));
    }
    Close();
}
