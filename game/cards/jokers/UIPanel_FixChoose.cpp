#include "game/cards/jokers/UIPanel_FixChoose.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/drawing/Burst.h"
#include "engine/run/Loop.h"
#include "game/cards/album/UIPanel_CollectCardData_Vorl.h"
#include "game/cards/jokers/UIPanel_FixChooseData.h"
#include "game/cards/module/CollectCardSystem.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_FixChoose)

using Localization::Translate;

void UIPanel_FixChoose::OnInitUI()
{
    JokerPanel::OnInitUI();
    t_CardYouWant->SetText(Translate("Obj/CollectCards/JokerTip7"));
    btn_Confirm->SetText(Translate("Obj/CollectCards/Confirm"));
    btn_Cancel->SetText(Translate("Obj/CollectCards/Cancel"));
    btn_Cancel->onClick = [this] { Close(); };
    btn_Confirm->onClick = [this] { Choose(); };
}

Steps UIPanel_FixChoose::OnShowUI()
{
    const auto& wanted = *data<UIPanel_FixChooseData>();
    ShowJoker(wanted.isGoldJokey ? "Joker_GoldenCard" : "Joker_Card");
    item_ChooseCard->RefreshCard(wanted.cardName, wanted.onlyLackOne);
    item_ChooseCard->face->SetSide(CardFace::Front); // the front, even if the player doesn't have the card yet
    co_await JokerPanel::OnShowUI();
}

void UIPanel_FixChoose::Choose()
{
    const auto& wanted = *data<UIPanel_FixChooseData>();
    m_isChosen = album().ExchangeJokeyToCard(wanted.isGoldJokey, wanted.cardName);
    if (!m_isChosen) // the joker ended this very moment, which closes the panel, too
        return;
    SwallowTaps(2); // until the album covers this panel
    loop().startSteps(this, [this] { return Become(); });
}

Steps UIPanel_FixChoose::Become()
{
    const QPointF middle = item_ChooseCard->mapToItem(joker->parentItem(), item_ChooseCard->boundingRect().center());
    joker->setZ(1);
    const auto leap = tw::sequence();
    leap->append(tw::move(joker, middle - joker->boundingRect().center(), .34, QEasingCurve::InBack))
        .join(tw::turn(joker, 360, .34, QEasingCurve::InQuad))
        .join(tw::scale(joker, .2, .34, QEasingCurve::InQuad));
    motion::play(leap, joker);
    co_await WaitSeconds { .34, true };

    joker->setVisible(false);
    AudioManager::PlayEffect(&AudioClipSO::complete);
    sparks->play(26);
    item_ChooseCard->setScale(1.18);
    motion::play(tw::scale(item_ChooseCard, 1, .4, QEasingCurve::OutBack), item_ChooseCard);
    co_await WaitSeconds { .6, true };

    const auto closeOthers = [] { // the album covers them now
        for (const char* panel : { "UIPanel_ChooseNow", "UIPanel_JokerCardChoose" })
            UISystem::Instance().HideUI(panel);
    };
    const QString page = album().Card(item_ChooseCard->face->card())->groupName;
    UISystem::Instance().ShowUI(UIPanel_CollectCardData_Vorl(page), { .skipHide = true, .endCB = closeOthers });
    Close();
}
