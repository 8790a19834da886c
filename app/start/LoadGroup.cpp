#include "app/start/LoadGroup.h"
#include "engine/wiring/Guard.h"
#include "sdk/core/reports/LogUtils.h"

void LoadGroup(std::initializer_list<Loader> loaders)
{
    for (const auto& loader : loaders)
        guard("the start", loader.name, [&] {
            try {
                loader.load();
            } catch (const std::exception& error) {
                Quelto::LogUtils::LogErrorToSDK(QString("[InitializeNextScript error] %1!").arg(loader.name), error);
                throw;
            }
        });
}
