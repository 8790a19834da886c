#include "minigame/host/jigsaw/UIPanel_Match_Jigsaw.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/collection/UIPanelData_Match_JigsawGetCollection.h"
#include "minigame/host/jigsaw/UIpanelData_Match_JigsawStart.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/motion/ObjectAnim.h"

REGISTER(UIPanel_Match_Jigsaw)

using Match::GlobalGameConfig, Match::JigsawActiveManager;

void UIPanel_Match_Jigsaw::OnInitUI()
{
    UIPanelBase::OnInitUI();
    m_groups = childrenOf<UI_Match_JigsawGroup>(trans_Group);
    m_small = childrenOf<EaselPicture>(small);
    btn_Start->SetText(Localization::Translate("Obj/Home/Play"));
    btn_Start->onClick = [this] { OpenStart(m_nowSelect); };
    t_later->SetText(Localization::Translate("Match/Exhibition/NoEasel"));
    t_7day->SetText(Localization::Translate("Ferry/Days", { QString::number(MatchGameManager::passDays) }));
    btn_7day->onClick = [] {
        UISystem::Instance().ShowUI(
            UIPanelDataBase("UIPanel_Match_7DayPass", UIShowLayer::Popup), { .skipHide = true });
    };
    go_redTip->Ask([] { return MatchGameManager::Instance().ChickPassRewardCanClaim() ? "!" : ""; });
    btn_leftPage->onClick = [this] { slide->MoveRight(); };
    btn_rightPage->onClick = [this] { slide->MoveLeft(); };
    slide->OnChangePage.listen(this, &UIPanel_Match_Jigsaw::RefreshPageButton);
    MatchGameManager::Instance().changed.listen(this, [this] {
        constexpr double untilSeen = 1.5; // seconds in which the player sees the open chest
        loop().after(untilSeen, this, [this] { chest->ShowNext(); });
    });
    MatchGameManager::Instance().ChickPassRemoteData(); // fresh values may have come since the start
}

Steps UIPanel_Match_Jigsaw::OnShowUI()
{
    ShowPictures();
    const auto* turn = JigsawActiveManager::Instance().Group();
    t_turn->parentItem()->setVisible(turn);
    t_turn->SetText(turn ? Localization::Translate(turn->mName_) : "");
    clock->RefreshEndTime(JigsawActiveManager::Instance().GetNowTurnOverTime());
    co_await UIPanelBase::OnShowUI();
    loop().startSteps(this, [this] { return ShowNews(); });
}

Steps UIPanel_Match_Jigsaw::OnHideUI()
{
    m_isLeft = true;
    UISystem::Instance().ShowTopResource();
    co_await UIPanelBase::OnHideUI();
}

void UIPanel_Match_Jigsaw::onTick(double seconds)
{
    if (m_isLeft)
        return;
    const bool isInFront = m_counters.Refresh(UISystem::Instance().IsFirstUI("UIPanel_Match_Jigsaw"), seconds);
    counters->setVisible(isInFront);
    RefreshTipFinger(isInFront ? seconds : 0);
}

// Players who have won only a few pieces see a hand on the chosen piece when they don't touch the screen for a while.
void UIPanel_Match_Jigsaw::RefreshTipFinger(double seconds)
{
    constexpr double patience = 4, shows = 4.2;
    const bool isNeeded = m_nowGroup == 0 && m_groups[0]->collected() <= 4 && slide->CurrenIndex() == 1;
    const bool isCalm = isNeeded && seconds > 0 && !btn_Hurry->isVisible() && !UI_TutorManager::Instance().IsTutoring()
        && stage().sinceTouch() > m_tipTime;
    m_tipTime = isCalm && m_tipTime < patience + shows ? m_tipTime + seconds : 0;
    go_TipFinger->setVisible(m_tipTime >= patience);
    if (go_TipFinger->isVisible())
        go_TipFinger->setPosition(
            go_TipFinger->parentItem()->mapFromItem(stage().canvas, m_groups[0]->PlaceOf(m_nowSelect).center()));
}

void UIPanel_Match_Jigsaw::ShowPictures()
{
    const auto& jigsaw = JigsawActiveManager::Instance();
    const int now = jigsaw.GameGroupIndex();
    m_nowGroup = jigsaw.NowActiveJigsaw().contains(now) ? now : -1;
    for (const auto& [index, info] : jigsaw.NowActiveJigsaw().asKeyValueRange()) {
        const bool isUnlocked = jigsaw.HasUnlockActive && index == jigsaw.UnlockGroup;
        auto* group = m_groups[index];
        group->Init(info, index <= now, isUnlocked ? jigsaw.UnlockIndex : -1);
        group->onPiece = [this](int piece) { OpenStart(piece); };
        m_small[index]->Show(group->painting->bg->source(), index > now, info.IsAllComplete());
        m_small[index]->onClick = [this, index] { slide->SetPage(index + 1, true); };
    }
    btn_Start->setVisible(m_nowGroup >= 0);
    btn_Hurry->setVisible(jigsaw.HasUnlockActive);
    if (!jigsaw.HasUnlockActive)
        SelectDefineIndex();
    const int page = 1 + (jigsaw.HasUnlockActive ? jigsaw.UnlockGroup : std::max(0, m_nowGroup));
    slide->SetPage(page);
    RefreshPageButton(page);
    chest->ShowNext();
}

void UIPanel_Match_Jigsaw::RefreshPageButton(int page)
{
    const int pages = slide->totalItemNum();
    btn_leftPage->setVisible(page > 1);
    btn_rightPage->setVisible(page < pages);
    for (int index = 0; index < m_small.size(); ++index)
        m_small[index]->ShowPage(index == page - 1 ? QString("%1/%2").arg(page).arg(pages) : "");
    const auto picture = JigsawActiveManager::Instance().NowActiveJigsaw().value(page - 1);
    if (const auto* config = GlobalGameConfig::GetConfig().GetJigsawItemConfigBy(picture.BGid))
        t_Title->SetText(Localization::Translate(config->mNameStr_));
    ShowCollected(m_groups[page - 1]->collected());
    SwallowTaps(.3); // a finger that comes down now was meant for the picture before
}

void UIPanel_Match_Jigsaw::ShowCollected(int pieces)
{
    t_Collect->SetText(QString("%1/%2").arg(pieces).arg(JigsawActiveManager::pieces));
    complete->setVisible(pieces == JigsawActiveManager::pieces);
}

// Chooses the piece whose level was left or lost, or the next one after `finish` that is still to be won.
void UIPanel_Match_Jigsaw::SelectDefineIndex(int finish)
{
    const auto& jigsaw = JigsawActiveManager::Instance();
    const auto isToWin = jigsaw.NowActiveJigsaw().value(m_nowGroup).JigsawItemLockDic;
    m_nowSelect = jigsaw._GameItemIndex;
    for (int step = 1; step <= isToWin.size() && !isToWin.value(m_nowSelect); ++step)
        m_nowSelect = (finish + step) % int(isToWin.size());
    if (m_nowGroup >= 0)
        m_groups[m_nowGroup]->painting->Choose(m_nowSelect);
}

void UIPanel_Match_Jigsaw::OpenStart(int piece)
{
    if (UISystem::Instance().HasInShowingUI()) // the panel of another piece is about to open
        return;
    auto* group = m_groups[m_nowGroup];
    m_nowSelect = piece;
    group->painting->Choose(piece);
    slide->SetPage(m_nowGroup + 1);
    UISystem::Instance().ShowUI(
        UIpanelData_Match_JigsawStart(m_nowGroup, piece, group->PlaceOf(piece)), { .skipHide = true });
}

Steps UIPanel_Match_Jigsaw::ShowNews()
{
    const auto isSeen = [] {
        const auto& panels = UISystem::Instance();
        return panels.IsFirstUI("UIPanel_Match_Jigsaw") && !panels.HasInShowingUI() && !panels.Curtain()->isVisible();
    };
    co_await WaitUntil { isSeen };
    MatchGameManager::Instance().ChickLastRewardClaim();
    co_await WaitUntil { isSeen };
    const auto& jigsaw = JigsawActiveManager::Instance();
    if (!jigsaw.HasUnlockActive)
        co_return;
    const int group = jigsaw.UnlockGroup, piece = jigsaw.UnlockIndex;
    auto* shown = m_groups[group];
    const auto story = shown->UnlockItemActive(piece, [=, this] {
        ShowCollected(shown->collected());
        ObjectAnim::PlayGrabbed(sign);
        // Set only now: a player who still taps from the level before shall see the colours, too.
        btn_Hurry->onClick = [=] { tw::kill(shown, true); };
    });
    story->completed = [=, this] { EndUnlock(group, piece); };
}

// The player has seen the colours. If they close the easel before this, they see them the next time.
void UIPanel_Match_Jigsaw::EndUnlock(int group, int piece)
{
    auto& jigsaw = JigsawActiveManager::Instance();
    jigsaw.HasUnlockActive = false;
    jigsaw.UnlockGroup = jigsaw.UnlockIndex = -1;
    const auto picture = jigsaw.NowActiveJigsaw()[group];
    // With a finished picture the easel is about to go: nothing else may open from it.
    btn_Hurry->setVisible(picture.IsAllComplete());
    SwallowTaps(.3); // who was in a hurry may still be tapping
    SelectDefineIndex(picture.IsAllComplete() ? -1 : piece);
    if (!picture.IsAllComplete())
        return;
    UIPanelData_Match_JigsawGetCollection request(picture.BGid, m_groups[group]->Place());
    request.ShowEndCallBack = [](UIPanelBase*) { // by now the picture has left the easel
        UISystem::Instance().HideUI("UIPanel_Match_Jigsaw");
    };
    UISystem::Instance().ShowUI(std::move(request), { .skipHide = true });
}
