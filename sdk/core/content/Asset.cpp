/*
 * Looks a name up in the catalogue and gives the address together with a type that is judged by
 * the address's ending alone.
 */
#include "sdk/core/content/Asset.h"
#include "engine/data/Catalogue.h"

namespace Quelto {

static Asset::Type typeOf(const QString& address)
{
    static constexpr std::pair<const char*, Asset::Type> endings[]
        = { { ".qml", Asset::Prefab }, { ".png", Asset::Sprite }, { ".webp", Asset::Sprite },
              { ".wav", Asset::AudioClip }, { ".json", Asset::TextAsset } };
    for (const auto& [ending, type] : endings)
        if (address.endsWith(QLatin1String(ending)))
            return type;
    // An asset with another ending is found only by callers who ask for Any.
    return Asset::Any;
}

std::optional<Asset> Asset::Find(const QString& name, Type type)
{
    const QString address = name.isEmpty() ? QString() : catalogue().find(name);
    // The type comes from the address that the catalogue found, even where the asset keeps its
    // "Atlas[name]".
    const Asset found { typeOf(address), name.endsWith(']') ? name : address };
    if (address.isEmpty() || (type != Any && type != found.type))
        return {};
    return found;
}

QByteArray Asset::Bytes() const { return catalogue().read(address); }

}
