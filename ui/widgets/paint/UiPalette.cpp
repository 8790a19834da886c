/*
 * Provides the one palette that C++ and QML share, and lets ramps be read as text.
 */
#include "ui/widgets/paint/UiPalette.h"
#include "engine/drawing/Fonts.h"
#include "engine/scene/Node.h"
#include "engine/wiring/Single.h"

UiPalette& palette() { return single<UiPalette>(); }

static const TypeRegistration registered([] {
    // lookOf reads values by toString: without this, widgets that differ only in their ramp would
    // get the same look.
    QMetaType::registerConverter<UiRamp, QString>(&UiRamp::key);
    qmlRegisterSingletonType<UiPalette>("Vantorel", 1, 0, "UiPalette", [](QQmlEngine*, QJSEngine*) -> QObject* {
        QQmlEngine::setObjectOwnership(&palette(), QQmlEngine::CppOwnership);
        return &palette();
    });
});

QColor UiRamp::pale(double white) const
{
    // At .59 a part of 100 becomes 100 + 155 * .59 = 191.45, rounded to 191.
    const auto towardsWhite = [white](int part) { return qRound(part + (255 - part) * white); };
    return { towardsWhite(light.red()), towardsWhite(light.green()), towardsWhite(light.blue()) };
}

UiPalette::UiPalette() { connect(&fonts(), &Fonts::changed, this, &UiPalette::familyChanged); }
QString UiPalette::family() const { return fonts().family(); }
