#include "game/events/cyclegift/CycleGiftPanel.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/events/cyclegift/CycleGiftChain.h"
#include "game/events/cyclegift/UI_CycleGift_Card.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(CycleGiftPanel)

using Localization::Translate;

static constexpr double shrink = .3, roll = .5; // seconds

bool CycleGiftPanel::IsOnOffer() const { return m_chain && m_chain->HasCycleGift() && m_chain->GetEndTime() == m_end; }

void CycleGiftPanel::OnInitUI()
{
    OfferPanel::OnInitUI();
    m_chain = CycleGiftChain::Find(m_gifts);
    for (const auto& place : m_places) {
        auto* card
            = qobject_cast<UI_CycleGift_Card*>(AssetSystem::Instance().Instantiate("UI_CycleGift_Card", cardItems));
        card->setPosition(place.toPointF());
        card->setSize(m_cardSize);
        card->isLift = m_isLift;
        m_cards << card;
    }
}

Steps CycleGiftPanel::OnShowUI()
{
    m_end = m_chain->GetEndTime();
    clock->RefreshEndTime(m_end);
    const auto& config = m_chain->ActivityConfig();
    tmp_title->SetText(Translate(m_chain->Title()));
    tmp_desc->SetText(Translate(config.desc.isEmpty() ? "CycleGift/OneAtATime" : config.desc));
    RefreshCard();
    co_await OfferPanel::OnShowUI();
}

// Shows the gift that comes `place` places after the next one. After the chain's last gift comes the first again.
void CycleGiftPanel::Show(int place)
{
    const int count = int(m_chain->Packs().size());
    m_cards[place]->setVisible(count > 0);
    if (count > 0)
        m_cards[place]->Refresh(*m_chain, (m_chain->CurrentIndex() + place) % count);
}

void CycleGiftPanel::RefreshCard()
{
    m_moves = m_chain->Moves();
    for (int i = 0; i < m_cards.size(); ++i)
        Show(i);
}

// The belt follows the chain, whatever has moved it on, even a purchase that was delivered late.
void CycleGiftPanel::onTick(double seconds)
{
    OfferPanel::onTick(seconds);
    const bool isMoving = m_moving && m_moving->state == Run::Running;
    if (m_chain && !isMoving && m_moves != m_chain->Moves() && IsOnOffer())
        m_moving = loop().startSteps(this, [this] { return ShowNextCardTween(); });
}

Steps CycleGiftPanel::ShowNextCardTween()
{
    auto* taken = m_cards.first();
    taken->ShowTaken();
    const auto isSeen = [this] {
        const auto& panels = UISystem::Instance();
        return !panels.HasInShowingUI() && panels.IsFirstUI(UIPanelData->UIPrefabName);
    };
    co_await WaitUntil { isSeen };
    constexpr double pause = .3;
    cardItems->SwallowTaps(pause + shrink + roll);
    co_await WaitSeconds { pause, true };

    const auto back = tw::sequence(); // the taken crate goes back into the hatch
    back->append(tw::scale(taken, 0, shrink, QEasingCurve::InQuad)).join(tw::y(taken, taken->y() - 200, shrink));
    motion::play(back, taken);
    co_await WaitSeconds { shrink, true };
    if (!IsOnOffer())
        co_return;
    m_moves = m_chain->Moves();
    m_cards.append(m_cards.takeFirst());
    for (int i = 0; i + 1 < m_cards.size(); ++i) {
        Show(i);
        motion::play(tw::move(m_cards[i], m_places[i].toPointF(), roll, QEasingCurve::InOutQuad), m_cards[i]);
    }
    const auto turn = [this, from = m_belt](double share) {
        m_belt = from + share;
        emit beltMoved();
    };
    motion::play(tw::value(roll, turn, QEasingCurve::InOutQuad), cardItems);
    co_await WaitSeconds { roll, true };
    Show(int(m_cards.size()) - 1);
    taken->setPosition(m_places.last().toPointF());
    // A wide window shows the place where this crate waits.
    motion::play(tw::scale(taken, 1, shrink, QEasingCurve::OutBack), taken);
}
