#include "base/AudioManager.h"
#include "engine/run/Random.h"
#include "engine/run/Tween.h"
#include "engine/sound/Sound.h"
#include "sdk/core/sound/AudioSystem.h"

AudioManager& AudioManager::Instance() { return single<AudioManager>(); }

void AudioManager::PlayBGM(const AudioClipData& track, const AudioClipData& accompaniment)
{
    if (track.audioClip.isEmpty()) {
        qCritical("bgm is null!");
        return;
    }
    m_current = track;
    tw::kill(this);
    SetVolume(isMusicOn ? track.volumn : 0);
    sound().loop(track.audioClip, 1, accompaniment.audioClip);
}

void AudioManager::PlayInMergeBGM(bool isInMerge)
{
    const auto& tracks = audioClipSO.levelBgms;
    PlayBGM(isInMerge && !tracks.isEmpty() ? tracks[chance().below(tracks.size())] : audioClipSO.homeBgm);
}

void AudioManager::StopBGM()
{
    m_current = {};
    sound().stopLoop();
}

void AudioManager::ChangeActivePlayBGM()
{
    if (m_current.audioClip.isEmpty())
        return;
    tw::kill(this);
    if (!isMusicOn)
        return SetVolume(0);
    const auto rise
        = [this, from = m_volume, to = m_current.volumn](double share) { SetVolume(from + (to - from) * share); };
    tw::play(tw::value(1, rise, QEasingCurve::Linear), this)->unscaled = true;
}

void AudioManager::PauseBGM()
{
    m_pauseState = true;
    SetVolume(m_volume);
}

void AudioManager::UnPauseBGM()
{
    m_pauseState = false;
    SetVolume(m_volume);
}

void AudioManager::SetVolume(double volume)
{
    m_volume = volume;
    sound().setVolume(1, m_pauseState ? 0 : volume); // an effect has its own volume
}

void AudioManager::PlayEffect(const AudioClipData& clip)
{
    if (Instance().isEffectOn)
        Quelto::AudioSystem::PlayOnce(clip.audioClip, clip.volumn);
}

void AudioManager::PlayMergeSound(int level) { PlayEffect(Instance().audioClipSO.Composites.value(level - 1)); }
