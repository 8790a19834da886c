#include "game/promotion/carousel/UIPanel_CrossPromotionAD.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/promotion/carousel/Cell_CrossPromotionAD.h"
#include "game/promotion/carousel/CrossPromotionADSystem.h"
#include "game/promotion/games/CrossPromotionSystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_CrossPromotionAD)

using Localization::Translate;

static CrossPromotionADSystem& billboard() { return CrossPromotionADSystem::Instance(); }

void UIPanel_CrossPromotionAD::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_close->setVisible(false);
    if (!billboard().IsReady())
        return Close();
    txt_title->SetText(Translate("Obj/Other/Text3"));
    btn_start->SetText(Translate("Obj/Dungeon/ButtonText2"));
    btn_start->onClick = [this] { CrossPromotionGames::OpenStorePage(m_package, "carousel"); };
    PutUpPosters();
}

void UIPanel_CrossPromotionAD::PutUpPosters()
{
    const auto& posters = billboard().CrossPromotionADInfos();
    const int count = posters.size();
    scrollView->onPlaced
        = [](QQuickItem* cell, double steps) { static_cast<Cell_CrossPromotionAD*>(cell)->UpdatePosition(steps); };
    // Two posters are shown twice, so that each has neighbours on both sides.
    for (int i = 0; i < (count == 2 ? 4 : count); ++i) {
        auto* cell = new Cell_CrossPromotionAD(posters[i % count]);
        cell->onClick = btn_start->onClick;
        scrollView->AddChild(cell);
    }
    tabGroup->setVisible(count > 1);
    tabGroup->SetPageCount(count);
    tabGroup->onChange = [=, this](int tab) {
        const int cell = scrollView->CurrentIndex();
        scrollView->MoveToIndex(cell - cell % count + tab);
    };
    scrollView->OnIndexChange.listen(this, &UIPanel_CrossPromotionAD::SelectCell);
    SelectCell(0);
}

void UIPanel_CrossPromotionAD::SelectCell(int cell)
{
    const auto& posters = billboard().CrossPromotionADInfos();
    m_package = posters[cell % posters.size()].package_name;
    // Empty for a game that only the web service knows.
    txt_name->SetText(CrossPromotionSystem::Instance().NameOf(m_package));
    tabGroup->Choose(cell % posters.size());
}

Steps UIPanel_CrossPromotionAD::OnShowUI()
{
    co_await UIPanelBase::OnShowUI();
    loop().startSteps(this, [this] { return CountDown(); });
}

Steps UIPanel_CrossPromotionAD::CountDown()
{
    for (int seconds = 5; seconds > 0; --seconds) {
        txt_close->SetText(Translate("Obj/Desc/CloseAD", { QString::number(seconds) }));
        co_await WaitSeconds { 1, true };
    }
    txt_close->setVisible(false);
    btn_close->setOpacity(0);
    btn_close->setVisible(true);
    motion::play(tw::fade(btn_close, 1, .3), btn_close);
}

Steps UIPanel_CrossPromotionAD::OnHideUI()
{
    billboard().ShowFinish();
    co_await UIPanelBase::OnHideUI();
}
