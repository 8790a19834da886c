#include "game/mainline/panels/chapter/UIPanel_CompleteLevel.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_CompleteLevel)

Steps UIPanel_CompleteLevel::OnShowUI()
{
    t_Complete->SetText(Localization::Translate("Obj/Chain/OrdersDescribe"));
    t_Complete->setScale(0);
    const auto pop = tw::sequence();
    pop->append(tw::scale(t_Complete, 1.3, 1)).append(tw::scale(t_Complete, 1, .5));
    motion::play(pop, t_Complete);
    confetti->play(40);
    AudioManager::PlayEffect(&AudioClipSO::complete);
    co_await UIPanelBase::OnShowUI();
    loop().after(3, this, [this] {
        const auto close = [panel = QPointer(this)] {
            if (panel)
                panel->Close();
        };
        UISystem::Instance().ShowUI(
            UIPanelDataBase("UIPanel_Jigsaw", UIShowLayer::TopPopup), { .skipHide = true, .endCB = close });
    });
}
