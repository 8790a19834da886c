/*
 * Registers the tutorial step "page", which leads the player to one tab of the main menu. The base
 * class does the pointing at tab number `page`. IsThere() compares the page that the menu shows
 * with the wanted one, and both the lights and the tick depend on it. So the step ends however the
 * player got to the page.
 */
#include "game/menu/UI_TutorTouchMenuBtnObjet.h"
#include "game/menu/UI_MainMenu.h"
#include "ui/panels/UISystem.h"
#include <QMetaEnum>

static const TutorStepKind page("page", {}, [](auto& settings) -> UI_TutorAtomBaseData* {
    const auto pages = QMetaEnum::fromType<HVPageView::Page>();
    // keyToValue() gives -1 for a name that the enum doesn't have; such a step gets no object.
    const int page = pages.keyToValue(settings["page"].toQString().toLatin1());
    return page < 0 ? nullptr : new UI_TutorTouchMenuBtnObjet(settings, page);
});

UI_TutorTouchMenuBtnObjet::UI_TutorTouchMenuBtnObjet(const Json& settings, int page)
    : UI_TutorTouchUIObjet(settings, QString("UI_MainMenu/tabs/tab%1").arg(page)), m_page(page)
{
}

bool UI_TutorTouchMenuBtnObjet::IsThere() const
{
    const auto* menu = UISystem::Instance().TryGetUI<UI_MainMenu>(WindowName());
    return menu && menu->pageView->CurrentPage() == m_page;
}

QList<TutorLight> UI_TutorTouchMenuBtnObjet::Lights() const
{
    // Once the page is reached the list is empty, and it stays empty: "Play" is lit only beside
    // another light.
    auto lights = IsThere() ? QList<TutorLight>() : UI_TutorTouchUIObjet::Lights();
    const auto* play = TutorControl("UI_MainMenu/start").Find();
    if (play && !lights.isEmpty()) // a light on "Play", so that the guide's words don't hide that
        lights << TutorLight { TutorControl::PlaceOf(play), TutorLight::Look };
    return lights;
}

void UI_TutorTouchMenuBtnObjet::OnTick() { IsThere() ? GoNext() : UI_TutorTouchUIObjet::OnTick(); }
