#include "game/ads/AdOffer.h"
#include "base/LanguageManager.h"
#include "base/MyTimer.h"
#include "engine/run/Loop.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/rewards/FlyTargets.h"
#include "sdk/core/time/TimerSystem.h"
#include "ui/widgets/controls/UiButton.h"

// If an advert never tells its end, the button that waits for it works again once it is tapped late enough.
static void giveUpLate(UiButton* button)
{
    button->onPress = [button, asked = loop().unscaledTime](QPointF) {
        if (loop().unscaledTime - asked >= AdManager::surelyLost)
            button->SetWaiting(false);
    };
}

// The offer's listeners end with this object: when the button goes, or makes another offer, even while a signal is
// being told.
static QObject* beginOffer(UiButton* button)
{
    static const QString name = "OfferAd";
    delete button->findChild<QObject*>(name, Qt::FindDirectChildrenOnly);
    auto* offer = new QObject(button);
    offer->setObjectName(name);
    return offer;
}

QString AdPicture() { return PlayerData::Instance().IsBuyADGift() ? "1f381" : "1f3ac"; }

static void label(UiButton* button, const QString& text, int wait)
{
    const bool isGift = PlayerData::Instance().IsBuyADGift(); // no advert is needed
    button->SetRamp(isGift ? palette().green : palette().blue);
    button->SetIcon(isGift ? "" : AdPicture());
    button->SetText(wait > 0 ? MyTimer::ReturnTextUntilSecond_MaxShowTwo(double(wait))
            : isGift         ? Localization::Translate("Obj/Eliminate/Engery/Text3")
                             : LanguageManager::Anew(text));
}

void OfferAd(UiButton* button, ADTag purpose, std::function<void(QPointF)> paid, const AdTerms& terms)
{
    const QPointer offer = beginOffer(button);
    const auto refresh = [=] {
        const auto& adverts = AdManager::Instance();
        const bool isLeft = adverts.CanShowAD_Normal(purpose);
        button->SetDisabled(!isLeft || (terms.can && !terms.can()));
        if (terms.text.isEmpty())
            button->SetIcon(AdPicture());
        else
            label(button, terms.text, isLeft ? 0 : adverts.LeftWatchADTime());
    };
    button->whyNot = Localization::Translate("Obj/Chain/WatchVideo_Text5");
    button->onClick = [=, button = QPointer(button)] {
        if (terms.can && !terms.can()) // may have changed within the last second
            return refresh();
        const auto isOpen = std::make_shared<bool>(true); // the answer may come at once
        const auto answered = [=] {
            *isOpen = false;
            if (button)
                button->SetWaiting(false);
            if (offer)
                refresh();
        };
        const QPointF from = FlyTargets::MiddleOf(button);
        AdManager::Instance().PlayAd(
            from, purpose,
            [=] {
                answered();
                paid(from);
            },
            terms.saveAdKey, answered, terms.can);
        button->SetWaiting(*isOpen);
        giveUpLate(button);
    };
    Quelto::TimerSystem::Instance().OnUpdatePerSecond.listen(offer, refresh);
    refresh();
}
