/*
 * Turns a setting, the player's choice or a default into one Outcome. Decide asks settled first;
 * without a fixed answer it shows the dialog, and without a screen it goes on as if the setting
 * said "succeed". DecideSignIn wraps Decide to check the name.
 */
#include "native/Outcome.h"
#include "engine/run/Loop.h"
#include "native/LocalNative.h"
#include <QPointer>

static std::optional<Outcome> settled(const LocalNative& phone, const char* setting)
{
    static const std::map<std::string, Outcome> outcomes {
        { "succeed", Outcome::Succeed },
        { "fail", Outcome::Fail },
        { "cancel", Outcome::Cancel },
        { "none", Outcome::None },
        { "later", Outcome::Later },
    };
    const auto& text = phone.settings[setting].toText();
    if (const auto found = outcomes.find(text); found != outcomes.end())
        return found->second;
    if (text != "ask")
        qWarning("the setting %s can't be '%s': the player is asked", setting, text.c_str());
    return {};
}

void Decide(LocalNative& phone, const char* setting, const PhoneDialog& dialog, Decided decided)
{
    const auto outcome = settled(phone, setting);
    if (!outcome && phone.screen) {
        // The player's choice gives only Succeed or Cancel; Fail, None and Later come from a
        // setting alone.
        phone.screen->Ask(dialog, [host = QPointer(&phone.host), decided](const PhoneChoice& choice) {
            if (host) // the phone may have gone before its dialog
                decided(choice.yes ? Outcome::Succeed : Outcome::Cancel, choice);
        });
        return;
    }
    const auto how = outcome.value_or(Outcome::Succeed);
    // An advert of 30 seconds takes them for "succeed" and "later"; the other outcomes come after
    // 0 seconds, but still through the loop.
    const bool lasts = how == Outcome::Succeed || how == Outcome::Later;
    loop().after(lasts ? dialog.seconds : 0, &phone.host, [=] {
        decided(how, { how == Outcome::Succeed, dialog.name });
    });
}

void DecideSignIn(LocalNative& phone, PhoneDialog dialog, Decided decided)
{
    dialog.asksName = true;
    dialog.name = phone.settings["playerName"].toQString();
    Decide(phone, "signIn", dialog, [decided](Outcome outcome, PhoneChoice choice) {
        choice.name = choice.name.trimmed();
        // A name of spaces alone is empty after trimming, so it cancels.
        decided(outcome == Outcome::Succeed && choice.name.isEmpty() ? Outcome::Cancel : outcome, choice);
    });
}

bool IsAvailable(const LocalNative& phone, const char* setting) { return phone.settings[setting].toText() != "none"; }
