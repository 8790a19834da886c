/*
 * Puts the pictures of all faces into one hash, and lists the faces under "common" apart, for
 * piles to draw from. Faces of a single jigsaw get a picture but stay off that list.
 */
#include "minigame/package/levels/MatchItemsSpriteConfig.h"
#include "engine/data/Catalogue.h"
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"

namespace Match {

const MatchItemsSpriteConfig& MatchItemsSpriteConfig::GetConfig() { return single<MatchItemsSpriteConfig>(); }

MatchItemsSpriteConfig::MatchItemsSpriteConfig()
{
    const Json file = Json::parse(catalogue().read("settings/MatchItemsSpriteConfig.json"));
    for (const auto& [face, picture] : file["common"].object()) {
        mConfigData_[QString::fromStdString(face)] = picture.toQString();
        m_common += QString::fromStdString(face);
    }
    // A face named more than once keeps the picture read last.
    for (const auto& [jigsaw, faces] : file["jigsaws"].object())
        for (const auto& [face, picture] : faces.object())
            mConfigData_[QString::fromStdString(face)] = picture.toQString();
}

}
