/*
 * Leads the player through the opening of a pack, with m_stage as the gate. Open lets the pack
 * shake, OnOpenComplete takes the cards out and throws them, the story in ShowCards turns them
 * over, ShowClaim brings the button and Claim sends them home. Hurry jumps ahead while the pack
 * tears or the cards come. Taps and timers may arrive late or twice, so Open, OnOpenComplete and
 * Claim first check that the stage is still theirs. What follows from the cards is told in
 * OnHideUI, from m_cards.
 */
#include "game/cards/packs/UIPanel_OpenCardPakage.h"
#include "base/AnimTools.h"
#include "base/AudioManager.h"
#include "base/ExtensionTool.h"
#include "base/Localization.h"
#include "engine/drawing/Burst.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "game/board/controller/UIPanel_OpenCardPakageData.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/cards/packs/Item_OpenPackageCard.h"
#include "game/cards/packs/PackFigure.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/rewards/UIPanelData_GetjokerCard_Vorl.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/ObjectAnim.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(UIPanel_OpenCardPakage)

// Where the cards come to lie: one, two, three or four of them.
struct Place {
    QPointF middle;
    double tilt;
};
// The entry at index n - 1 has n places, and OnOpenComplete relies on that. The cards get smaller
// as they get more.
static const struct {
    double width; // of a card
    QList<Place> places;
} layouts[] {
    { 560, { { { 540, 584 }, 2 } } },
    { 440, { { { 296, 564 }, -3 }, { { 784, 564 }, 3 } } },
    { 390, { { { 318, 290 }, -3 }, { { 762, 286 }, 3 }, { { 540, 876 }, -1 } } },
    { 380, { { { 320, 290 }, -3 }, { { 762, 286 }, 3 }, { { 318, 882 }, 2 }, { { 764, 886 }, -2 } } },
};

// Seconds in which the player sees the cards before the button comes, even after a tap that skips.
constexpr double untilSeen = .4;

void UIPanel_OpenCardPakage::OnInitUI()
{
    UIPanelBase::OnInitUI();
    // May be null; the panel then shows no name and a pack of rarity 1.
    const auto* pack = album().Pack(data<UIPanel_OpenCardPakageData>()->cardPackName);
    t_CardPack->SetText(Localization::Translate("Obj/CollectCards/CardPack"));
    t_PackName->SetText(pack ? pack->Name() : QString());
    btn_TapToOpen->SetText(Localization::Translate("Obj/CollectCards/NewCard/Open"));
    btn_TapToClaim->SetText(Localization::Translate("Obj/CollectCards/NewCard/Collect"));
    btn_TapToOpen->onClick = packFigure->swing->onClick = [this] { Open(); };
    btn_TapToClaim->onClick = [this] { Claim(); };
    btn_Hurry->onClick = [this] { Hurry(); };
    packFigure->Show(pack ? pack->rarity : 1);
}

void UIPanel_OpenCardPakage::Open()
{
    // The button and the pack itself both lead here, and only the first tap counts.
    if (m_stage != Closed)
        return;
    // The album may have stopped running while the panel waited for a tap.
    if (!album().IsRunning())
        return LeaveInPeace();
    m_stage = Tearing;
    m_since = loop().unscaledTime;
    btn_TapToOpen->setVisible(false);
    constexpr double untilOpen = 1.2;
    packFigure->Tear(untilOpen);
    // If Hurry has opened the pack before, this call finds another stage and does nothing.
    loop().after(untilOpen, this, [this] { OnOpenComplete(); });
}

void UIPanel_OpenCardPakage::Hurry()
{
    constexpr double secondTap = .25; // seconds: a double tap skips nothing, as the player hasn't seen yet what comes
    if (loop().unscaledTime < m_since + secondTap)
        return;
    if (m_stage == Tearing)
        OnOpenComplete();
    else if (m_stage == Bursting) {
        // The story must stop before the cards are laid down: it would go on to turn them once
        // more and call ShowClaim a second time.
        m_story->stop();
        for (auto* item : m_items)
            item->Rest();
        // Set now and not only in ShowClaim, so that a further tap in the meantime doesn't start a
        // second timer. Claim can't come too early, as its button is still hidden.
        m_stage = Seen;
        loop().after(untilSeen, this, [this] { ShowClaim(); });
    }
}

void UIPanel_OpenCardPakage::OnOpenComplete()
{
    if (m_stage != Tearing)
        return;
    m_stage = Bursting;
    m_since = loop().unscaledTime;
    const auto* request = data<UIPanel_OpenCardPakageData>();
    // From here on the cards are the player's. RefreshCard below needs this to have happened,
    // since it counts the copies in the album.
    m_cards = album().OpenCardPackage(request->cardPackName, request->openPackAction);
    if (m_cards.isEmpty())
        return LeaveInPeace();

    packFigure->Open();
    for (QQuickItem* word : { t_CardPack.get(), t_PackName.get() })
        motion::play(tw::fade(word, 0, .2), word);
    // The canvas must hold at least as many cards as the largest layout has places, four, and they
    // must come first among its children: the cast isn't checked.
    const auto places = itemRootCanvas->childItems();
    // Six cards use the last layout and four of them are shown. None at all would make the index
    // wrap around, but that case has left above.
    const auto& layout = layouts[std::min<size_t>(m_cards.size(), std::size(layouts)) - 1];
    for (int i = 0; i < layout.places.size(); ++i) {
        auto* item = qobject_cast<Item_OpenPackageCard*>(places[i]);
        // The width comes before Fly, which measures the card's middle.
        item->setWidth(layout.width);
        item->RefreshCard(m_cards[i]);
        item->Fly(packFigure->Mouth(), layout.places[i].middle, layout.places[i].tilt, .1 + .08 * i);
        m_items << item;
    }
    m_story = loop().startSteps(this, [this] { return ShowCards(); });
}

Steps UIPanel_OpenCardPakage::ShowCards()
{
    auto order = m_items;
    // Stable, so that within both groups the cards turn in the order in which they flew out.
    std::ranges::stable_partition(order, [](auto* item) { return !item->IsGolden(); }); // golden cards come last
    // Four cards wait .62 seconds; the first has landed by then, after .1 + .42.
    co_await WaitSeconds { .3 + .08 * order.size(), true };
    for (auto* item : order) {
        if (item->IsGolden()) {
            // A pause before each golden card, to raise the tension.
            co_await WaitSeconds { .4, true };
            confetti->play(28);
        }
        item->Turn();
        co_await WaitSeconds { .08, true };
    }
    // The stage is still Bursting here, so a tap in this pause lets Hurry stop the story, and its
    // own wait of the same length takes over.
    co_await WaitSeconds { untilSeen, true };
    ShowClaim();
}

void UIPanel_OpenCardPakage::ShowClaim()
{
    m_stage = Seen;
    btn_TapToClaim->setVisible(true);
    btn_TapToClaim->setScale(0);
    btn_TapToClaim->setEnabled(false); // even a player who taps on and on sees the cards
    motion::play(tw::scale(btn_TapToClaim, 1, .3, QEasingCurve::OutBack), btn_TapToClaim)->completed
        = [this] { btn_TapToClaim->setEnabled(true); };
}

void UIPanel_OpenCardPakage::Claim()
{
    // A second tap must not gather the cards and close the panel again.
    if (m_stage != Seen)
        return;
    m_stage = Over;
    btn_TapToClaim->setVisible(false);
    packFigure->Leave();
    constexpr double gather = .26;
    for (auto* item : m_items)
        item->Gather({ 540, 684 }, gather);
    loop().after(gather, this, [this] {
        // The card has to leave the panel before the panel closes. The last one lies uppermost,
        // since Gather has set all to the same z and later children are drawn over earlier ones.
        FlyHome(m_items.last());
        Close();
    });
}

// The uppermost card flies for all of them; it outlives the panel.
void UIPanel_OpenCardPakage::FlyHome(QQuickItem* card)
{
    // The target is held by a QPointer, as it may be destroyed during the flight; the end of the
    // flight is fixed at the start. Without a target the card flies to the middle of the stage.
    const auto& targets = FlyTargets::Instance();
    // The album opens from the home page.
    const QPointer<QQuickItem> way = targets.otherBoard ? targets.otherBoard : targets.play;
    reparentInPlace(card, UISystem::Instance().GetUIParent(UIShowLayer::Top));
    const QPointF from = FlyTargets::MiddleOf(card), to = way ? FlyTargets::MiddleOf(way) : stage().center();
    const QPointF over(from.x(), to.y() - 300), half = card->boundingRect().center();
    const auto step = [=](double t) { card->setPosition(AnimTools::Bezier(from, over, to, t) - half); };
    const auto story = tw::sequence();
    story->append(tw::value(.45, step, QEasingCurve::InQuad)).join(tw::scale(card, .16, .45, QEasingCurve::InQuad));
    // The card has no panel to clean it up any more, so it is destroyed when it arrives.
    motion::play(story, card)->completed = [=] {
        destroyItem(card);
        AudioManager::PlayEffect(&AudioClipSO::Get_Good);
        if (way)
            ObjectAnim::PlayGrabbed(way);
    };
}

void UIPanel_OpenCardPakage::LeaveInPeace()
{
    // Both ways here leave m_cards empty, so OnHideUI has nothing to tell.
    m_stage = Over;
    const char* why = album().IsRunning() ? "Obj/CollectCards/PackGone" : "Obj/CollectCards/PackClosed";
    UiTip::Say(packFigure->swing, Localization::Translate(why));
    Close();
}

void UIPanel_OpenCardPakage::TellWhatFollows() const
{
    album().CheckCompleteGroupByOpenPackage();
    // Goes through all cards of the pack, also those for which the layout had no place.
    for (const QString& card : m_cards)
        if (album().IsJoker(card)) {
            UIPanelData_GetjokerCard_Vorl request(card);
            request.DataUniqueID = ExtensionTool::GenerateUniqueID(); // two jokers get a panel each
            UISystem::Instance().AddToWaitShowList(std::move(request));
        }
}

Steps UIPanel_OpenCardPakage::OnHideUI() // tells of jokers and complete pages, whatever has closed the panel
{
    // If the panel is closed while the pack still shakes, the waiting timer finds this stage and
    // doesn't open the pack.
    m_stage = Over;
    if (!m_cards.isEmpty())
        TellWhatFollows();
    co_await UIPanelBase::OnHideUI();
}
