/*
 * Lays out the offers on sale in rows and keeps them current. OnShowUI fills the shelves, then
 * listens to the timer, which calls Refresh until OnHideUI ends that. Refresh builds new buttons
 * only when the list of offers has changed; otherwise the old buttons show their offers again.
 */
#include "game/menu/panels/UIPanel_HomeStall.h"
#include "base/Localization.h"
#include "engine/data/Catalogue.h"
#include "engine/scene/Scene.h"
#include "sdk/core/time/TimerSystem.h"

REGISTER(UIPanel_HomeStall)

Steps UIPanel_HomeStall::OnShowUI()
{
    title->SetText(Localization::Translate("Obj/Home/Stall"));
    Refresh();
    Quelto::TimerSystem::Instance().OnUpdatePerSecond.listen(this, &UIPanel_HomeStall::Refresh);
    co_await UIPanelBase::OnShowUI();
}

Steps UIPanel_HomeStall::OnHideUI()
{
    Quelto::TimerSystem::Instance().OnUpdatePerSecond.forget(this);
    co_await UIPanelBase::OnHideUI();
}

void UIPanel_HomeStall::Refresh()
{
    const auto offers = HomeFeature::OnSale();
    if (offers.isEmpty())
        return Close();
    // This has to come before the loop, which finds the button of an offer by its index.
    if (offers != m_offers)
        Arrange(offers);
    for (int i = 0; i < offers.size(); ++i)
        m_buttons[i]->Show(*offers[i]);
}

void UIPanel_HomeStall::Arrange(const QList<const HomeFeature*>& offers)
{
    constexpr double shelf = 340;
    if (!m_offers.isEmpty())
        SwallowTaps(.5); // another offer may lie under the finger now
    m_offers = offers;
    for (auto* button : std::exchange(m_buttons, {}))
        destroyItem(button);
    const int count = int(offers.size());
    // A row holds three offers at most. Five offers make two rows: firstOn gives 0, 3 and 5, so
    // the rows hold three and two.
    m_rows = (count + 2) / 3;
    emit arranged();
    // The first offer on a row. Rows differ by one offer at most.
    const auto firstOn = [&](int row) { return (row * count + m_rows - 1) / m_rows; };
    for (int i = 0; i < count; ++i) {
        const int row = i * m_rows / count, first = firstOn(row);
        auto* button = qobject_cast<HomeButton*>(catalogue().make("OfferButton", shelves));
        const double cell = shelves->width() / (firstOn(row + 1) - first);
        // Centres the button in its cell: on shelves 900 wide with three offers, the second one
        // has its middle at 450.
        button->setPosition({ cell * (i - first + .5) - button->width() / 2, row * shelf });
        button->onClick = [offer = offers[i]] {
            if (offer->IsShown()) // the offer may have ended since the last second
                offer->open();
        };
        m_buttons << button;
    }
}
