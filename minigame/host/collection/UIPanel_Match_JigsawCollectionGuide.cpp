#include "minigame/host/collection/UIPanel_Match_JigsawCollectionGuide.h"
#include "base/Localization.h"
#include "engine/run/Tween.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "ui/panels/UISystem.h"

REGISTER(UIPanel_Match_JigsawCollectionGuide)

using Localization::Translate;

void UIPanel_Match_JigsawCollectionGuide::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_goto->onClick
        = [] { UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Match_Jigsaw", UIShowLayer::Popup)); };
}

Steps UIPanel_Match_JigsawCollectionGuide::OnShowUI()
{
    const bool isThere = Match::JigsawActiveManager::Instance().ChickActive_Jigsaw();
    btn_goto->setVisible(isThere);
    t_tips->setVisible(!isThere);
    t_title->SetText(Translate("Match/Exhibition/Title"));
    btn_goto->SetText(Translate("Match/Exhibition/ToEasel"));
    t_tips->SetText(Translate("Match/Exhibition/NoEasel"));
    const auto story = tw::sequence();
    for (int i = 0; auto* words : { t_content1.get(), t_content2.get(), t_content3.get() }) {
        words->SetText(Translate(QString("Match/Exhibition/Step%1").arg(++i)));
        auto* step = words->parentItem();
        step->setScale(0);
        story->append(tw::scale(step, 1, .3, QEasingCurve::OutBack));
    }
    tw::play(story, this);
    co_await UIPanelBase::OnShowUI();
}
