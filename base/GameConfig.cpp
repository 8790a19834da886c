#include "base/GameConfig.h"
#include "sdk/core/ConfigService.h"
#include "sdk/core/CustomJSON.h"
#include "sdk/core/LogUtils.h"

std::shared_ptr<const Json> GameConfig::GetConfig(const QString& name)
{
    const auto table = Quelto::ConfigService::TryGetValue(name);
    if (!table || table->isNull()) {
        Quelto::LogUtils::LogErrorToSDK("[GameConfig.GetConfig] Data not exist!" + name);
        return nullptr;
    }
    if (table->isText()) // a table may also come as a text that holds one
        return std::make_shared<const Json>(Quelto::CustomJSON::Deserialize(table->toQString(), true));
    return table;
}
