/*
 * Fills the wardrobe and lets the player change what the townsfolk wear. OnInitUI makes one head
 * for each name, and a tap on it leads to SelectNpc, which gathers that figure's outfits in
 * cur_NPCSkinList. Pages count from 1 and the list from 0, so page n shows entry n - 1. Whenever
 * the page or what is worn changes, RefreshShowSkin sets the words and buttons anew from the list
 * and DressNpcManager.
 */
#include "game/events/signin/UIPanel_DressNpcPage.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "game/events/signin/DressNpcManager.h"
#include "game/events/signin/SignInSystem.h"
#include "game/events/signin/UI_DressNpcItem.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_DressNpcPage)

using Localization::Translate;

static DressNpcManager& outfits() { return DressNpcManager::Instance(); }
static const NPCDressData* thisWeeks() // the outfit that can be won this week; null: none
{
    const auto& signIn = SignInSystem::Instance();
    return signIn.IsOpen() ? signIn.GetCurDressNpcData() : nullptr;
}

void UIPanel_DressNpcPage::OnInitUI()
{
    UIPanelBase::OnInitUI();
    t_title->SetText(Translate("Wardrobe/Title"));
    btn_select->SetText(Translate("Wardrobe/Wear"));
    btn_preview->SetText(Translate("Wardrobe/ToTheTailor"));
    t_worn->SetText(Translate("Wardrobe/Worn"));
    // The pair is crossed: the left button, hidden on the first page, calls MoveRight, and the
    // right one, hidden on the last page, calls MoveLeft.
    btn_left->onClick = [this] { skinSSV->MoveRight(); };
    btn_right->onClick = [this] { skinSSV->MoveLeft(); };
    btn_select->onClick = [this] { SelectSkin(); };
    btn_preview->onClick = [] { // the tailor's panel takes the place of the wardrobe at once
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_SignIn", UIShowLayer::Popup), { .skipHide = true });
    };
    skinSSV->OnChangePage.listen(this, &UIPanel_DressNpcPage::RefreshShowSkin);
    for (const QString& name : DressNpcAsset::Instance().NpcNameList) {
        auto* npc
            = qobject_cast<UI_DressNpcItem*>(AssetSystem::Instance().Instantiate("UI_DressNpcItem", trans_Content));
        npc->setObjectName(name);
        npc->SetData(name);
        // The lambda keeps its own copy of name. A tap on the figure already chosen does nothing,
        // so its page stays and the curtains don't close again.
        npc->onClick = [=, this] {
            if (name == cur_NPCname)
                return;
            SelectNpc(name);
            window->Open();
        };
        npcItemList << npc;
    }
}

Steps UIPanel_DressNpcPage::OnShowUI()
{
    const auto& names = DressNpcAsset::Instance().NpcNameList;
    const auto* prize = thisWeeks();
    // The figure is chosen before the panel comes up, so that it is ready behind the curtains.
    // Without a prize for one of these names it is the first one, or an empty name if there are
    // none.
    SelectNpc(prize && names.contains(prize->name) ? prize->name : names.value(0));
    co_await UIPanelBase::OnShowUI();
    window->Open();
}

// ---- The townsfolk

void UIPanel_DressNpcPage::SelectNpc(const QString& name)
{
    cur_NPCname = name;
    cur_NPCSkinList = DressNpcAsset::Instance().OutfitsOf(name);
    // Only this copy of the list gets shorter. This week's outfit then goes to the end unless it
    // is owned: with two owned outfits it is page 3.
    cur_NPCSkinList.removeIf([](auto& outfit) { return !outfits().IsOwned(outfit); });
    if (const auto* prize = thisWeeks(); prize && prize->name == name && !outfits().IsOwned(*prize))
        cur_NPCSkinList << *prize;
    emit chosen();

    for (auto* npc : npcItemList) {
        npc->SetSelect(npc->Name() == name);
        if (npc->Name() == name)
            BringIntoView(npc);
    }
    // If none of the outfits listed is the one worn, the first page is shown.
    const auto worn = std::ranges::find(cur_NPCSkinList, outfits().GetNpcSkinIndex(name), &NPCDressData::id);
    const int page = worn == cur_NPCSkinList.end() ? 1 : int(worn - cur_NPCSkinList.begin()) + 1;
    skinSSV->SetTotalItemNum(cur_NPCSkinList.size());
    skinSSV->SetPage(page);
    // Called directly, too, because the new figure may be on the same page number as the last one.
    RefreshShowSkin(page);
}

QStringList UIPanel_DressNpcPage::Pages() const
{
    QStringList pictures;
    for (const auto& outfit : cur_NPCSkinList)
        pictures << outfit.str_DressNPCPageName_halfSprite();
    return pictures;
}

// Scrolls so that the neighbours are to be seen, too.
void UIPanel_DressNpcPage::BringIntoView(const UI_DressNpcItem* npc)
{
    trans_Content->ensurePolished(); // the figures may just have been made, and have no places yet
    const double room = people->width(), from = people->property("contentX").toDouble();
    // Puts the head in the middle, as far as the ends of the row allow: with 900 of room and a row
    // of 1500, a head 200 wide at 600 gives 250, and one at 0 gives -350, which becomes 0. The
    // inner max keeps the upper limit from falling below 0 when the row is shorter than the room,
    // as std::clamp requires.
    const double to = std::clamp(npc->x() + (npc->width() - room) / 2, 0., std::max(0., trans_Content->width() - room));
    const auto slide = [=, this](double share) { people->setProperty("contentX", from + (to - from) * share); };
    constexpr double seconds = .25;
    if (to != from)
        heads->SwallowTaps(seconds);
    motion::play(tw::value(seconds, slide), people);
}

// ---- The outfits

void UIPanel_DressNpcPage::RefreshShowSkin(int page)
{
    // A figure without outfits still gets page 1, and outfit is null then. A page below 1 must not
    // come here.
    const auto* outfit = page <= cur_NPCSkinList.size() ? &cur_NPCSkinList[page - 1] : nullptr;
    const bool isMine = outfit && outfits().IsOwned(*outfit),
               isWorn = isMine && outfit->id == outfits().GetNpcSkinIndex(cur_NPCname);
    btn_left->setVisible(page > 1);
    btn_right->setVisible(page < cur_NPCSkinList.size());
    t_outfit->SetText(outfit ? Translate(outfit->NameKey()) : QString());
    t_line->SetText(!outfit || isMine ? QString() : Translate("Wardrobe/ThisWeek"));
    // At most one of these three is shown: wear it, go and win it, or worn already. Without an
    // outfit there is none.
    btn_select->setVisible(isMine && !isWorn);
    btn_preview->setVisible(outfit && !isMine);
    go_worn->setVisible(isWorn);
    // The three share one place, so the second of two quick taps could hit a button that has only
    // just appeared.
    choice->SwallowTaps(.3);
}

void UIPanel_DressNpcPage::SelectSkin()
{
    outfits().SetCurNpcSkin(cur_NPCname, cur_NPCSkinList[skinSSV->CurrenIndex() - 1].id);
    RefreshShowSkin(skinSSV->CurrenIndex());
    const auto hop = [nudge = Nudge::Of(skinSSV->item())](double share) {
        // The sine is 0 at both ends and 1 halfway, so the figure rises by 40 and lands where it
        // stood.
        nudge->shift.setY(-40 * std::sin(M_PI * share));
        nudge->update();
    };
    motion::play(tw::value(.3, hop, QEasingCurve::OutSine), skinSSV->item());
}
