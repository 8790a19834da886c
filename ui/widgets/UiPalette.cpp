/*
 * Gives C++ and QML the same palette object, which passes font changes on as familyChanged.
 */
#include "ui/widgets/UiPalette.h"
#include "engine/Fonts.h"
#include "engine/Node.h"
#include "engine/Single.h"

UiPalette& palette() { return single<UiPalette>(); }

static const TypeRegistration registered([] {
    qmlRegisterSingletonType<UiPalette>("Vantorel", 1, 0, "UiPalette", [](QQmlEngine*, QJSEngine*) -> QObject* {
        // Otherwise the QML engine would own the palette and delete it with itself, while C++
        // still uses it.
        QQmlEngine::setObjectOwnership(&palette(), QQmlEngine::CppOwnership);
        return &palette();
    });
});

UiPalette::UiPalette() { connect(&fonts(), &Fonts::changed, this, &UiPalette::familyChanged); }
QString UiPalette::family() const { return fonts().family(); }
