#include "native/NativeFamily.h"

namespace {
// Messages that the game's makers send into the game. The game draws them itself.
struct InAppMessages {
    LocalNative& phone;
    void Show(const QString& message) { phone.SendCallback("onInAppMessageDisplayed", message); }
    void Clicked(const QString& id) { phone.Report("inAppMessageClicked", id); }
};
}

static const NativeFamily<InAppMessages> inAppMessagesFamily {
    { { "showInAppMessage", &InAppMessages::Show }, { "inAppMessageClicked", &InAppMessages::Clicked } },
};
