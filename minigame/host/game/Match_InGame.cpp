#include "minigame/host/game/Match_InGame.h"
#include "base/LanguageManager.h"
#include "base/Localization.h"
#include "engine/run/AppPause.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/game/UI_TutorMatchPick.h"
#include "minigame/package/state/GameManager.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "minigame/package/view/IceFaceController.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include <QKeyEvent>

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
    MatchGameManager::Instance().passBought.listen(this, [] { GoOn(); });
    btn_Option->onClick = [this] {
        if (!m_game->IsGameOver()) // a level that has ended opens its own panel
            UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Match_ExitGame", UIShowLayer::Popup));
    };
    stage().window.installEventFilter(this);
}

// Taps the button's middle, unless a finger couldn't: it is on something else, or a panel or a lesson is in front.
static void tap(const QQuickItem* button)
{
    const QPointF middle = button->mapToScene(button->boundingRect().center());
    if (stage().window.mouseGrabberItem() || itemUnder(stage().window.contentItem(), middle) != button)
        return;
    const auto now = quint64(loop().unscaledTime * 1000) + 1;
    stage().touch(QEvent::MouseButtonPress, middle, now);
    stage().touch(QEvent::MouseButtonRelease, middle, now);
}

bool Match_InGame::eventFilter(QObject*, QEvent* event)
{
    if (event->type() != QEvent::KeyPress || appPause().isOn())
        return false;
    const auto& key = static_cast<QKeyEvent&>(*event);
    const QHash<int, PropButton*> helpers { { Qt::Key_Space, btn_Shuffle }, { Qt::Key_A, btn_Recycle },
        { Qt::Key_Z, btn_Rollback } };
    const auto* helper = helpers.value(key.key());
    if (helper && !key.isAutoRepeat() && key.modifiers() == Qt::NoModifier)
        tap(helper);
    return false; // whoever writes in a panel in front gets the letter
}

Steps Match_InGame::OnShowUI()
{
    const auto* request = data<UIPanelData_MatchInGame>();
    Begin(request->level, request->mode);
    co_await UIPanelBase::OnShowUI();
    board->Rain(); // once more: behind the curtain nobody has seen the tiles fall
    m_untilItLies = board->FliesFor();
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
    m_isJigsaw = mode == MatchGameMode::eJigsaw;
    if (m_isJigsaw)
        faces = Match::JigsawActiveManager::Instance().GetFaceIconList();
    if (m_game)
        m_game->Forget(this);
    m_game = std::make_shared<Match::Manager_MatchGame>(level, faces, mode);
    // The first lesson needs three equal tiles that lie free.
    const bool isFirst = !UI_TutorManager::IsKnown("FirstMatchTile");
    for (int tries = 50; isFirst && tries > 0 && UI_TutorMatchPick::Wanted(*m_game).isEmpty(); --tries)
        m_game = std::make_shared<Match::Manager_MatchGame>(level, faces, mode);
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
    const bool isEnd
        = panels.IsFirstUI("UIPanel_Match_Complation_Active") || panels.IsFirstUI("UIPanel_Match_GameOver");
    // The panels at a level's end hide the town's bar, too.
    counters->setVisible(m_counters.Refresh(isInFront || isEnd, seconds) && isInFront);
    constexpr double aiming = .3;
    if (isInFront && !m_wasInFront)
        SwallowTaps(aiming); // the last tap was meant for the panel that has just gone
    m_wasInFront = isInFront;
    if (m_untilItLies > 0)
        loop().restIdleMotions(); // endless motions rest while the tiles rain in
    if (isInFront && board->isEnabled() && !m_game->IsGameOver() && !panels.Curtain()->isVisible()
        && !UI_TutorManager::Instance().IsTutoring()) {
        const bool lay = m_untilItLies < 0;
        m_untilItLies -= seconds;
        if (lay)
            m_game->RefreshPassLevelLimitTime(seconds);
        else if (m_untilItLies < 0)
            UI_TutorManager::Instance().TeachOnce("FirstMatchTile");
    }
    if (m_game->IsPassLevelTimeLimit())
        text_time->SetText(QTime(0, 0).addSecs(m_game->LeftTime()).toString("mm:ss"));
    // All panels close when another saved game is about to come. If it doesn't, only the panel of the end leads on.
    if (isInFront && m_hasShownEnd && m_game->IsGameOver() && !panels.Curtain()->isVisible())
        ShowEnd(m_game->IsWon());
}

void Match_InGame::Refresh()
{
    if (!m_game)
        return;
    for (auto* helper : Helpers())
        helper->Refresh(*m_game);
    turn->SetValue(1 - double(m_game->GetMatchItemsLeftCountInAllGroup()) / m_game->AllItemsCount());
    const bool isIceToCome = m_game->IsIceToCome() && Match::GameManager::Instance().mIsShowIceTeach_;
    collect->setVisible(m_game->IsIceItemExist() || isIceToCome);
    const int won = m_game->IceFaceCollectedCount();
    const QString ice
        = QString("%1 / %2").arg(won).arg(isIceToCome ? "??" : QString::number(m_game->IceFaceMaxCount()));
    if (!won)
        return text_IceCubeValue->SetText(ice);
    // The ice that was won last is still on its way, and another pile may lie there when it arrives.
    loop().after(Match::IceFaceController::flies, this, [this, ice, game = m_game, pile = &m_game->Group()] {
        if (game == m_game && pile == &m_game->Group())
            text_IceCubeValue->SetText(ice);
    });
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
    const bool isWon = m_game->IsWon();
    m_hasShownEnd = false;
    if (isWon && m_isJigsaw)
        MatchGameManager::Instance().WinLevel(); // paid at once: all that follows only shows it
    constexpr double untilSeen = .5;             // seconds in which the player sees that the tray is full
    loop().after(board->FliesFor() + (isWon ? 0 : untilSeen), this, [this, isWon, game = m_game] {
        if (game == m_game && game->IsGameOver() && game->IsWon() == isWon && !m_isLeft)
            ShowEnd(isWon);
    });
}

void Match_InGame::ShowEnd(bool isWon)
{
    if (isWon)
        confetti->play(60);
    if (!m_isJigsaw)
        return;
    m_hasShownEnd = true;
    if (isWon && !Match::JigsawActiveManager::Instance().HasUnlockActive) // the piece belonged to a jigsaw that is over
        return MatchGameManager::Instance().BackToEasel(Localization::Translate("Match/NewJigsaw"));
    UISystem::Instance().ShowUI(
        UIPanelDataBase(isWon ? "UIPanel_Match_Complation_Active" : "UIPanel_Match_GameOver", UIShowLayer::Popup));
}

Match_InGame* Match_InGame::Open() { return UISystem::Instance().TryGetUIOnlyOpen<Match_InGame>("Match_InGame"); }

bool Match_InGame::GoOn()
{
    auto& panels = UISystem::Instance();
    const auto* picnic = Open();
    if (!picnic || !picnic->m_game || panels.Curtain()->isVisible() || !picnic->m_game->Revive())
        return false;
    for (const char* panel : { "UIPanel_Match_ExitGame", "UIPanel_Match_GameOver" })
        panels.HideUI(panel);
    return true;
}
