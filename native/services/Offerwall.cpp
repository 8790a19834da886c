// The phone's wall of offers: other companies pay the player for small jobs. The game hears of each credit once and says
// nothing back. So a credit is written down until the frame in which the game hears of it: what both save in that frame
// lands together, and the gems neither get lost nor come twice, whenever the program ends.
#include "engine/run/Loop.h"
#include "native/NativeFamily.h"
#include "native/Outcome.h"
#include "native/Records.h"
#include <QUuid>

namespace {
struct Offerwall {
    LocalNative& phone;
    Records credits { phone.store, "offerwall" }; // gems that the game hasn't heard of yet, by the credit's id
    QSet<QString> heldBack {};                    // ids that the game hears of only after the next start
    bool isOpen = false;

    void Show()
    {
        if (std::exchange(isOpen, true))
            return;
        const PhoneDialog dialog { "Odd jobs", "1f956", "How many raisins belong in a bun?",
            "Barnaby's bakery asks everybody, and pays 25 gems for an answer.", "Plenty", "Another time" };
        Decide(phone, "offerwall", dialog, [this](Outcome outcome, const PhoneChoice&) {
            isOpen = false;
            if (outcome == Outcome::Succeed || outcome == Outcome::Later)
                Credit(outcome == Outcome::Later);
            else if (outcome != Outcome::Cancel && phone.screen)
                phone.screen->Say("There are no offers just now");
        });
    }

    void Credit(bool later)
    {
        constexpr int gems = 25;
        const QString id = QUuid::createUuid().toString(QUuid::Id128);
        credits.Set(id, gems);
        if (later)
            heldBack << id;
        else
            Tell();
    }

    void Tell()
    {
        loop().startSteps(&phone.host, [this]() -> Steps {
            co_await WaitUntil { [this] { return bool(phone.callback); } }; // true in the next frame at the earliest
            const auto listener = phone.callback;
            for (const QString& id : credits.Keys())
                guard("a credit of the wall of offers", [&] {
                    if (heldBack.contains(id))
                        return;
                    const QString gems = QString::number(credits.Get(id).toInt());
                    if (credits.Remove(id))
                        listener("onOfferwallAdCredited", gems + '|' + id);
                });
        });
    }
};
}

static const NativeFamily<Offerwall> offerwallFamily {
    {
        { "displayOfferwall", &Offerwall::Show },
        { "checkOfferwallCredits", &Offerwall::Tell },
    },
    {
        { "offerwall", "ask",
            "How a visit to the wall of offers ends: ask, succeed, fail, cancel, none (there are no offers) or later "
            "(it pays after the next start)." },
    },
};
