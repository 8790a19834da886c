// The pictures on the tiles, by the names of their faces, as content/settings/MatchItemsSpriteConfig.json has them.
#pragma once
#include <QHash>
#include <QStringList>

namespace Match {

class MatchItemsSpriteConfig {
public:
    MatchItemsSpriteConfig();
    static const MatchItemsSpriteConfig& GetConfig();

    // The picture's address; empty: an unknown face.
    QString GetMatchItemSprite(const QString& face) const { return mConfigData_.value(face); }
    // Faces that are easy to tell apart: levels draw theirs from them.
    const QStringList& Common() const { return m_common; }

private:
    QHash<QString, QString> mConfigData_; // by face, including those that only one jigsaw has
    QStringList m_common;
};

}
