// Something of the content that was found. The address is what Picture::source, sound().play() and the catalogue take.
#pragma once
#include <QByteArray>
#include <QString>
#include <optional>

namespace Quelto {

struct Asset {
    enum Type { Any, Prefab, Sprite, AudioClip, TextAsset }; // texts are tables, levels and everything else in JSON
    Type type = Any;
    QString address; // the full one, so that equal assets have equal ones. A sprite of an atlas keeps "Atlas[name]"

    QByteArray Bytes() const;
    static std::optional<Asset> Find(const QString& name, Type type = Any); // by address or simple name
};

}
