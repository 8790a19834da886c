#include "game/seasons/pass/BattlePassAsset.h"
#include "engine/data/Catalogue.h"
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include <QMap>

namespace {
struct MonthLooks {
    QMap<int, BattlePassData> all;
    int usual = 5;

    MonthLooks()
    {
        const Json file = Json::parse(catalogue().read("settings/BPAssetData.json"));
        usual = int(file["DefaultIndex"].toInt(usual));
        for (const Json& month : file["defineData"].array()) {
            const auto text = [&](const char* name) { // what most months have in common is said once
                return (month.find(name) ? month : file["usual"])[name].toQString();
            };
            const int index = int(month["index"].toInt());
            all[index] = { index, text("ActiveName"), text("Title"), text("Str_BPPanel"), text("Str_BPBuyPanel"),
                text("Str_BPTutorPanel"), text("Str_MainBanner"), text("Str_DressUp"), MonthLook::Of(month["look"]) };
        }
    }
};
}

const BattlePassData* BattlePassAsset::Find(int month)
{
    const auto& looks = single<MonthLooks>();
    for (const int index : { month, looks.usual })
        if (const auto found = looks.all.constFind(index); found != looks.all.end())
            return &*found;
    return nullptr;
}
