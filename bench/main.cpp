#include "engine/Loop.h"
#include "engine/Node.h"
#include <QGuiApplication>
#include <benchmark/benchmark.h>

int main(int count, char** arguments)
{
    for (auto [name, value] : { std::pair { "QT_QPA_PLATFORM", "offscreen" }, { "QT_QUICK_BACKEND", "software" } })
        if (!qEnvironmentVariableIsSet(name))
            qputenv(name, value);
    QGuiApplication app(count, arguments);
    loop().driver.install();
    TypeRegistration::runAll();
    benchmark::Initialize(&count, arguments);
    benchmark::RunSpecifiedBenchmarks();
}
