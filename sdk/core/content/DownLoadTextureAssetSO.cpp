/*
 * Reads the table of pictures once at construction and builds from it a map from picture names to
 * web addresses, so that a lookup needs no search through the groups.
 */
#include "sdk/core/content/DownLoadTextureAssetSO.h"
#include "engine/data/Catalogue.h"
#include "engine/wiring/Single.h"
#include "sdk/core/config/WebAddresses.h"

namespace Quelto {

DownLoadTextureAssetSO& DownLoadTextureAssetSO::Instance() { return single<DownLoadTextureAssetSO>(); }

DownLoadTextureAssetSO::DownLoadTextureAssetSO()
{
    Read(Json::parse(catalogue().read("settings/DownLoadTextureAssetSO.json"), nullptr, true));
}

void DownLoadTextureAssetSO::Read(const Json& table)
{
    const QString& named = WebAddresses::Instance().pictures;
    // An address set in WebAddresses goes before the table's own. With neither, the groups are
    // still filled but no picture gets a web address.
    PictureServer = named.isEmpty() ? table["PictureServer"].toQString() : named;
    TextureGroups.clear();
    m_urls.clear();
    for (const Json& row : table["TextureGroups"].array()) {
        DownLoadTextureGroup group { row["GroupID"].toQString(), {} };
        for (const Json& file : row["ItemNames"].array()) {
            group.ItemNames << file.toQString();
            if (!PictureServer.isEmpty())
                m_urls[file.toQString().remove(".jpg").remove(".png")]
                    = PictureServer + group.GroupID + '/' + file.toQString();
        }
        TextureGroups << group;
    }
}

const DownLoadTextureGroup* DownLoadTextureAssetSO::TryGetDownLoadGroup(const QString& groupName) const
{
    const auto found = std::find_if(
        TextureGroups.begin(), TextureGroups.end(), [&](const auto& group) { return group.GroupID == groupName; });
    // Points into TextureGroups, so it is valid only until the next Read() or another change to
    // that list.
    return found == TextureGroups.end() ? nullptr : &*found;
}

}
