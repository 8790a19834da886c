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

    // The player's switches. The profile sets them; until then no effects are heard, as they may be switched off.
    bool isMusicOn = true, isEffectOn = false;

    void PlayBGM() { PlayBGM(audioClipSO.homeBgm); }
    void PlayBGM(const AudioClipData& track, const AudioClipData& accompaniment = {}); // the last track fades out
    void PlayInMergeBGM(bool isInMerge); // true: one of the boards' tracks; false: that of the home page
    void StopBGM();
    void ChangeActivePlayBGM(); // for when isMusicOn has changed. Music that is off plays on in silence

    void PauseBGM(); // silences the music, even if another track begins meanwhile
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
