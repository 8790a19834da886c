/*
 * Plays one piece of music as loop 0 and short sounds by name, each kind behind its own switch.
 * The wanted piece and the playing one are remembered apart, so that music that was asked for
 * while the switch was off can start when it goes on. Sounds are looked up in a table that is
 * loaded at first need, played through AudioSystem, and noted with the time at which they end.
 */
#include "sdk/core/sound/AudioService.h"
#include "engine/data/Json.h"
#include "engine/run/Loop.h"
#include "engine/sound/Sound.h"
#include "engine/wiring/Single.h"
#include "sdk/core/content/Asset.h"
#include "sdk/core/sound/AudioSystem.h"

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
    // The name is kept even if music is off or the piece can't be found, since
    // OnMusicActiveChanged() starts from it later.
    if (!musicName.isEmpty())
        m_currentMusicName = musicName;
    const auto clip = m_isMusicActive ? Asset::Find(m_currentMusicName, Asset::AudioClip) : std::nullopt;
    // A piece that can't be found leaves the one that is playing untouched.
    if (!clip)
        return;
    StopMusic(); // so that the same piece begins anew
    // Must be set before SetMusicVolume(), which reaches the sound engine only while a playing
    // piece is named.
    m_playingMusicName = m_currentMusicName;
    SetMusicVolume(m_musicVolume);
    sound().loop(clip->address, 0);
}

void AudioService::StopMusic()
{
    // Without this check it could stop a loop that this service didn't start.
    if (!m_playingMusicName.isEmpty())
        sound().stopLoop(0);
    m_playingMusicName.clear();
}

void AudioService::PauseMusic()
{
    m_isMusicPausing = true;
    // The volume is set to itself so that the pause takes effect: SetMusicVolume() sends 0 and
    // keeps the real value for ResumeMusic().
    SetMusicVolume(m_musicVolume);
}

void AudioService::ResumeMusic()
{
    m_isMusicPausing = false;
    SetMusicVolume(m_musicVolume);
}

// Switching on leaves the wanted piece alone if it is playing already, and otherwise starts it
// from the beginning.
void AudioService::OnMusicActiveChanged(bool value)
{
    m_isMusicActive = value;
    if (!value)
        StopMusic();
    else if (m_playingMusicName != m_currentMusicName)
        PlayMusic({});
}

void AudioService::SetMusicVolume(double value)
{
    m_musicVolume = value;
    if (!m_playingMusicName.isEmpty()) // with no music playing here, this would change the game's own
        sound().setVolume(1, m_isMusicPausing ? 0 : value);
}

void AudioService::OnSoundActiveChanged(bool value)
{
    m_isSoundActive = value;
    if (!value)
        m_sounds.clear(); // read anew when sounds are on again: the table may be newer then
}

// The table's names pass through here and the asked names don't: an entry "Click Sound" is found
// as "ClickSound".
static QString normalised(const QString& name) { return name.trimmed().remove(' '); }

const QHash<QString, QString>& AudioService::sounds()
{
    // An empty m_sounds means not loaded yet, so a table that is missing is looked for again with
    // the next sound.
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
    // Unscaled time is used, so slowing or stopping the game's time doesn't shift the end. A clip
    // of 1.5 seconds started at 10 counts as playing until 11.5, and starting it again sets a new
    // end.
    m_ends[soundName] = loop().unscaledTime + sound().length(clip);
}

bool AudioService::IsPlayingSound(const QString& name) const { return m_ends.value(name) > loop().unscaledTime; }

}
