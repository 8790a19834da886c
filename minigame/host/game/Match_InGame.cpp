#include "minigame/host/game/Match_InGame.h"
#include "base/LanguageManager.h"
#include "engine/Loop.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "minigame/package/state/GameManager.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

REGISTER(Match_InGame)

using Match::MatchGameMode;

void Match_InGame::OnInitUI()
{
    UIPanelBase::OnInitUI();
    gems->onClick = [] { TopResourceManager::OpenShop(CurrencyID::Gems); };
    for (auto* helper : Helpers())
        helper->onClick = [this, helper] { helper->Use(*m_game); };
    Match::GameManager::Instance().changed.listen(this, &Match_InGame::Refresh);
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, &Match_InGame::Refresh);
    // TODO(minigame): in the upper right corner a gear, which opens UIPanel_Match_ExitGame
}

Steps Match_InGame::OnShowUI()
{
    const auto* request = data<UIPanelData_MatchInGame>();
    Begin(request->level, request->mode);
    co_await UIPanelBase::OnShowUI();
}

Steps Match_InGame::OnHideUI()
{
    m_isLeft = true;
    co_await UIPanelBase::OnHideUI();
    UISystem::Instance().ShowTopResource();
}

void Match_InGame::Begin(std::shared_ptr<const Match::MatchLevelConfig> level, MatchGameMode mode)
{
    QStringList faces;
    if (mode == MatchGameMode::eJigsaw)
        faces = Match::JigsawActiveManager::Instance().GetFaceIconList();
    if (m_game)
        m_game->Forget(this);
    m_game = std::make_shared<Match::Manager_MatchGame>(std::move(level), faces, mode);
    tw::kill(collect);
    board->Begin(m_game);
    m_game->groupBegun.listen(this, &Match_InGame::BeginGroup);
    m_game->changed.listen(this, &Match_InGame::Refresh);
    m_game->ended.listen(this, &Match_InGame::End);
    BeginGroup();
    limitTime_BG->setVisible(m_game->IsPassLevelTimeLimit());
    turn->JumpTo(0);
    Refresh();
}

void Match_InGame::onTick(double seconds)
{
    if (!m_game || m_isLeft)
        return;
    auto& panels = UISystem::Instance();
    const bool isInFront = panels.IsFirstUI("Match_InGame") && !panels.HasInShowingUI();
    if (isInFront)
        panels.HideTopResource();
    else
        panels.ShowTopResource(); // who buys gems for a helper sees them come
    counters->setVisible(isInFront);
    if (isInFront && board->isEnabled() && !m_game->IsGameOver() && !panels.Curtain()->isVisible()
        && !UI_TutorManager::Instance().IsTutoring() && (m_untilItLies -= seconds) < 0)
        m_game->RefreshPassLevelLimitTime(seconds);
    if (m_game->IsPassLevelTimeLimit())
        text_time->SetText(QTime(0, 0).addSecs(m_game->LeftTime()).toString("mm:ss"));
}

void Match_InGame::Refresh()
{
    if (!m_game)
        return;
    for (auto* helper : Helpers())
        helper->Refresh(*m_game);
    turn->SetValue(1 - double(m_game->GetMatchItemsLeftCountInAllGroup()) / m_game->AllItemsCount());
    collect->setVisible(m_game->IsIceItemExist());
    text_IceCubeValue->SetText(QString("%1 / %2").arg(m_game->IceFaceCollectedCount()).arg(m_game->IceFaceMaxCount()));
}

void Match_InGame::BeginGroup()
{
    m_untilItLies = board->FliesFor();
    if (m_game->IsIceItemExist() && !Match::GameManager::Instance().mIsShowIceTeach_)
        ShowIceItemCollectHintInfo();
}

// The first time that there is ice, its counter comes to the middle of the board, and from there flies to its place.
void Match_InGame::ShowIceItemCollectHintInfo()
{
    Match::GameManager::Instance().mIsShowIceTeach_ = true;
    const QPointF place = collect->position();
    const QPointF middle = collect->parentItem()->mapFromItem(board->pile, board->pile->boundingRect().center());
    collect->setPosition(middle - collect->boundingRect().center());
    collect->setScale(0);
    board->setEnabled(false);
    const auto story = tw::sequence();
    story->interval(.7).append(tw::scale(collect, 1, .8, QEasingCurve::OutBounce));
    story->append(tw::move(collect, place, 1, QEasingCurve::InOutQuad));
    tw::play(story, collect)->killed = [this, place] {
        collect->setPosition(place);
        collect->setScale(1);
        board->setEnabled(true);
    };
}

void Match_InGame::End()
{
    // TODO(minigame): UIPanel_Match_GameOver, or UIPanel_Match_Complation_Active
    if (m_game->IsWon())
        loop().after(board->FliesFor(), this, [this] { confetti->play(60); });
}
