#include "base/GameConfig.h"
#include "sdk/core/config/ConfigService.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/data/CustomJSON.h"
#include "sdk/core/reports/LogUtils.h"

std::shared_ptr<const Json> GameConfig::GetConfig(const QString& name)
{
    auto table = Quelto::ConfigService::TryGetValue(name);
    if (table && table->isText()) // a table may also come as a text that holds one
        table = std::make_shared<const Json>(Quelto::CustomJSON::Deserialize(table->toQString(), true));
    if (table && !table->isNull())
        return table;
    Quelto::LogUtils::LogErrorToSDK("[GameConfig.GetConfig] Data not exist!" + name);
    return nullptr;
}

std::shared_ptr<const Json> GameConfig::GetRemote(const QString& key)
{
    const QString text = Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_String(key);
    if (text.isEmpty())
        return nullptr;
    Json::Fault fault;
    auto value = std::make_shared<const Json>(Json::parse(text.toUtf8(), &fault));
    if (value->isArray() || value->isObject())
        return value;
    Quelto::LogUtils::LogErrorToSDK(
        QString("[GameConfig.GetRemote] %1 can't be read. %2").arg(key, QString::fromStdString(fault.what)));
    return nullptr;
}

void GameConfig::ReportRepeatedKey(const QString& table, const QString& key)
{
    Quelto::LogUtils::LogErrorToSDK(QString("[%1] there are two of %2").arg(table, key));
}
