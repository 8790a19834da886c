#include "game/menu/discovery/UI_ItemDiscovered.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/items/MergeItemDefinition.h"
#include "game/mainline/panels/NewContainerItemData.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UI_ItemDiscovered)

using Localization::Translate;

namespace {
struct Clue {
    const char *icon, *text;
};
}

static QList<Clue> cluesOf(const MergeItemDefinition* item)
{
    const Clue rarer { "1f48e", "Obj/Chain/DiacoverDescribe1" };
    if (item && item->CategoryType == MergeItemDefinition::container)
        return { rarer, { "1f392", "Obj/Chain/DiacoverDescribe2" }, { "231b", "Obj/Chain/DiacoverDescribe3" } };
    const bool hasGift = item && item->NeedJoinCollection;
    return { rarer, { "1f463", "Find/New" }, hasGift ? Clue { "1f381", "Find/Gift" } : Clue { "1f4dd", "Find/Noted" } };
}

void UI_ItemDiscovered::OnInitUI()
{
    UIPanelBase::OnInitUI();
    for (const auto* clue : Clues())
        m_resting << clue->y();
    btn_bgClose->onClick = [this] { GoOn(); };
}

Steps UI_ItemDiscovered::OnShowUI()
{
    const auto* found = data<NewContainerItemData>();
    m_finds = QStringList(found->prefabName) + found->next;
    co_await UIPanelBase::OnShowUI();
    co_await RefreshUI();
}

void UI_ItemDiscovered::GoOn()
{
    if (m_finds.size() <= 1)
        return Close();
    m_finds.removeFirst();
    AudioManager::PlayEffect(&AudioClipSO::getNewMergeItem);
    loop().startSteps(this, [this] { return RefreshUI(); });
}

Steps UI_ItemDiscovered::RefreshUI()
{
    btn_bgClose->setEnabled(false);
    const auto* item = MergeItemDefinition::Find(m_finds.first());
    const int stars = item ? std::min(item->RarityType, int(starGOList.size())) : 0;
    if (item) {
        itemTrans->Show(item->PrefabName);
        text_itemName->SetText(item->GetTranslatedItemName());
    }
    RefreshLanguageText();
    ResetActionState(stars);
    co_await WaitSeconds { .3 };
    for (int i = 0; i < m_resting.size(); ++i) {
        auto* clue = Clues()[i];
        tw::play(tw::fade(clue, 1, .2), clue);
        tw::play(tw::y(clue, m_resting[i], .3, QEasingCurve::OutBack), clue);
        if (i + 1 < m_resting.size())
            co_await WaitSeconds { .2 };
    }
    for (int i = 0; i < stars; ++i) {
        tw::play(tw::scale(starGOList[i], 1, .3, QEasingCurve::OutBack), starGOList[i]);
        co_await WaitSeconds { .2 };
    }
    text_continue->setVisible(true);
    btn_bgClose->setEnabled(true);
    setFiltersChildMouseEvents(false); // ends SwallowTaps: a burst of taps that began before leads on, too
}

void UI_ItemDiscovered::RefreshLanguageText()
{
    text_title->SetText(Translate("Obj/Chain/Diacover_Title"));
    text_continue->SetText(Translate("Obj/Chain/DiacoverDescribe4"));
    const auto clues = cluesOf(MergeItemDefinition::Find(m_finds.first()));
    for (int i = 0; i < clues.size(); ++i) {
        Clues()[i]->SetIcon(clues[i].icon);
        Clues()[i]->SetText(Translate(clues[i].text));
    }
}

// Hides the clues, and puts the stars side by side along the rim, however many they are.
void UI_ItemDiscovered::ResetActionState(int stars)
{
    constexpr double below = 400;
    text_continue->setVisible(false);
    for (int i = 0; i < m_resting.size(); ++i) {
        tw::kill(Clues()[i]);
        Clues()[i]->setOpacity(0);
        Clues()[i]->setY(m_resting[i] + below);
    }
    const QPointF middle = itemTrans->position() + itemTrans->boundingRect().center();
    for (int i = 0; i < starGOList.size(); ++i) {
        constexpr double rim = 410, apart = .34;
        auto* star = starGOList[i];
        const double angle = (i - (stars - 1) / 2.) * apart;
        tw::kill(star);
        star->setScale(0);
        star->setRotation(-angle * 41);
        star->setPosition(middle + rim * QPointF(std::sin(angle), std::cos(angle)) - star->boundingRect().center());
    }
}

// The panel stays a moment longer: the second of two quick taps isn't meant for the board.
Steps UI_ItemDiscovered::OnHideUI()
{
    co_await UIPanelBase::OnHideUI();
    co_await WaitSeconds { .12, true };
}
