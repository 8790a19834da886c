#include "game/ads/AdOffer.h"
#include "base/Localization.h"
#include "engine/Loop.h"
#include "game/shell/rewards/FlyTargets.h"
#include "sdk/core/time/TimerSystem.h"
#include "ui/widgets/controls/UiButton.h"

// Who taps a button that waits, so long after the advert began, is back from one that never told its end.
static void giveUpLate(UiButton* button)
{
    button->onPress = [button, asked = loop().unscaledTime](QPointF) {
        if (loop().unscaledTime - asked >= AdManager::surelyLost)
            button->SetWaiting(false);
    };
}

void OfferAd(UiButton* button, ADTag purpose, std::function<void(QPointF)> paid, const AdTerms& terms)
{
    const auto refresh
        = [=] { button->SetDisabled(!AdManager::Instance().CanShowAD_Normal(purpose) || (terms.can && !terms.can())); };
    button->whyNot = Localization::Translate("Obj/Chain/WatchVideo_Text5");
    button->onClick = [=, button = QPointer(button)] {
        const auto isOpen = std::make_shared<bool>(true); // it may be answered at once
        const auto answer = [=](const auto& tell) {
            *isOpen = false;
            if (button) {
                button->SetWaiting(false);
                refresh();
            }
            tell();
        };
        const QPointF from = FlyTargets::MiddleOf(button);
        AdManager::Instance().PlayAd(
            from, purpose, [=] { answer([=] { paid(from); }); }, terms.saveAdKey,
            [=] { answer(terms.failed ? terms.failed : [] {}); });
        button->SetWaiting(*isOpen);
        giveUpLate(button);
    };
    auto& everySecond = Quelto::TimerSystem::Instance().OnUpdatePerSecond;
    everySecond.forget(button);
    everySecond.listen(button, refresh);
    refresh();
}
