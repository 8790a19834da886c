// Which pictures the picture server has, by name: the table "DownLoadTextureAssetSO".
#pragma once
#include "engine/data/Json.h"
#include <QHash>
#include <QStringList>

namespace Quelto {

struct DownLoadTextureGroup {
    QString GroupID;       // the group's folder on the server
    QStringList ItemNames; // files, with their endings
};

class DownLoadTextureAssetSO {
public:
    static DownLoadTextureAssetSO& Instance();
    DownLoadTextureAssetSO();
    void Read(const Json& table);

    // A picture's web address, by its file name without ".jpg" or ".png". Empty: there is none, or no server; show one
    // of the catalogue then.
    QString GetTextureUrl(const QString& itemName) const { return m_urls.value(itemName); }
    const DownLoadTextureGroup* TryGetDownLoadGroup(const QString& groupName) const; // null: there is none

    QString PictureServer; // ends in "/"; empty: there is none
    QList<DownLoadTextureGroup> TextureGroups;

private:
    QHash<QString, QString> m_urls;
};

}
