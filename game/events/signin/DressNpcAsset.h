// The outfits that the townsfolk can wear, from content/settings/DressNpcAssetData.json. Outfit 0 is how everybody
// knows them.
#pragma once
#include "engine/wiring/Single.h"
#include <QDateTime>
#include <QList>
#include <QStringList>

struct NPCDressData {
    QString name; // the figure's name, without '_'
    int id = 0;
    bool IsSpicalSkin = false; // the outfit can be won around its day only
    QDateTime OpenTime {};

    QString Key() const { return QString("%1_%2").arg(name).arg(id); }                   // "Rozez_1"
    QString Str_IconName() const { return "DressNpc_" + Key(); }                         // the outfit as a reward
    QString str_DressNPCPageName_halfSprite() const { return "Figures[" + Key() + "]"; } // the wearer's upper half
    QString NameKey() const { return "Obj/Name/" + Str_IconName(); }                     // "Rosalie's Bouquet"
};

struct DressNpcAsset {
    static DressNpcAsset& Instance();
    DressNpcAsset();
    const NPCDressData* Find(const QString& key) const; // "Rozez_1"; null: there is none
    QList<NPCDressData> OutfitsOf(const QString& name) const;

    QStringList NpcNameList; // in the order of the wardrobe
    QList<NPCDressData> defineData;
};
