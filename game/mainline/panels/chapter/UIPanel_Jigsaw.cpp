#include "game/mainline/panels/chapter/UIPanel_Jigsaw.h"
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "engine/run/Tween.h"
#include "engine/scene/Scene.h"
#include "game/ads/InterstitialADManager.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/panels/chapter/JigsawPiece.h"
#include "game/shell/GameManager.h"
#include "game/shell/prizes/Item_Show.h"
#include "ui/panels/UISystem.h"

REGISTER(UIPanel_Jigsaw)

constexpr double away = 1200; // how far outside the screen episode and button wait, above and below

void UIPanel_Jigsaw::OnInitUI()
{
    UIPanelBase::OnInitUI();
    m_covers = childrenOf<JigsawPiece>(jigsawRoot);
    m_outlines = childrenOf<JigsawPiece>(jiasawBGRoot);
    t_Complete->SetText(Localization::Translate("Obj/Chain/OrdersDescribe"));
    t_Episode->SetText(Localization::Translate("Obj/Chain/OrdersDescribe2"));
    btn_Continue->SetText(Localization::Translate("Obj/Chain/Home_Button1"));
    btn_Continue->onClick = [this] { BackToMenu(); };
    btn_SkipStory->onClick = [this] { t_desc->showAll(); };
    btn_Hurry->onClick = [this] { Hurry(); };
    t_Episode->setY(t_Episode->y() - away);
    btn_Continue->setY(btn_Continue->y() + away);
    RefreshJigsaw();
}

void UIPanel_Jigsaw::RefreshJigsaw()
{
    const auto& line = TaskGoalsManager::Instance(); // line is at the next level already, if there is one
    const int level = line.IsCompleteAllChapter() ? line.curLevelIndex() : line.curLevelIndex() - 1;
    const QString curFinalTaskId = QString::number(level) + "_final";
    const auto& chapters = ChapterData::All();
    const auto chapter = std::find_if(
        chapters.begin(), chapters.end(), [&](auto& one) { return one.taskIdList.contains(curFinalTaskId); });
    if (chapter == chapters.end())
        return;
    m_isCompleteChapter = curFinalTaskId == chapter->taskIdList.last();
    m_story = Localization::Translate(QString("Obj/Chapter/Content%1").arg(chapter - chapters.begin()));
    t_Title->SetText(Localization::Translate(chapter->title));
    GameManager::ShowPicture(img_skin_now, chapter->picture);
    m_prizes = TaskGoalsDefinition::Find(curFinalTaskId)->ChapterRewardList;
    for (const QString& id : chapter->taskIdList) {
        m_new.clear();
        for (const int number : TaskGoalsDefinition::Find(id)->UnLockAreaIndexList)
            if (number >= 1 && number <= m_covers.size())
                m_new << number - 1;
        if (id == curFinalTaskId)
            break;
        for (const int piece : m_new)
            m_covers[piece]->setVisible(false);
    }
}

Steps UIPanel_Jigsaw::OnShowUI()
{
    loop().startSteps(this, [this] { return Uncover(); });
    co_await UIPanelBase::OnShowUI();
}

void UIPanel_Jigsaw::ShowCompelete()
{
    AudioManager::PlayEffect(&AudioClipSO::complete);
    go_CompeleteNode->setVisible(true);
    t_Complete->setScale(0);
    go_Light->setScale(0);
    const auto banner = tw::sequence();
    banner->insert(0, tw::scale(t_Complete, 1.3, 1));
    banner->insert(0, tw::scale(go_Light, 1, 1));
    banner->insert(1, tw::scale(t_Complete, 1, .5));
    banner->insert(2.5, tw::scale(go_CompeleteNode, 0, .5, QEasingCurve::InBack));
    banner->insert(2.5, tw::fade(go_CompeleteNode, 0, .5));
    tw::play(banner, this);
}

// A tap anywhere speeds up what players have seen often.
void UIPanel_Jigsaw::Hurry()
{
    t_desc->showAll();
    if (!std::exchange(m_isHurried, true))
        tw::play(tw::fade(go_CompeleteNode, 0, .15), this);
}

Steps UIPanel_Jigsaw::Watch(double seconds)
{
    const double end = loop().time + seconds;
    co_await WaitUntil { [this, end] { return m_isHurried || loop().time >= end; } };
}

Steps UIPanel_Jigsaw::Uncover()
{
    constexpr double between = .05;
    co_await WaitSeconds { .1 };
    ShowCompelete();
    co_await Watch(3.9);
    for (int i = 0; i < m_new.size(); ++i)
        tw::play(tw::fade(m_covers[m_new[i]], 0, .3), this)->delay = i * between;
    co_await WaitSeconds { double(m_new.size()) * between };
    if (!m_new.isEmpty()) {
        const auto* middle = m_covers[m_new[m_new.size() / 2]];
        stars->setY(middle->mapToItem(stars->parentItem(), middle->boundingRect().center()).y());
        stars->play(24);
    }
    for (const int piece : m_new) {
        m_outlines[piece]->setVisible(true);
        const auto blink = tw::play(tw::fade(m_outlines[piece], 1, .4), this);
        blink->loops = 3;
        blink->yoyo = true;
    }
    co_await Watch(1.3);
    if (m_isCompleteChapter)
        co_await ShowStory();
    co_await Watch(.5);
    if (!m_isCompleteChapter) {
        tw::play(tw::y(t_Episode, t_Episode->y() + away, .6), this);
        co_await Watch(.6);
    }
    tw::play(tw::y(btn_Continue, btn_Continue->y() - away, .6), this);
}

Steps UIPanel_Jigsaw::ShowStory()
{
    constexpr double room = 186;
    tw::play(tw::y(scene, -room, .5, QEasingCurve::InOutQuad), this);
    co_await WaitSeconds { .3 };
    go_Story->setVisible(true);
    go_Story->setOpacity(0);
    t_desc->setText({});
    tw::play(tw::fade(go_Story, 1, .3), this);
    co_await WaitSeconds { .3 };
    t_desc->setText(m_story);
    t_desc->type();
    co_await WaitUntil { [this] { return !t_desc->isTyping(); } };
    ShowPrizes();
}

void UIPanel_Jigsaw::ShowPrizes()
{
    if (!m_prizes.isEmpty())
        AudioManager::PlayEffect(&AudioClipSO::chest_reward_show);
    double delay = 0;
    for (const auto& prize : m_prizes)
        if (auto* cell = qobject_cast<Item_Show*>(AssetSystem::Instance().Instantiate("Item_Show", prizes))) {
            cell->SetData(prize);
            cell->setScale(0);
            tw::play(tw::scale(cell, 1, .35, QEasingCurve::OutBack), cell)->delay = delay;
            delay += .12;
        }
}

// Called when all is celebrated and the awning is down.
static void askForAdvert(bool isChapter)
{
    auto& adverts = InterstitialADManager::Instance();
    if (!isChapter || !adverts.TryPlayInterstitialAD(InterstitialADManager::finishChapter))
        adverts.TryPlayInterstitialAD(InterstitialADManager::finishLevel);
}

void UIPanel_Jigsaw::BackToMenu()
{
    if (!std::exchange(m_canPointBtn, false))
        return;
    UISystem::Instance().TransitionAnimationDown([panel = QPointer(this), isChapter = m_isCompleteChapter] {
        pictureSeen()(); // what waits for the player on the home page comes in place of an advert
        askForAdvert(isChapter);
        if (panel)
            panel->Close();
        UISystem::Instance().HideMergeUIAndShowMain(); // the menu comes behind the awning, which is down already
    });
}

Signal<>& UIPanel_Jigsaw::pictureSeen()
{
    struct SeenSignal : Signal<> {};
    return single<SeenSignal>();
}
