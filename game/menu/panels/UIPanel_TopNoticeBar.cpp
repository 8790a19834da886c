#include "game/menu/panels/UIPanel_TopNoticeBar.h"
#include "base/Localization.h"
#include "engine/Loop.h"
#include "engine/Stage.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_TopNoticeBar)

constexpr double slide = .6;

namespace {
struct Notice {
    const char *text, *icon, *panel;
};
}

static const Notice* noticeOf(TopNoticeType type)
{
    static const QMap<TopNoticeType, Notice> notices {
        { TopNoticeType::CompleteDailyTask, { "Obj/Banner/Text3", "1f4c5", "UIPanel_DailyTask" } },
        { TopNoticeType::PlayerLevelRewardReady, { "Obj/Banner/Text4", "2b50", "UIPanel_LevelGrowthFund" } },
        { TopNoticeType::StarRewardReady, { "Obj/Banner/Text5", "1f31f", "UIPanel_StarRewards" } },
        { TopNoticeType::LevelRewardReady, { "Obj/Banner/Text6", "1f381", "UIPanel_LevelRewards" } },
    };
    const auto found = notices.constFind(type);
    return found == notices.constEnd() ? nullptr : &*found;
}

void UIPanel_TopNoticeBar::OnInitUI()
{
    UIPanelBase::OnInitUI();
    m_startPosY = tweenRoot->y();
    btn_Goto->onClick = [this] {
        if (const auto* notice = noticeOf(data<UIPanelData_TopNoticeBar>()->type))
            UISystem::Instance().ShowUI(UIPanelDataBase(notice->panel, UIShowLayer::Popup));
        Close();
    };
    btn_Close->onClick = [this] { TweenBack(); };
}

Steps UIPanel_TopNoticeBar::OnShowUI()
{
    co_await UIPanelBase::OnShowUI();
    tweenRoot->setY(m_startPosY);
    const auto* notice = noticeOf(data<UIPanelData_TopNoticeBar>()->type);
    btn_Goto->setVisible(notice);
    if (!notice)
        co_return;
    icon->setSource(notice->icon);
    t_Desc->SetText(Localization::Translate(notice->text));
    co_await WaitFrame {};
    tw::play(tw::y(tweenRoot, m_startPosY + tweenRoot->height() + stage().safeArea().top(), slide), tweenRoot);
    btn_Close->setEnabled(false);
    loop().after(slide + 1, btn_Close, [this] { btn_Close->setEnabled(true); }); // once it has been read
}

void UIPanel_TopNoticeBar::TweenBack()
{
    btn_Close->setEnabled(false);
    tw::play(tw::y(tweenRoot, m_startPosY, slide), tweenRoot)->completed = [this] { Close(); };
}
