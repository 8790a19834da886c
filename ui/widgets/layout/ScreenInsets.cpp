/*
 * Offers one shared object to QML and C++, which emits changed() when the stage is fitted or a
 * banner height is set.
 */
#include "ui/widgets/layout/ScreenInsets.h"
#include "engine/scene/Node.h"

static const TypeRegistration registered([] {
    qmlRegisterSingletonType<ScreenInsets>("Vantorel", 1, 0, "ScreenInsets", [](QQmlEngine*, QJSEngine*) -> QObject* {
        // Without this, the QML engine would take ownership and delete the shared object.
        QQmlEngine::setObjectOwnership(&ScreenInsets::Instance(), QQmlEngine::CppOwnership);
        return &ScreenInsets::Instance();
    });
});

ScreenInsets::ScreenInsets() { connect(&stage(), &Stage::fitted, this, &ScreenInsets::changed); }

ScreenInsets& ScreenInsets::Instance() { return single<ScreenInsets>(); }

void ScreenInsets::SetBanner(double windowPixels)
{
    m_banner = windowPixels;
    emit changed();
}
