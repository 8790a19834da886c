// Music and sounds by name, with switches and volumes of their own. No feature uses it: the game plays by AudioManager.
// Every call does nothing until somebody calls Initialize().
#pragma once
#include "sdk/core/run/Promise.h"
#include <QHash>

namespace Quelto {

class AudioService {
public:
    static AudioService& Instance();
    Promise<> Initialize();

    void PlayMusic(const QString& musicName); // empty: the piece that was played last
    void StopMusic();
    void PauseMusic(); // silences the music, even if another piece begins meanwhile
    void ResumeMusic();
    void OnMusicActiveChanged(bool value);
    void SetMusicVolume(double value);

    void PlaySound(const QString& soundName); // as the table "AudioSoundConfigScriptable" names it
    bool IsPlayingSound(const QString& name) const;
    void OnSoundActiveChanged(bool value);
    void SetSoundVolume(double value) { m_soundVolume = value; }

private:
    const QHash<QString, QString>& sounds(); // name -> clip

    bool m_isMusicActive = false, m_isSoundActive = false, m_isMusicPausing = false;
    double m_musicVolume = .28, m_soundVolume = .2;
    QString m_currentMusicName, m_playingMusicName;
    QHash<QString, QString> m_sounds;
    QHash<QString, double> m_ends; // name -> when it will be over
};

}
