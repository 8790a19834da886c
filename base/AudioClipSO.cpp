#include "base/AudioClipSO.h"
#include "sdk/core/content/Asset.h"

using Quelto::Asset;

static Json readAsset()
{
    const auto asset = Asset::Find("SO_AudioClip", Asset::TextAsset);
    const Json clips = asset ? Json::parse(asset->Bytes(), nullptr, true) : Json();
    if (clips.isNull())
        qCritical("AudioClipSO not found!!!");
    return clips;
}

static AudioClipData clipOf(const Json& entry, const char* slot)
{
    const QString name = entry["audioClip"].toQString();
    if (name.isEmpty() || !Asset::Find(name, Asset::AudioClip)) {
        qWarning("SO_AudioClip has no sound for %s", slot);
        return {};
    }
    return { name, float(entry["volumn"].toDouble(1)) };
}

AudioClipSO::AudioClipSO() : m_asset(readAsset()) {}

AudioClipData AudioClipSO::One(const char* slot) const
{
    return m_asset.isNull() ? AudioClipData() : clipOf(m_asset[slot], slot);
}

QList<AudioClipData> AudioClipSO::All(const char* slot) const
{
    QList<AudioClipData> clips;
    for (const Json& entry : m_asset[slot].array())
        clips << clipOf(entry, slot);
    return clips;
}
