#include "game/teams/UIPanel_RequestLoading.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_RequestLoading)

constexpr double untilSeen = .4; // seconds: most answers come sooner, and then nothing is shown
constexpr double untilLeft = 1;  // from then on a tap closes the panel
constexpr double untilOver = 5;

Steps UIPanel_RequestLoading::OnShowUI()
{
    loadingText->SetText(Localization::Translate("Obj/Name/LoadingText1"));
    motion::turn(loadingIcon);
    const auto close = [this] { Close(); };
    loop().after(untilLeft, this, [=, this] { beside->onClick = close; });
    loop().after(untilOver, this, close);
    co_await WaitSeconds { untilSeen, true };
    co_await UIPanelBase::OnShowUI();
}
