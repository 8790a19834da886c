/*
 * Plays one looping piece of music and single sounds, whose names are looked up as assets or in a
 * table. The music's name is remembered apart from the clip that is looping, so music that was
 * switched off can start again. Switching off ends the loop; pausing only turns its volume to 0,
 * and the loop runs on.
 */
#include "sdk/core/AudioService.h"
#include "engine/Json.h"
#include "engine/Loop.h"
#include "engine/Single.h"
#include "engine/Sound.h"
#include "sdk/core/Asset.h"
#include "sdk/core/AudioSystem.h"

namespace Quelto {

AudioService& AudioService::Instance() { return single<AudioService>(); }

Promise<> AudioService::Initialize()
{
    m_isMusicActive = m_isSoundActive = true;
    m_soundVolume = .2;
    SetMusicVolume(.28);
    return Promise<>::Resolved();
}

void AudioService::PlayMusic(const QString& musicName)
{
    // An empty name means the last one again, which OnMusicActiveChanged relies on. A new name is
    // remembered even while music is off.
    if (!musicName.isEmpty())
        m_currentMusicName = musicName;
    if (!m_isMusicActive)
        return;
    if (const auto clip = Asset::Find(m_currentMusicName, Asset::AudioClip)) {
        m_musicClip = clip->address;
        SetMusicVolume(m_musicVolume); // it may have been changed or paused while music was off
        sound().loop(m_musicClip, 0);
    }
}

void AudioService::StopMusic()
{
    // An empty clip means that no loop was started.
    if (!m_musicClip.isEmpty())
        sound().stopLoop(0);
    m_musicClip.clear();
}

void AudioService::PauseMusic()
{
    m_isMusicPausing = true;
    SetMusicVolume(m_musicVolume);
}

void AudioService::ResumeMusic()
{
    m_isMusicPausing = false;
    SetMusicVolume(m_musicVolume);
}

void AudioService::OnMusicActiveChanged(bool value)
{
    m_isMusicActive = value;
    if (!value)
        StopMusic();
    else if (m_musicClip.isEmpty())
        PlayMusic({});
}

void AudioService::SetMusicVolume(double value)
{
    m_musicVolume = value;
    if (m_isMusicActive)
        sound().setVolume(1, m_isMusicPausing ? 0 : value);
}

static QString normalised(const QString& name) { return name.trimmed().remove(' '); }

const QHash<QString, QString>& AudioService::sounds()
{
    // The table is read at the first use. Its names lose their spaces, so " Big Win " is kept as
    // "BigWin".
    const auto table = m_sounds.isEmpty() ? Asset::Find("AudioSoundConfigScriptable", Asset::TextAsset) : std::nullopt;
    if (table) {
        const Json read = Json::parse(table->Bytes(), nullptr, true);
        for (const auto& [name, clip] : read.object())
            m_sounds[normalised(QString::fromStdString(name))] = clip.toQString();
    }
    return m_sounds;
}

void AudioService::PlaySound(const QString& soundName)
{
    const QString clip = m_isSoundActive ? sounds().value(soundName) : QString();
    if (clip.isEmpty())
        return;
    AudioSystem::PlayOnce(clip, m_soundVolume);
    // A sound of length 2.5 that starts at 10 counts as playing until 12.5. Starting it again
    // moves the end.
    m_ends[soundName] = loop().unscaledTime + sound().length(clip);
}

bool AudioService::IsPlayingSound(const QString& name) const { return m_ends.value(name) > loop().unscaledTime; }

}
