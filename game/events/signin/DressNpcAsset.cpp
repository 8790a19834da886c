/*
 * Reads the names and outfits from a JSON file in the constructor, and answers lookups by key or
 * by name. The nested lists of figures and their outfits become one flat list, in the order of the
 * file.
 */
#include "game/events/signin/DressNpcAsset.h"
#include "engine/data/Catalogue.h"
#include "engine/data/Json.h"
#include "sdk/core/data/DateTimeExtensions.h"

DressNpcAsset::DressNpcAsset()
{
    const Json file = Json::parse(catalogue().read("settings/DressNpcAssetData.json"));
    for (const Json& name : file["NpcNameList"].array())
        NpcNameList << name.toQString();
    for (const Json& npc : file["defineData"].array())
        for (const Json& outfit : npc["DressData"].array())
            defineData << NPCDressData { npc["NpcName"].toQString(), int(outfit["id"].toInt()),
                outfit["IsSpicalSkin"].toBool(),
                Quelto::DateTimeExtensions::ParseDate(outfit["OpenTime"].toQString(), Qt::LocalTime) };
}

DressNpcAsset& DressNpcAsset::Instance() { return single<DressNpcAsset>(); }

const NPCDressData* DressNpcAsset::Find(const QString& key) const
{
    // Compares against keys built on the way; the returned pointer lasts only while defineData
    // stays unchanged.
    const auto found = std::ranges::find(defineData, key, &NPCDressData::Key);
    return found == defineData.end() ? nullptr : &*found;
}

QList<NPCDressData> DressNpcAsset::OutfitsOf(const QString& name) const
{
    QList<NPCDressData> outfits;
    std::ranges::copy_if(defineData, std::back_inserter(outfits), [&](auto& one) { return one.name == name; });
    return outfits;
}
