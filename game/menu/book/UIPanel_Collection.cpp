/*
 * Shows one volume as a book whose cover lifts, with a page for each chain. OnShowUI finds the
 * volume and sets up title, colours and scroll height; Open then makes the pages in two batches
 * around the lifting of the cover and calls the first gift. A tap on a cell goes to
 * DiscoveredItem, which opens the gift, refreshes the pages and, after a pause, lets CallNextGift
 * point to the next one. m_group must be set before anything else runs, as the other methods use
 * it unchecked.
 */
#include "game/menu/book/UIPanel_Collection.h"
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "engine/drawing/ImageNode.h"
#include "engine/run/Loop.h"
#include "game/items/MergeItemDefinition.h"
#include "game/menu/book/BookSaveSystem.h"
#include "game/menu/book/CollectionsFrame.h"
#include "game/menu/book/MergeItemBookType.h"
#include "game/menu/book/UIPanelData_Collection.h"
#include "game/shell/rewards/FlyTargets.h"
#include "sdk/core/run/EventManager.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_Collection)

using Quelto::EventManager;

static constexpr const char* languageChanged = "RefreshEvent_LanguageChanged";
static constexpr double frameSpace = 42;

Steps UIPanel_Collection::OnShowUI()
{
    m_group = MergeItemBookType::FindGroup(data<UIPanelData_Collection>()->group);
    if (!m_group) {
        Close();
        // Leaves the coroutine here, as the lines below need a volume.
        throw std::runtime_error("there is no such volume");
    }
    // Starts one gap below zero, so gaps count only between pages: three pages of 500 give 1584.
    // The full height is set before the pages exist, so the scroll range is right from the start.
    double height = -frameSpace;
    for (const auto* chain : m_group->chains)
        height += CollectionsFrame::HeightOf(*chain) + frameSpace;
    wrapContent->setHeight(height);
    // The ribbon is honey, unless the book itself is; it would not stand out there.
    t_Title->SetRamp(m_group->Ramp() == palette().honey ? palette().coral : palette().honey);
    book->SetRamp(m_group->Ramp());
    cover->SetRamp(m_group->Ramp());
    cover->SetCover(AssetSystem::PictureOfItem(m_group->Icon()));
    RefreshLanguageText();
    EventManager::RegisterEvent(languageChanged, this, &UIPanel_Collection::RefreshLanguageText);
    co_await UIPanelBase::OnShowUI();
    // Started on its own, so that OnShowUI can end without waiting for pages and pictures.
    loop().startSteps(this, [this] { return Open(); });
}

Steps UIPanel_Collection::OnHideUI()
{
    co_await UIPanelBase::OnHideUI();
    EventManager::UnregisterEvent(languageChanged, this, &UIPanel_Collection::RefreshLanguageText);
}

void UIPanel_Collection::RefreshLanguageText()
{
    t_Title->SetText(m_group->Name());
    for (auto* frame : m_frames)
        frame->RefreshItemState();
}

// The first pages are made while the book comes, the others while its cover opens.
Steps UIPanel_Collection::Open()
{
    // The moment is fixed beforehand, so the time spent on pages counts towards it: if they take
    // .2 seconds, .12 are left to wait.
    const double comes = loop().unscaledTime + .32;
    co_await CreateFrames(propScrollRect->height());
    co_await WaitSeconds { comes - loop().unscaledTime, true };
    LiftCover();
    const double opens = loop().unscaledTime + .3;
    co_await CreateFrames(wrapContent->height());
    co_await WaitSeconds { opens - loop().unscaledTime, true };
    // Has to wait for the second batch, since it looks for gifts on the pages that exist.
    CallNextGift();
}

// Makes the pages that begin above `until`. They are transparent until their pictures are there, so that no single
// frame has to make them all.
Steps UIPanel_Collection::CreateFrames(double until)
{
    // Goes on where the last call stopped. With pages of 600 and until = 1500, the first call
    // makes pages at 0, 642 and 1284, and the next begins at 1926.
    const auto before = m_frames.size();
    double y = before ? m_frames.last()->y() + m_frames.last()->height() + frameSpace : 0;
    for (; m_frames.size() < m_group->chains.size() && y < until; y += m_frames.last()->height() + frameSpace) {
        auto* item = AssetSystem::Instance().Instantiate("CollectionsFrame", wrapContent);
        auto* frame = m_frames.emplaceBack(static_cast<CollectionsFrame*>(item));
        frame->setY(y);
        frame->setOpacity(0);
        frame->Show(*m_group->chains[m_frames.size() - 1], [this](CollectionItems* cell) { DiscoveredItem(cell); });
        // Once a page has taken the cat, the others are no longer asked.
        m_hasCat = m_hasCat || frame->LetCatIn();
    }
    co_await untilImagesCome();
    for (auto* frame : m_frames.sliced(before))
        frame->setOpacity(1);
}

void UIPanel_Collection::LiftCover()
{
    // The cover narrows while it moves left by half of what it has lost: at share .5 and a width
    // of 1000, by 250. Scaled about its middle, it keeps its left edge in place, like a door on
    // its hinge.
    const auto open = [hinge = Nudge::Of(cover), this](double share) {
        hinge->pose = { { 1 - share, 1 }, { -share * cover->width() / 2, 0 } };
        hinge->update();
        cover->setVisible(share < 1);
    };
    motion::play(tw::value(.3, open, QEasingCurve::InOutQuad), cover);
}

void UIPanel_Collection::DiscoveredItem(CollectionItems* cell)
{
    // If there is no gift to open, the tap has no effect: no sound, and no call for the next one.
    if (!BookSaveSystem::Instance().OpenGift(cell->item.PrefabName, FlyTargets::MiddleOf(cell)))
        return;
    AudioManager::PlayEffect(&AudioClipSO::chainBookOpen);
    for (auto* frame : m_frames)
        frame->RefreshItemState();
    cell->Slap();
    loop().after(.6, this, [=, this] { CallNextGift(cell); });
}

void UIPanel_Collection::CallNextGift(const CollectionItems* after)
{
    QList<CollectionItems*> gifts; // those that follow `after` come first
    // Counts the gifts ahead of `after`. If two lie before it and C and D behind, the rotation by
    // 2 puts C and D in front. With null it stays 0 and the order of the pages holds; after the
    // last gift, the search begins again at the top.
    qsizetype before = 0;
    for (auto* frame : m_frames)
        for (auto* cell : frame->items())
            if (cell == after)
                before = gifts.size();
            else if (cell->HasGift())
                gifts << cell;
    std::rotate(gifts.begin(), gifts.begin() + before, gifts.end());
    // Every waiting gift is called, but just the first is told that it is the first; the pages
    // scroll to that one.
    for (auto* cell : gifts)
        cell->Call(cell == gifts.first());
    if (!gifts.isEmpty())
        SliderToItem(gifts.first());
}

// Scrolls the pages until the cell is in sight, unless the player is moving them. Meanwhile they take no taps, so that
// nobody hits what slides under the finger.
void UIPanel_Collection::SliderToItem(const CollectionItems* cell)
{
    const double now = propScrollRect->property("contentY").toDouble(), view = propScrollRect->height();
    const double top = wrapContent->y() + cell->mapToItem(wrapContent, {}).y();
    const bool isSeen = top >= now && top + cell->height() <= now + view;
    if (isSeen || propScrollRect->property("moving").toBool())
        return;
    const double end = propScrollRect->property("contentHeight").toDouble() - view;
    // Brings the cell to the middle: at 2000, with a height of 200 and a view of 1500, the target
    // is 1350. std::clamp needs an upper bound that isn't below the lower one, hence the max for
    // content shorter than the view.
    const double to = std::clamp(top - (view - cell->height()) / 2, 0., std::max(0., end));
    QMetaObject::invokeMethod(propScrollRect, "cancelFlick");
    tw::kill(propScrollRect); // the last glide still runs if two gifts are opened quickly
    // Must follow the kill, because the old glide's `killed` enables the pages again.
    propScrollRect->setEnabled(false);
    const auto glide = [=, this](double share) { propScrollRect->setProperty("contentY", now + (to - now) * share); };
    motion::play(tw::value(.5, glide, QEasingCurve::InOutCubic), propScrollRect)->killed
        = [this] { propScrollRect->setEnabled(true); };
}
