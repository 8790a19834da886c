#include "app/start/PhoneDialogs.h"
#include "engine/data/Catalogue.h"
#include "engine/run/AppPause.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include "ui/phone/UIPanel_PhoneAdvert.h"
#include "ui/phone/UIPanel_PhoneDialog.h"
#include "ui/widgets/words/UiTip.h"
#include <QDesktopServices>
#include <QUrl>

static QQuickItem* make(const QString& panel) // the panel lies over everything of the game
{
    auto* item = catalogue().make(panel, stage().canvas);
    if (item) {
        item->setObjectName(panel);
        item->setZ(1000);
    }
    return item;
}

static void show(QPointer<QQuickItem>& item, const QString& panel, bool on)
{
    if (on && !item)
        item = make(panel);
    else if (!on && item)
        destroyItem(std::exchange(item, nullptr)); // the panel is freed later; a new one may be wanted before
}

// Plays an advert. Meanwhile the game rests, as a phone would let it.
static void play(const PhoneDialog& dialog, const std::function<void(const PhoneChoice&)>& chosen)
{
    const QPointer advert = qobject_cast<UIPanel_PhoneAdvert*>(make("UIPanel_PhoneAdvert"));
    if (!advert)
        return chosen({});
    stage().takeFingerFrom(stage().canvas);
    advert->SetPicture(dialog.picture);
    advert->SetHeading(dialog.heading);
    advert->SetText(dialog.text);
    advert->SetYes(dialog.yes);
    advert->SetSeconds(dialog.seconds);
    advert->onAnswer = [=](bool toItsEnd) {
        appPause().cover({});
        destroyItem(advert);
        chosen({ toItsEnd });
    };
    appPause().cover([=](double seconds) {
        if (advert)
            advert->Pass(seconds);
    });
}

void PhoneDialogs::Ask(const PhoneDialog& dialog, std::function<void(const PhoneChoice&)> chosen)
{
    if (dialog.seconds > 0)
        return play(dialog, chosen);
    auto* panel = qobject_cast<UIPanel_PhoneDialog*>(make("UIPanel_PhoneDialog"));
    if (!panel)
        return chosen({});
    panel->SetTitle(dialog.title);
    panel->SetPicture(dialog.picture);
    panel->SetHeading(dialog.heading);
    panel->SetText(dialog.text);
    panel->SetYes(dialog.yes);
    panel->SetNo(dialog.no);
    panel->SetAsksName(dialog.asksName);
    panel->onAnswer = [chosen](bool yes, const QString& name) { chosen({ yes, name }); };
    panel->Open(dialog.name);
}

void PhoneDialogs::Say(const QString& notice)
{
    QQuickItem foot(stage().canvas);
    foot.setPosition({ stage().center().x(), stage().canvas->height() * .9 });
    UiTip::Say(&foot, notice);
}

void PhoneDialogs::ShowWaiting(bool on) { show(m_waiting, "UIPanel_PhoneWaiting", on); }

void PhoneDialogs::ShowBanner(int place)
{
    show(m_banner, "UIPanel_PhoneBanner", place);
    auto* strip = place == 3 ? findItem(stage().canvas, "banner") : nullptr;
    if (m_banner)
        m_banner->setParentItem(strip ? strip : stage().canvas);
}

void PhoneDialogs::OpenLink(const QString& address)
{
    if (m_opensLinks && !QDesktopServices::openUrl(QUrl(address)))
        Say("The page can't be opened here");
}
