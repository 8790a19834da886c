// The pictures on the tiles, by the names of their faces, as content/settings/MatchItemsSpriteConfig.json has them.
#pragma once
#include <QHash>
#include <QStringList>

namespace Match {

class MatchItemsSpriteConfig {
public:
    MatchItemsSpriteConfig(); // as the file has them
    static const MatchItemsSpriteConfig& GetConfig();

    // An address; empty: none.
    QString GetMatchItemSprite(const QString& face) const { return mConfigData_.value(face); }
    const QStringList& Common() const { return m_common; } // that nobody mixes up: levels draw theirs from them

private:
    QHash<QString, QString> mConfigData_; // also the faces that a jigsaw brings
    QStringList m_common;
};

}
