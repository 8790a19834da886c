// A table as a test wants it, in place of the game's. It serves from the next start on.
#pragma once
#include "sdk/core/content/AssetLoaderService.h"
#include "sdk/core/saving/SaveUtils.h"

inline void useTable(const char* name, const char* rows)
{
    Quelto::AssetLoaderService::Instance()
        .LoadAssetAsync("net_config", Quelto::Asset::TextAsset)
        .Then([=](const Quelto::Asset& asset) {
            constexpr auto version = 999'999;
            Json document = Json::parse(asset.Bytes());
            document.set("version", version);
            document.set(QString(name).toLower().toStdString(), Json::parse(rows));
            Quelto::SaveUtils::SetLong("net_config_lastversion", version);
            Quelto::SaveUtils::SetString(
                QString("net_config_%1").arg(version), QString::fromStdString(document.write()));
        });
}
