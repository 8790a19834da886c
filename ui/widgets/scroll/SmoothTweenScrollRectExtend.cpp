#include "ui/widgets/scroll/SmoothTweenScrollRectExtend.h"
#include "engine/run/Tween.h"
#include "engine/scene/Scene.h"
#include "ui/widgets/scroll/SmoothTweenItem.h"

REGISTER(SmoothTweenItem)
REGISTER(SmoothTweenScrollRectExtend)

constexpr double smoothTime = .4, popTime = .15;

SmoothTweenScrollRectExtend::Cards SmoothTweenScrollRectExtend::Elements() const
{
    Cards cards;
    for (const auto& card : m_cards)
        if (card)
            cards << card;
    return cards;
}

void SmoothTweenScrollRectExtend::AddTweenItem(SmoothTweenItem* card, int index)
{
    auto cards = Elements();
    cards.insert(std::clamp<qsizetype>(index, 0, cards.size()), card);
    ResetElements(cards);
}

void SmoothTweenScrollRectExtend::ResetElements(const Cards& cards, bool useTween)
{
    const auto before = Elements();
    if (cards == before)
        return;
    m_cards = { cards.begin(), cards.end() };
    if (useTween)
        return Show(before, cards);

    Place();
    for (auto* card : before)
        if (!cards.contains(card)) {
            tw::kill(card);
            if (card->disableOnRemove)
                card->item()->setVisible(false);
            else
                destroyItem(card->item());
        }
}

void SmoothTweenScrollRectExtend::SetViewWidth(double width) // called when the window has another shape
{
    m_viewWidth = width;
    Place();
}

void SmoothTweenScrollRectExtend::Place()
{
    const auto cards = Elements();
    const auto places = Layout(cards);
    for (qsizetype i = 0; i < cards.size(); ++i) {
        auto* item = cards[i]->item();
        tw::kill(cards[i]);
        item->setX(places[i]);
        item->setZ(0);
        item->setScale(1);
        item->setEnabled(true);
        item->setVisible(true);
    }
}

// Where each card begins. A row that is shorter than the view stands in its middle, but for pinned cards: they stay at
// the left, and two that are low enough stand one above the other.
QList<double> SmoothTweenScrollRectExtend::Layout(const Cards& cards)
{
    QList<double> places;
    double x = m_left, firstLoose = -1, end = m_left;
    const SmoothTweenItem* above = nullptr; // the upper card of a pair
    for (const auto* card : cards) {
        auto* item = card->item();
        if (!card->pinLeft && firstLoose < 0)
            firstLoose = x;
        const bool isUnder = above && card->pinLeft && above->item()->height() + item->height() <= height();
        places << (isUnder ? places.last() : x);
        if (card->pinLeft)
            item->setY(height() - item->height());
        if (isUnder)
            above->item()->setY(0);
        above = card->pinLeft && !isUnder ? card : nullptr;
        end = std::max(end, places.last() + item->width());
        x = end + m_spacing;
    }
    setWidth(std::max(end + m_right, m_viewWidth));
    const double shift = m_viewWidth / 2 - (firstLoose + end) / 2;
    if (firstLoose >= 0 && end + m_right < m_viewWidth && shift > 0)
        for (double& place : places)
            place += place >= firstLoose ? shift : 0;
    return places;
}

static void leave(SmoothTweenItem* card)
{
    auto* item = card->item();
    tw::kill(card);
    item->setEnabled(false); // the card's order can't be served twice
    tw::play(tw::scale(item, 0, smoothTime), card)->completed = [card, item] {
        item->setVisible(false);
        item->setScale(1);
        if (!card->disableOnRemove)
            destroyItem(item);
    };
}

static void moveTo(SmoothTweenItem* card, double place, qsizetype forward, double wait)
{
    auto* item = card->item();
    item->setZ(forward > 0 ? 1 : forward < 0 ? -1 : 0); // a card that comes forward is seen above the others
    if (forward)
        tw::play(tw::scale(item, forward > 0 ? 1.1 : .9, popTime), card)->delay = wait;
    tw::play(tw::scale(item, 1, popTime), card)->delay = wait + .25;
    const auto move = tw::play(tw::x(item, place, smoothTime, QEasingCurve::InOutSine), card);
    move->delay = wait;
    move->completed = [card, item] {
        item->setZ(0);
        card->settled();
    };
}

static void popUp(SmoothTweenItem* card, double place, double wait)
{
    auto* item = card->item();
    item->setX(place);
    item->setZ(0);
    item->setScale(0);
    item->setVisible(true);
    const auto pop = tw::play(tw::scale(item, 1, smoothTime, QEasingCurve::OutBack), card);
    pop->delay = wait;
    pop->completed = [card] { card->settled(); };
}

void SmoothTweenScrollRectExtend::Show(const Cards& before, const Cards& now)
{
    const auto places = Layout(now);
    Cards keptBefore = before, kept = now;
    keptBefore.removeIf([&](auto* card) { return !now.contains(card); });
    kept.removeIf([&](auto* card) { return !before.contains(card); });
    const bool anyRemoved = keptBefore.size() < before.size();
    const double wait = anyRemoved && !kept.isEmpty() ? .15 : 0; // until the removed ones are nearly gone

    for (auto* card : now) { // a card may come back while it is still leaving
        tw::kill(card);
        card->item()->setEnabled(true);
    }
    for (auto* card : before)
        if (!now.contains(card))
            leave(card);
    for (qsizetype i = 0; i < now.size(); ++i) {
        if (const auto from = keptBefore.indexOf(now[i]); from >= 0) {
            moveTo(now[i], places[i], from - kept.indexOf(now[i]), wait);
            continue;
        }
        double start = kept.isEmpty() ? 0 : .15;
        if (i < before.size() && !now.contains(before[i])) // a new card comes where another one leaves
            start = std::clamp(smoothTime - wait - start, 0., smoothTime);
        popUp(now[i], places[i], wait + start);
    }
}
