#include "minigame/host/game/UIPanel_Match_GameOver.h"
#include "base/Localization.h"
#include "engine/scene/Scene.h"
#include "game/ads/AdOffer.h"
#include "minigame/host/game/Match_InGame.h"
#include "minigame/host/game/Picnic.h"
#include "minigame/package/state/GameManager.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_Match_GameOver)

using Localization::Translate;

static void stepAside(QPointF) // if the level was left during the advert, the player gets an "Aside" for it
{
    if (!Match_InGame::GoOn())
        Match::GameManager::Instance().ChangeGamePropCount(Match::GamePropType::eMatchRecycleProp, 1);
}

void UIPanel_Match_GameOver::OnInitUI()
{
    UIPanelBase::OnInitUI();
    text_Failed->SetText(Translate("Match/NoRoom"));
    t_tip->SetText(Translate("Match/StepAside"));
    ants->SetText(Translate("Match/Ants"));
    btn_Retry->SetText(Translate("Match/Leave"));
    btn_Retry->onClick = [] {
        UISystem::Instance().ShowUI(
            UIPanelDataBase("UIPanel_Match_ExitGame", UIShowLayer::Popup), { .skipHide = true });
    };
    OfferAd(btn_Continue, AdManager::ADTag::matchGame_RePlay, stepAside, { .text = Translate("Match/GoOn") });
}

Steps UIPanel_Match_GameOver::OnShowUI()
{
    ShowTray();
    co_await UIPanelBase::OnShowUI();
    ComeIn();
}

void UIPanel_Match_GameOver::ShowTray() // fills the panel's tray with the tiles of the lost game
{
    const auto* picnic = Match_InGame::Open();
    if (!picnic)
        return;
    const auto& game = *picnic->Game();
    if (game.ToPutAside().size() == m_aside.size()) {
        for (int i = 0; i < int(m_aside.size()); ++i)
            m_aside[i] = int(game.CollectingItems().indexOf(game.ToPutAside()[i]));
        emit asideChanged();
    }
    for (auto* tile : childrenOf<PicnicTile>(trans_TipImg))
        if (tile->place < game.CollectingItems().size())
            tile->SetFace(game.Tiles()[game.CollectingItems()[tile->place]].mFaceTypeStr_);
}

void UIPanel_Match_GameOver::ComeIn()
{
    constexpr double wait = .3, flight = .3;
    const auto story = tw::sequence();
    story->interval(wait);
    const std::pair<QQuickItem*, QPointF> parts[] {
        { trans_TipImg, { 0, -height() / 2 } }, // from above
        { btn_Continue, { -width() / 2, 0 } },  // from the left
        { btn_Retry, { width() / 2, 0 } },
    };
    for (const auto& [part, away] : parts) {
        const QPointF home = part->position();
        part->setPosition(home + away);
        part->setOpacity(0);
        story->append(tw::move(part, home, flight, QEasingCurve::OutBack)).join(tw::fade(part, 1, flight / 3));
    }
    t_tip->setOpacity(0);
    story->append(tw::fade(t_tip, 1, flight));
    motion::play(story, this);
    SwallowTaps(story->length);
}
