#include "engine/Loop.h"
#include "engine/Node.h"
#include <QGuiApplication>
#include <gtest/gtest.h>

int main(int count, char** arguments)
{
    for (auto [name, value] : { std::pair { "QT_QPA_PLATFORM", "offscreen" }, { "QT_QUICK_BACKEND", "software" } })
        if (!qEnvironmentVariableIsSet(name))
            qputenv(name, value);
    QGuiApplication app(count, arguments);
    app.setQuitOnLastWindowClosed(false);
    loop().driver.install();
    TypeRegistration::runAll();
    testing::InitGoogleTest(&count, arguments);
    return RUN_ALL_TESTS();
}
