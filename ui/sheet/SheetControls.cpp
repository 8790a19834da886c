/*
 * Connects the controls of a page to the shared SheetState and to callbacks that the owner fills
 * in. Name, sound and mail settings are read from the state at creation and written back on
 * change, so they outlast the page. The remaining widgets keep their small state in themselves,
 * except for the step counter.
 */
#include "ui/sheet/SheetControls.h"
#include "base/AudioManager.h"
#include "engine/run/Loop.h"
#include "ui/sheet/SheetState.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(SheetControls)

constexpr int allSteps = 8;

static void pay(UiButton* button, SheetState::Purse purse, int price)
{
    // The amount is taken before the text is made, so the tip tells what remains: 2450 coins less
    // 35 gives "2415 left". A failed Take changes nothing.
    const bool paid = sheetState().Take(purse, price);
    UiTip::Say(button, paid ? QString("%1 left").arg(sheetState().*purse) : "Your purse is empty");
}

void SheetControls::onCreated()
{
    auto& state = sheetState();
    name->SetText(state.name);
    // Shared by the field and the save button, so both ways store the name and greet alike. An
    // empty name is stored too.
    const auto keep = [this, &state](const QString& text) {
        state.name = text;
        UiTip::Say(name, text.isEmpty() ? "Nobody is called that" : "Hello, " + text + "!");
    };
    name->onDone = keep;
    save->onClick = [this, keep] { keep(name->text()); };

    // One assignment sets both the player of sounds and the remembered setting, which keeps them
    // equal.
    const auto hear = [&state](bool on) { state.hasEffects = AudioManager::Instance().isEffectOn = on; };
    hear(state.hasEffects); // in the game the player's profile switches them on
    sounds->SetOn(state.hasEffects);
    sounds->onChange = hear;
    mail->SetOn(state.wantsMail);
    mail->onChange = [this, &state](bool on) {
        state.wantsMail = on;
        if (onMail)
            onMail(on);
    };

    help->onClick = [this] {
        help->SetDisabled(true);
        help->SetText("Sent");
    };
    // The mark follows the help button itself: it is empty as soon as help has been sent and the
    // button is disabled.
    plea->Ask([this] { return help->disabled() ? "" : "!"; });

    go->onClick = [this] { TakeStep(); };
    play->onClick = [this] { onPlay(); };
    info->onClick = [this] { UiTip::Say(info, "Every widget of the game is on this sheet"); };
    leave->onClick = [this] { onLeave(); };
    back->onClick = [this] { onBack(); };
    coins->onClick = [this] { pay(coins, &SheetState::coins, 35); };
    gems->onClick = [this] { pay(gems, &SheetState::gems, 8); };
    hold->onPress = [this](QPointF) { hold->SetText("Held"); };
    // A press can end as a click, a cancel or a drop; each has to bring the old text back, or the
    // button would stay "Held".
    hold->onClick = hold->onCancel = [this] { hold->SetText("Hold"); };
    hold->onDrop = [this](QPointF) { hold->SetText("Hold"); };
    send->onClick = [this] { Send(); };
}

void SheetControls::onEnabled() { send->SetWaiting(false); } // nobody waits any more after having turned the page

void SheetControls::TakeStep()
{
    // Runs from 1 to 8 and round again: 5 gives 6, 7 gives 8, and 8 % 8 + 1 gives 1. It never gets
    // to 0.
    m_steps = m_steps % allSteps + 1;
    const bool done = m_steps == allSteps;
    // Without the cast the integer division would give 0 for every step before the last; 6 of 8 is
    // .75.
    steps->SetValue(double(m_steps) / allSteps);
    steps->SetText(done ? "Done!" : QString("%1 / %2").arg(m_steps).arg(allSteps));
    steps->SetRamp(done ? palette().teal : palette().green);
}

void SheetControls::Send() // as if an answer had to come from far away
{
    // The wait is ended by the delayed call below or by onEnabled.
    send->SetWaiting(true);
    loop().after(2, this, [this] {
        send->SetWaiting(false);
        UiTip::Say(send, "It has arrived");
    });
}
