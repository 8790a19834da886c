// The game's music and sound effects.
//
//   AudioManager::PlayEffect(&AudioClipSO::Button);
#pragma once
#include "base/AudioClipSO.h"
#include "engine/wiring/Single.h"
#include <QObject>

class AudioManager : public QObject {
    Q_OBJECT
public:
    static AudioManager& Instance();

    // The player's switches, told by the profile. Before it is there, nobody knows whether effects may be heard.
    bool isMusicOn = true, isEffectOn = false;

    void PlayBGM() { PlayBGM(audioClipSO.homeBgm); }
    void PlayBGM(const AudioClipData& track, const AudioClipData& accompaniment = {}); // the one before fades out
    void PlayInMergeBGM(bool isInMerge); // on a board one of its own tracks
    void StopBGM();
    void ChangeActivePlayBGM(); // after isMusicOn has changed. Music that is off plays on in silence

    void PauseBGM(); // it is silent, also where another track begins meanwhile
    void UnPauseBGM();

    static void PlayEffect(const AudioClipData& clip);
    static void PlayEffect(AudioClipData AudioClipSO::*slot) { PlayEffect(Instance().audioClipSO.*slot); }
    static void PlayMergeSound(int level);

    const AudioClipSO audioClipSO;

private:
    void SetVolume(double volume);

    AudioClipData m_current; // the music being played, or an empty one
    double m_volume = 0;
    bool m_pauseState = false;
};
