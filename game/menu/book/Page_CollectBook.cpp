/*
 * Runs the collection book page with its three tabs: the shelves with the two chests, the gallery
 * and the exhibition. InitUI makes the shelves, RefreshLanguageText fills them, and OnEnter
 * refreshes the page and picks a tab. On the shelves, LeadToGift scrolls to a waiting gift and
 * TakeOff flies a tapped volume to the middle, where its panel opens; closing a chest or an
 * emptied volume leads on to the next gift. The two motions are kept in m_glide and m_flight, so
 * that a drag, a tap or leaving the page can stop them.
 */
#include "game/menu/book/Page_CollectBook.h"
#include "base/Localization.h"
#include "engine/data/Catalogue.h"
#include "game/mainline/orders/MergeChapterRewardDefinition.h"
#include "game/mainline/orders/MergeStarRewardDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/panels/chests/ChestPanel.h"
#include "game/menu/book/UIPanelData_Collection.h"
#include "minigame/host/MatchGameManager.h"
#include "sdk/core/run/EventManager.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/ObjectAnim.h"

REGISTER(Page_CollectBook)

using Localization::Translate;

static const TaskGoalsManager& line() { return TaskGoalsManager::Instance(); }

void Page_CollectBook::InitUI()
{
    tabs->onChange = [this](int type) { ChangePage(type); };
    for (const auto& [chest, panel] :
        { std::pair { btn_StarChest.get(), "UIPanel_StarRewards" }, { btn_LevelChest.get(), "UIPanel_LevelRewards" } })
        chest->onClick = [=] { UISystem::Instance().ShowUI(UIPanelDataBase(panel, UIShowLayer::TopPopup)); };
    // Connected by name, as `finds` is known here just as a QQuickItem, which doesn't declare
    // dragStarted. CatchGlide must therefore stay a slot.
    connect(finds, SIGNAL(dragStarted()), this, SLOT(CatchGlide()));
    // A chest can be closed while another page is shown; the refresh is needed then too, but the
    // scrolling isn't.
    ChestPanel::chestClosed().listen(this, [this](ChestPanel::Kind) {
        Refresh();
        if (isActive())
            LeadToGift();
    });
    Quelto::EventManager::RegisterEvent("refreshcollectpointevent", this, &Page_CollectBook::Refresh);

    // Makes one item per shelf, in the order of All(). RefreshLanguageText pairs the two lists by
    // index, so they must stay in step.
    for (int i = 0; i < MergeItemBookType::All().size(); ++i) {
        m_types << qobject_cast<BookType_Item*>(catalogue().make("BookType_Item", rect_ItemPage));
        m_types.last()->onOpen = [this](BookGroup_Item* volume) { TakeOff(volume); };
    }
    gallery->setVisible(false);
    exhibition->setVisible(false);
    MatchGameManager::Instance().changed.listen(this, &Page_CollectBook::RefreshRedPoints);
}

// Besides the texts, this gives the shelves their data, so it has to run after InitUI. The cat is
// placed after that, since SetTheCat asks the shelves for room.
void Page_CollectBook::RefreshLanguageText()
{
    RefreshTabs();
    const QString open = Translate("Obj/Chain/Home_Button2");
    btn_LevelChest->SetTexts(Translate("Obj/Chain/LevelChest_Title"), open);
    btn_StarChest->SetTexts(Translate("Obj/Chain/StarChest_Title"), open);
    for (int i = 0; i < m_types.size(); ++i)
        m_types[i]->SetData(MergeItemBookType::All()[i]);
    SetTheCat();
    gallery->RefreshLanguageText();
    exhibition->RefreshLanguageText();
}

// The labels follow the order of PageType. Refresh calls this as well, so the third tab appears
// once the exhibition is open, without a change of language.
void Page_CollectBook::RefreshTabs()
{
    QStringList labels { Translate("Obj/Book/Finds"), Translate("Obj/Book/Stories") };
    if (MatchExhibition::IsOpen())
        labels << Translate("Match/Exhibition/Tab");
    tabs->SetLabels(labels);
}

// The cat takes the first free place on the shelves.
void Page_CollectBook::SetTheCat()
{
    const auto room = std::ranges::find_if(m_types, &BookType_Item::HasRoom);
    cat->setVisible(room != m_types.end());
    if (room == m_types.end())
        return;
    // The parent comes first, as the position counts from it.
    cat->setParentItem((*room)->trans_Content);
    cat->setPosition((*room)->FreePlace());
}

void Page_CollectBook::Refresh()
{
    for (auto* type : m_types)
        type->Refresh();
    RefreshTabs();
    RefreshChests();
    RefreshRedPoints();
}

// A chest that doesn't exist hides its button. One that can be opened shows as ready; otherwise
// the button shows the progress, and a level chest with Chapter 4 names 5 as the goal.
void Page_CollectBook::RefreshChests()
{
    const auto* stars = line().StarChest();
    btn_StarChest->setVisible(stars);
    if (line().CanOpenStarChest())
        btn_StarChest->ShowReady();
    else if (stars)
        btn_StarChest->ShowClosed(line().YellowStarNum(), stars->StarCount);

    const auto* level = line().LevelChest();
    btn_LevelChest->setVisible(level);
    if (line().CanOpenLevelChest())
        btn_LevelChest->ShowReady();
    else if (level)
        btn_LevelChest->ShowClosed(line().curLevelIndex(), level->Chapter + 1);
}

static bool canOpenChest() { return line().CanOpenStarChest() || line().CanOpenLevelChest(); }

bool Page_CollectBook::HasNewFinds() { return canOpenChest() || MergeItemBookType::HasGift(); }

// Asks the same three sources as the badges on the tabs, so the page's own mark and the tabs
// agree.
QString Page_CollectBook::News() const
{
    return HasNewFinds() || SkinGallery::HasNews() || MatchExhibition::HasNews() ? "!" : "";
}

void Page_CollectBook::RefreshRedPoints()
{
    QStringList badges;
    // The order is that of PageType, since a badge belongs to the tab at its index.
    for (const bool hasNews : { HasNewFinds(), SkinGallery::HasNews(), MatchExhibition::HasNews() })
        badges << (hasNews ? "!" : "");
    tabs->SetBadges(badges);
}

void Page_CollectBook::OnEnter()
{
    // The shelves must be up to date before a tab is chosen, as choosing the finds may send the
    // page gliding to a gift.
    Refresh();
    ChickHasShowPage();
}

// Opens the tab where something is new, or the one where the player was.
void Page_CollectBook::ChickHasShowPage()
{
    // A running lesson goes before news, because it needs its own tab. After that, finds go before
    // stories, and stories before jigsaws.
    const auto& lessons = UI_TutorManager::Instance();
    if (lessons.IsTutoring("ShowPaper"))
        ChangePage(Image);
    else if (lessons.IsTutoring("GetMatchCollect"))
        ChangePage(MatchCollect);
    else if (HasNewFinds())
        ChangePage(Items);
    else if (SkinGallery::HasNews())
        ChangePage(Image);
    else
        ChangePage(MatchExhibition::HasNews() ? MatchCollect : tabs->chosen());
}

void Page_CollectBook::ChangePage(int type)
{
    tabs->Choose(type);
    finds->setVisible(type == Items);
    gallery->setVisible(type == Image);
    exhibition->setVisible(type == MatchCollect);
    if (type == Image)
        gallery->Refresh();
    else if (type == MatchCollect)
        exhibition->Refresh();
    else
        ChickRedPointAndJump();
    // Comes last, so that the badges show the state after the chosen tab's own refresh.
    RefreshRedPoints();
}

// ---- The shelves

// Scrolls to the top, and then on to the first volume with a gift, unless a chest at the top can be opened.
void Page_CollectBook::ChickRedPointAndJump()
{
    // A glide that is still running would overwrite the new contentY at its next step, so it ends
    // first.
    CatchGlide();
    QMetaObject::invokeMethod(finds, "cancelFlick");
    finds->setProperty("contentY", 0);
    LeadToGift();
}

// Takes the first gift in shelf order. During a tutorial, whichever it is, the page stays where it
// is.
void Page_CollectBook::LeadToGift()
{
    if (canOpenChest() || UI_TutorManager::Instance().IsTutoring())
        return;
    for (auto* type : m_types)
        for (auto* volume : type->Volumes())
            if (volume->HasGift())
                return GlideTo(volume);
}

void Page_CollectBook::GlideTo(BookGroup_Item* volume)
{
    // Both start at the present position, so a drag during the wait before the glide leaves the
    // page in place.
    const double from = m_glided = finds->property("contentY").toDouble();
    const auto glide = [=, this](double share) {
        constexpr double above = 100, below = 220; // room for the shelf's name, and for the menu's bar
        // Measured at each step, so a change of layout during the wait or the glide is taken into
        // account. With from = 0 and a view of 1500, a volume 400 high is in sight at 700, as 1100
        // < 1280. At 1000 it isn't, and the page goes to 900, or to its end if that comes first.
        const double top = rect_ItemPage->y() + rect_ItemPage->mapFromItem(volume, {}).y();
        if (top >= from && top + volume->height() < from + finds->height() - below)
            return; // the volume is in sight
        // Repeated at each step, so the block on taps lasts as long as the page moves. A volume
        // already in sight causes none, though its cover still nods.
        SwallowTaps(.2);
        const double end = finds->property("contentHeight").toDouble() - finds->height();
        finds->setProperty("contentY", m_glided = std::lerp(from, std::clamp(top - above, 0., end), share));
    };
    const auto story = tw::sequence();
    story->interval(.35); // until the page has come to rest
    story->append(tw::value(.5, glide, QEasingCurve::InOutCubic)).call([=] { ObjectAnim::PlayGrabbed(volume->cover); });
    m_glide = tw::play(story, volume);
}

// At the start of a drag, the Flickable goes back to where it was when the finger came down. This keeps it where
// GlideTo has brought it.
void Page_CollectBook::CatchGlide()
{
    // m_glided keeps its value after a glide has ended. Without this check, a later drag would
    // throw the page back there.
    if (!m_glide || !m_glide->isAlive())
        return;
    m_glide->kill();
    finds->setProperty("contentY", m_glided);
}

// The volume flies to the middle of the page, and opens there.
void Page_CollectBook::TakeOff(BookGroup_Item* volume)
{
    SwallowTaps(.3); // one volume at a time
    // The page has to stand still before the way to its middle is measured.
    CatchGlide();
    auto* cover = volume->cover.get();
    tw::kill(cover); // the cover may still nod after GlideTo
    auto* shelf = volume->parentItem()->parentItem();
    // From the middle of the cover to the middle of the page, in the cover's own coordinates, as
    // the shift is applied to the cover. At the end it has moved the whole way and is 2.4 times as
    // large.
    const QPointF way = cover->mapFromItem(this, boundingRect().center()) - cover->boundingRect().center();
    const auto showAt = [nudge = Nudge::Of(cover), way](double share) {
        nudge->shift = share * way;
        nudge->scale = 1 + 1.4 * share;
        nudge->update();
    };
    // z counts among siblings alone, so the cover rises above the other shelves only if its volume
    // and its shelf rise too.
    for (auto* item : { shelf, static_cast<QQuickItem*>(volume), static_cast<QQuickItem*>(cover) })
        item->setZ(1);
    const auto story = tw::sequence();
    story->append(tw::value(.2, showAt, QEasingCurve::OutCubic))
        .call([=, this] { Open(volume); })
        .interval(.5); // by now the panel covers the volume
    m_flight = tw::play(story, cover);
    // Puts the cover back on the shelf and lowers the three items again, also when OnExit cuts the
    // flight short.
    m_flight->killed = [=] {
        showAt(0);
        for (auto* item : { shelf, static_cast<QQuickItem*>(volume), static_cast<QQuickItem*>(cover) })
            item->setZ(0);
    };
}

// Once the player has opened all gifts in the volume, the page leads on to the next one with a gift.
void Page_CollectBook::Open(BookGroup_Item* volume)
{
    // The callback is set only if a gift waits now, so a volume opened just to look at doesn't
    // move the page when it closes. The QPointer covers the case that the volume is deleted while
    // the panel is open.
    UIPanelData_Collection request(volume->GroupId());
    if (volume->HasGift())
        request.HideEndCallBack = [volume = QPointer(volume), this](UIPanelBase*) {
            if (volume && isActive() && !volume->HasGift())
                LeadToGift();
        };
    UISystem::Instance().ShowUI(request);
}

// A flight stopped in its first .2 seconds no longer opens its panel over whatever comes next.
// Either motion is null if it has not been started yet.
void Page_CollectBook::OnExit()
{
    for (const auto& motion : { m_glide, m_flight })
        if (motion)
            motion->kill();
}
