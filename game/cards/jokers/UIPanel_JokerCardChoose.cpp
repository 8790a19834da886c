#include "game/cards/jokers/UIPanel_JokerCardChoose.h"
#include "base/Localization.h"
#include "game/cards/jokers/UIPanel_FixChoose.h"
#include "game/cards/jokers/UIPanel_JokerCardChooseData.h"
#include "game/cards/jokers/UI_ChooseCardGroup.h"
#include "game/cards/module/CollectCardSystem.h"
#include "ui/panels/UISystem.h"

REGISTER(UIPanel_JokerCardChoose)

using Localization::Translate;

bool UIPanel_JokerCardChoose::IsOnOffer() const
{
    const auto* question = UISystem::Instance().TryGetUIOnlyOpen<UIPanel_FixChoose>("UIPanel_FixChoose");
    // The question lies on these pages, which stay as long as it does.
    return question ? question->IsOnOffer() : JokerPanel::IsOnOffer();
}

void UIPanel_JokerCardChoose::OnInitUI()
{
    JokerPanel::OnInitUI();
    t_OnlyShowLack->SetText(Translate("Obj/CollectCards/JokerTip1"));
    btn_ShowTip->onClick = Opens("UIPanel_CollectCardGuide");
    btn_OnlyShowDontHaveCard->Set(album().IsOnlyShowDontHaveCard());
    btn_OnlyShowDontHaveCard->onValueChanged = [this](bool only) {
        album().SetOnlyShowDontHaveCard(only);
        RefreshPanel();
    };
    filter->onClick = [this] { btn_OnlyShowDontHaveCard->Set(!album().IsOnlyShowDontHaveCard()); };
    trans_CardGroup->count = [this] { return int(m_pages.size()); };
    trans_CardGroup->sizeAt = [this](int page) { return UI_ChooseCardGroup::HeightOf(m_pages[page]); };
    trans_CardGroup->bind = [this](QQuickItem* page, int row) {
        static_cast<UI_ChooseCardGroup*>(page)->RefreshPage(m_pages[row], album().IsGoldJokeyCard(joker->card()));
    };
}

Steps UIPanel_JokerCardChoose::OnShowUI()
{
    ShowJoker(data<UIPanel_JokerCardChooseData>()->cardName);
    title->SetText(joker->title());
    const bool isGold = album().IsGoldJokeyCard(joker->card());
    t_ChooseYouWant->SetText(
        Translate(isGold ? "Obj/CollectCards/GoldenJokerCard" : "Obj/CollectCards/CommonJokerCard"));
    t_CountDownTime->RefreshEndTime(album().JokeyCardEnd(joker->card()));
    RefreshPanel();
    co_await JokerPanel::OnShowUI();
}

QList<CardGroupData> UIPanel_JokerCardChoose::Offered(bool onlyLacking) const
{
    QList<CardGroupData> pages;
    for (const auto* group : album().Groups()) {
        CardGroupData page { group->groupName, group->key_GroupName, {} };
        for (const auto* card : group->cardList)
            if (album().CanBecome(joker->card(), card->cardName) && !(onlyLacking && album().Has(card->cardName)))
                page.cardList << card;
        if (!page.cardList.isEmpty())
            pages << page;
    }
    return pages;
}

void UIPanel_JokerCardChoose::RefreshPanel()
{
    const auto lacking = Offered(true);
    filter->setVisible(!lacking.isEmpty()); // if the player lacks no card, a joker may become any
    m_pages = album().IsOnlyShowDontHaveCard() && !lacking.isEmpty() ? lacking : Offered(false);
    trans_CardGroup->reload();
}
