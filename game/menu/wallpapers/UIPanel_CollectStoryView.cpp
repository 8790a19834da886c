#include "game/menu/wallpapers/UIPanel_CollectStoryView.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "engine/run/Tween.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "game/menu/wallpapers/UIPanelData_CollectStoryView.h"
#include "game/shell/GameManager.h"

REGISTER(UIPanel_CollectStoryView)

void UIPanel_CollectStoryView::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_mask->onClick = [this] { BTNMaskSkipEvent(); };
    btn_Share->SetText(Localization::Translate("Obj/Wallpaper/Share"));
    btn_Share->onClick = [this] { shareCamera->Share(img_skin->source(), btn_Share); };
}

Steps UIPanel_CollectStoryView::OnShowUI()
{
    const auto* request = data<UIPanelData_CollectStoryView>();
    m_from = request->from;
    GameManager::ShowPicture(img_skin, request->m_skinID);
    t_desc->setText(ChooseSkinSystem::Instance().GetSkinDescStory(request->m_skinID));
    t_desc->setOpacity(0); // hidden, but set: the paper already has its full size
    showMask->setOpacity(0);
    buttons->setOpacity(0);
    co_await UIPanelBase::OnShowUI();
    co_await Grow();
    m_telling = loop().startSteps(this, [this] { return ShowDescAni(); });
}

// Where the frame stands while it is as small as on the wall: it is scaled about its middle.
QPointF UIPanel_CollectStoryView::WallCorner() const { return m_from.center() - boundingRect().center(); }

Steps UIPanel_CollectStoryView::Grow()
{
    constexpr double seconds = .35;
    tw::play(tw::fade(buttons, 1, seconds), this);
    if (m_from.isEmpty())
        co_return;
    frame->setScale(m_from.width() / width());
    frame->setPosition(WallCorner());
    tw::play(tw::scale(frame, 1, seconds, QEasingCurve::OutCubic), frame);
    tw::play(tw::move(frame, {}, seconds, QEasingCurve::OutCubic), frame);
    co_await WaitSeconds { seconds };
}

Steps UIPanel_CollectStoryView::ShowDescAni()
{
    co_await WaitSeconds { 1 };
    tw::play(tw::fade(showMask, 1, 1), this);
    co_await WaitSeconds { 1 };
    t_desc->setOpacity(1);
    t_desc->type();
    m_story = Told;
}

void UIPanel_CollectStoryView::BTNMaskSkipEvent()
{
    if (m_story == Coming || t_desc->isTyping()) {
        if (m_telling)
            m_telling->stop();
        t_desc->setOpacity(1);
        t_desc->showAll();
        tw::kill(showMask);
        tw::play(tw::fade(showMask, 1, .15), showMask);
        m_story = Told;
    } else if (m_story == Told) {
        tw::play(tw::fade(showMask, 0, .25), showMask);
        m_story = Cleared;
    }
}

Steps UIPanel_CollectStoryView::OnHideUI()
{
    shareCamera->Forget();
    if (m_telling)
        m_telling->stop();
    if (!m_from.isEmpty()) {
        constexpr double seconds = .25;
        tw::play(tw::fade(buttons, 0, .1), this);
        tw::play(tw::fade(showMask, 0, .1), showMask);
        tw::play(tw::scale(frame, m_from.width() / width(), seconds, QEasingCurve::OutCubic), frame);
        tw::play(tw::move(frame, WallCorner(), seconds, QEasingCurve::OutCubic), frame);
        co_await WaitSeconds { seconds };
    }
    co_await UIPanelBase::OnHideUI();
}
