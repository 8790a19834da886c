#include "game/cards/album/UIPanel_CardTip.h"
#include "base/Localization.h"
#include "engine/drawing/Picture.h"
#include "engine/wiring/Upstairs.h"
#include "game/cards/album/UIPanel_CardTipData_Vorl.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/items/CardTeam.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/widgets/motion/UiMotion.h"
#include <QRegularExpression>

REGISTER(UIPanel_CardTip)

using Localization::Translate;

void UIPanel_CardTip::OnInitUI()
{
    SeasonPanel::OnInitUI();
    btn_ChangeScore->onClick = [this] { BTNChangeScoreClick(); };
    btn_Send->onClick = [this] {
        album().SendCard(m_name);
        Close();
    };
    btn_AskFor->onClick = [this] {
        album().AskForCard(m_name);
        Close();
    };
    album().changed.listen(this, &UIPanel_CardTip::RefreshCard);
    upstairs<CardTeam>().changed.listen(this, &UIPanel_CardTip::RefreshCard);
}

Steps UIPanel_CardTip::OnShowUI()
{
    m_name = data<UIPanel_CardTipData_Vorl>()->cardName;
    if (!album().Card(m_name)) {
        Close();
        throw std::runtime_error("there is no such card");
    }
    img_ShopIcon->setOpacity(0);
    img_ShopIcon->SetValue(album().curScore());
    RefreshCard();
    co_await SeasonPanel::OnShowUI();
}

void UIPanel_CardTip::RefreshCard()
{
    const auto* shown = album().Card(m_name);
    if (!shown)
        return;
    const auto& team = upstairs<CardTeam>();
    const bool isOwned = album().Has(m_name), isInTeam = team.IsInLeague();
    card->Show(m_name);
    letter->SetArrived(isOwned);
    const QString words = isOwned ? shown->Text() : Translate("Obj/CollectCards/LessCard");
    static const QRegularExpression signature(" ?([–—⸺][^–—⸺.!?。！？]+)$");
    t_Text->SetText(QString(words).replace(signature, "\n\\1")); // the signature gets a line of its own

    btn_ChangeScore->setVisible(album().CanChangeScore(m_name));
    btn_ChangeScore->SetText("+" + QString::number(album().GetCardToScore(m_name)));
    btn_ChangeScore->SetSub(Translate("Obj/CollectCards/ForSpare"));

    const QString sent = QString("%1: %2/%3")
                             .arg(Translate("Obj/CollectCards/TeamSend/Times"))
                             .arg(album().HasSendCountToday())
                             .arg(CollectCardSystem::canMaxSendEveryday);
    const auto whyNot = [&](const QString& inTeam) {
        if (shown->isGold)
            return Translate("Obj/CollectCards/GoldNotSend");
        if (isInTeam)
            return inTeam;
        return Translate(team.IsConnected() ? "Obj/CollectCards/NoTeam" : "Obj/Team/Connectioncontent");
    };
    btn_Send->setVisible(isOwned);
    btn_Send->SetText(Translate("Obj/CollectCards/TeamSend"));
    btn_Send->SetDisabled(!album().CanSend(m_name));
    btn_Send->whyNot = whyNot(album().Spare(m_name) ? sent : Translate("CollectCard/Shop/NoSpare"));
    t_HasSendCountToday->setVisible(isInTeam && isOwned && !shown->isGold);
    t_HasSendCountToday->SetText(sent);

    btn_AskFor->setVisible(!isOwned);
    btn_AskFor->SetText(Translate("Obj/CollectCards/TeamRequest"));
    btn_AskFor->SetDisabled(!album().CanRequest(m_name));
    btn_AskFor->whyNot = whyNot(Translate("Obj/CollectCards/AskedLately"));
}

void UIPanel_CardTip::BTNChangeScoreClick()
{
    if (!album().ChangeCardToScore(m_name))
        return;
    DOGetScore(album().GetCardToScore(m_name));
    if (!btn_ChangeScore->isVisible())
        SwallowTaps(.5); // the next tap would hit the dark mask, now that the button has gone, and close the panel
}

void UIPanel_CardTip::DOGetScore(int score)
{
    if (img_ShopIcon->opacity() < 1) {
        motion::play(tw::fade(img_ShopIcon, 1, .3), img_ShopIcon);
        img_ShopIcon->setScale(.5);
        motion::play(tw::scale(img_ShopIcon, 1, .3, QEasingCurve::OutBack), img_ShopIcon);
    }
    const auto land = [counter = img_ShopIcon] { // null: the panel was closed meanwhile
        if (counter) {
            counter->SetValue(album().curScore());
            counter->Hop();
        }
    };
    GameManager::Instance().PlayTweenRewardFly("CardShopScore", std::min(score, 5),
        FlyTargets::MiddleOf(img_ShopIcon->picture()), FlyTargets::MiddleOf(btn_ChangeScore), land);
}
