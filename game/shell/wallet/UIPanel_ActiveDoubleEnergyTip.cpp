#include "game/shell/wallet/UIPanel_ActiveDoubleEnergyTip.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/shell/wallet/MergeTwoSystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_ActiveDoubleEnergyTip)

constexpr double fade = .15, rest = .3;

Steps UIPanel_ActiveDoubleEnergyTip::OnShowUI()
{
    const bool isOn = MergeTwoSystem::Instance().DoubleEnergyType();
    txt->SetText(Localization::Translate(isOn ? "DoubleEnergy/Open/Tip" : "DoubleEnergy/Close/Tip"));
    go_on->setVisible(isOn);
    go_off->setVisible(!isOn);
    co_await UIPanelBase::OnShowUI();
    HideUIAuto();
}

void UIPanel_ActiveDoubleEnergyTip::HideUIAuto()
{
    loop().after(rest + 1, this, [this] { Close(); });
}

double UIPanel_ActiveDoubleEnergyTip::ShowTween()
{
    mainGroup->setOpacity(0);
    motion::play(tw::fade(mainGroup, 1, fade, QEasingCurve::Linear), mainGroup);
    return rest;
}

Steps UIPanel_ActiveDoubleEnergyTip::HideTween()
{
    motion::play(tw::fade(mainGroup, 0, fade, QEasingCurve::Linear), mainGroup);
    co_await WaitSeconds { rest, true };
}
