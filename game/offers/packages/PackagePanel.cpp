/*
 * Shows one offer as a packed case, opens it, and shuts it again once the offer is gone. A table
 * row for each case kind gives the words, the figure and the function that fetches the offer.
 * Showing fetches that offer, hands it to the buy button, lays out the rewards at scale 0, and
 * then starts the opening as a run of its own. Hiding plays the shutting first if the offer no
 * longer stands. Both animations work on the same opened value, which the template follows through
 * the moved signal.
 */
#include "game/offers/packages/PackagePanel.h"
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/offers/packages/StarterPackage.h"
#include "game/offers/remote/NewComerGiftManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/prizes/UINovicePackageItem.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(PackagePanel)

using Localization::Translate;

static GiftPackageManager& packages() { return GiftPackageManager::Instance(); }
static NewComerGiftManager& newcomer() { return NewComerGiftManager::Instance(); }

// ---- What is on offer

namespace {
struct Offer {
    PayPackDefinition pack; // not valid: nothing is on offer
    QString title;
    double originalPrice = 0; // what the things cost singly; 0: nobody has worked it out
    QDateTime end;
};
}

static const GiftPackageDefinition* head() // the package whose turn it is; null: none
{
    return packages().GetIsPop() ? packages().GetGiftPackage() : nullptr;
}

// Copies what the panel needs, so the Offer outlives the definition it came from; a temporary one,
// as in starterPackage(), will do.
static Offer offerOf(const GiftPackageDefinition& package)
{
    return { package.Pack(), package.GiftName, package.OriginalPrice, packages().PushGiftEndTime() };
}

static Offer package() { return head() ? offerOf(*head()) : Offer(); }
// StarterPackage gets a copy and may swap its rewards and pay ID, but leaves SaveID alone, which
// IsOnOffer compares with that of the head package.
static Offer starterPackage() { return head() ? offerOf(StarterPackage(*head())) : Offer(); }

// Gives neither old price nor end time, so originalPrice stays 0 and no discount is shown.
static Offer lunch()
{
    return newcomer().ChickOpen() ? Offer { newcomer().Pack(), "Package/StartPack/Title" } : Offer();
}

static const struct {   // in the order of PackageCase::Kind
    const char* figure; // who has packed the case
    const char *words, *note;
    bool showsOldPrice = false;
    // A function, not a stored offer, so it is asked anew at each showing. Rows that leave it out
    // sell the head package unchanged.
    Offer (*offer)() = package;
} kinds[] {
    { "Rozez_0", "Obj/GiftBag/Novice/Describe", "Package/Note/Home", true, starterPackage },
    { "Rozez_0", "Obj/GiftBag/Novice/Describe", "Package/Note/Home", false, starterPackage },
    { "Victoria_0", "Obj/Chain/PackageBagDescribe1", "Package/Note/Party" },
    { "Andrew_0", "Obj/Chain/PackageBagDescribe1", "Package/Note/Lunch" },
    { "Alex_0", "Obj/Chain/PackageBagDescribe1", "Package/Note/Yard" },
    { "Robert_0", "Obj/Chain/PackageBagDescribe1", "Package/Note/Garden" },
    { "George_0", "Obj/Chain/PackageBagDescribe1", "Package/Note/Fish" },
    { "Mirel_0", "Obj/Chain/PackageBagDescribe1", "Package/Note/Band", true },
    { "Max_0", "Obj/GiftBag/Novice/Describe", "Package/Note/Home", true },
    { "Rozez_0", "Package/StartPack/Describe", "Package/Note/Eat", false, lunch },
};
// Catches a kind without a row, but not rows in the wrong order.
static_assert(std::size(kinds) == PackageCase::KindCount);

bool PackagePanel::IsOnOffer() const
{
    if (m_kind == PackageCase::LunchBox)
        return newcomer().ChickOpen();
    // It isn't enough that some package has its turn: it must be the one the button sells, or the
    // panel would stay open for its successor.
    return head() && head()->SaveID == btn_Buy->Pack().SaveID;
}

// ---- Packing

void PackagePanel::OnInitUI()
{
    OfferPanel::OnInitUI();
    text_countDown->over = "0";
    connect(btn_Buy, &UiButton::lookChanged, this, &PackagePanel::ShowOldPrice);
}

Steps PackagePanel::OnShowUI()
{
    const auto& kind = kinds[m_kind];
    const Offer offer = kind.offer();
    // Leaves before anything is filled or started, so m_opening stays null and Shut has nothing to
    // animate.
    if (!offer.pack.IsValid()) {
        Close();
        co_return;
    }
    m_title = Translate(offer.title);
    m_figure = QString("Figures[%1]").arg(kind.figure);
    text_des->SetText(Translate(kind.words));
    lid->SetNote(Translate(kind.note));
    m_originalPrice = offer.originalPrice;
    btn_Buy->Sell(offer.pack);
    text_countDown->RefreshEndTime(offer.end, TimeManager::UtcNow);
    Fill(offer.pack.RewardItems);
    emit packed();
    co_await OfferPanel::OnShowUI();
    // Not awaited: showing is finished while the case still opens. The run is kept so that onTick
    // can watch it and Shut can stop it.
    m_opening = loop().startSteps(this, [this] { return Open(); });
}

void PackagePanel::ShowOldPrice()
{
    const double cost = btn_Buy->Pack().Cost;
    // An unknown original price is 0 and fails this test, so the division below isn't reached. A
    // cost of 6 against 10 passes on 0.6.
    const bool isCheaper = btn_Buy->AsksOwnPrice() && m_originalPrice > cost;
    text_discount->SetText(isCheaper ? GameManager::GetDiscountStrWhith_N(cost / m_originalPrice) : "");
    text_originalPrice->SetText(kinds[m_kind].showsOldPrice ? btn_Buy->OldPrice(m_originalPrice) : "");
}

// Gems lie in the lid's pocket, all else in compartments.
void PackagePanel::Fill(const Rewards& rewards)
{
    constexpr double gap = 12, widest = 424, highest = 480;
    // In a parcel gems count as ordinary things, so this stays 0 and the lid shows its map.
    int gems = 0;
    Rewards things;
    for (const auto& reward : rewards)
        if (reward.IsRewardGems() && m_kind != PackageCase::Parcel)
            gems += reward.num;
        else
            things << reward;
    lid->SetGems(gems > 0);
    text_gemNum->SetText(gems > 0 ? "+" + QString::number(gems) : "");

    // One, two or four things stand in two columns, three or more than four in three. Five things
    // make (5 + 2) / 3 = 2 rows; with no things, rows is still 1, which keeps the divisor below
    // from being 0.
    const int count = int(things.size()), columns = count == 3 || count > 4 ? 3 : 2;
    const int rows = std::max(1, (count + columns - 1) / columns);
    const QSizeF room = rewardGrid->size();
    const QSizeF cell(std::min(widest, (room.width() - gap * (columns - 1)) / columns),
        std::min(highest, (room.height() - gap * (rows - 1)) / rows));
    for (int i = 0; i < count; ++i) {
        auto* thing = qobject_cast<UINovicePackageItem*>(
            AssetSystem::Instance().Instantiate("UINovicePackageItem", rewardGrid));
        const int row = i / columns, inRow = std::min(columns, count - row * columns);
        const QPointF step(cell.width() + gap, cell.height() + gap);
        thing->setSize(cell);
        // Centres each row by what it really holds. In a room 900 wide with three columns, cells
        // are 292 and steps 304; a last row of two starts at (912 - 608) / 2 = 152 and leaves 152
        // on the right too.
        thing->setPosition({ (room.width() + gap - inRow * step.x()) / 2 + i % columns * step.x(),
            (room.height() + gap - rows * step.y()) / 2 + row * step.y() });
        thing->SetData(things[i]);
        // Invisible until Open lets it grow.
        thing->setScale(0);
        m_things << thing;
    }
}

// ---- How the case opens and shuts

void PackagePanel::onTick(double seconds)
{
    if (m_opening && m_opening->state == Run::Running)
        loop().restIdleMotions(); // the lid moves smoothly while other motions rest, and hidden pages aren't painted
    OfferPanel::onTick(seconds);
}

void PackagePanel::Swing(double to, double seconds, QEasingCurve ease)
{
    // Starts from wherever the lid is now, so a half-open case shuts without a jump.
    const auto show = [this, from = m_opened, to](double share) {
        m_opened = from + (to - from) * share;
        emit moved();
    };
    motion::play(tw::value(seconds, show, ease), lid);
}

Steps PackagePanel::Open()
{
    co_await WaitSeconds { .3, true }; // the case has landed
    AudioManager::PlayEffect(&AudioClipSO::put_down);
    const double home = clasps->y();
    const auto snap = tw::sequence();
    snap->append(tw::y(clasps, home - 48, .08)).append(tw::y(clasps, home, .24, QEasingCurve::OutBounce));
    motion::play(snap, clasps);
    // Shorter than the clasps' .32 seconds, so the lid starts to lift while they still bounce.
    co_await WaitSeconds { .14, true };
    Swing(1, .3, QEasingCurve::Linear); // the template turns this into an angle, so the lid is slow at both ends anyway
    // About half of the lid's swing: the first things pop up before it is fully open.
    co_await WaitSeconds { .16, true };
    for (auto* thing : m_things) {
        motion::play(tw::scale(thing, 1, .28, QEasingCurve::OutBack), thing);
        co_await WaitSeconds { .07, true };
    }
}

// When the offer was sold, or its time is over: the things fly out, and the case shuts.
Steps PackagePanel::Shut()
{
    // Taking the run out of m_opening makes a second call skip the animation and just wait for the
    // lid.
    if (const auto opening = std::exchange(m_opening, {})) {
        opening->stop(); // the player has paid before the case was open
        // Else an opening swing still under way would go on writing m_opened against the closing
        // one.
        tw::kill(lid);
        for (auto* thing : m_things) {
            const auto flight = tw::sequence();
            flight->append(tw::y(thing, thing->y() - 260, .2, QEasingCurve::InQuad))
                .join(tw::scale(thing, 0, .2, QEasingCurve::InQuad));
            motion::play(flight, thing);
        }
        Swing(0, .36, QEasingCurve::InQuad);
    }
    // Swing returns at once, so the end is read from m_opened, which lands on 0. A case that never
    // opened passes straight through.
    co_await WaitUntil { [this] { return m_opened <= 0; } };
}

Steps PackagePanel::HideTween()
{
    // A panel closed while its offer still stands goes away with the case as it is.
    if (!IsOnOffer())
        co_await Shut();
    co_await OfferPanel::HideTween();
}
