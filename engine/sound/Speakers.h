// The real sound: 8 voices for effects and 4 for music, so that loops fade into each other however quickly they change.
// What a voice is, the device says; makeSpeakers() takes the phone's or computer's own.
#pragma once
#include "engine/run/Tween.h"
#include "engine/sound/Sound.h"
#include <QHash>
#include <array>

class Voice {
public:
    virtual ~Voice() = default;
    virtual void start(const QString& url, bool endless) = 0;
    virtual void setVolume(double volume) = 0;
    virtual void stop() = 0;
    virtual void rest(bool isOn) = 0; // what is endless goes on afterwards where it stood; all else ends
};

class Speakers : public Sound {
public:
    explicit Speakers(const std::function<std::unique_ptr<Voice>()>& makeVoice);
    ~Speakers() override;
    Q_DISABLE_COPY_MOVE(Speakers)
    void play(const QString& address, double volume) override;
    int hold(const QString& address, double volume) override;
    void letGo(int held) override;
    void loop(const QString& address, double fadeSeconds, const QString& accompaniment) override;
    void stopLoop(double fadeSeconds) override;
    void setVolume(double effects, double music) override;
    void rest(bool isOn) override;
    double length(const QString& address) const override;

private:
    struct Effect {
        std::unique_ptr<Voice> voice;
        QString address;
        int held = 0;
        double volume = 0, end = 0; // unscaled game time: a voice never says that it has ended where there is no device
    };
    struct Music {
        std::unique_ptr<Voice> voice;
        QString address; // empty: silent
        double level = 0;
        tw::PlayPtr fade;
    };
    Effect* start(const QString& address, double volume, bool endless); // null: not to be heard
    Music* track(const QString& address, const Music* taken);           // that plays it already, or begins now
    void fade(Music& music, double level, double seconds);

    std::array<Effect, 8> m_effects;
    std::array<Music, 4> m_music;
    int m_lastHeld = 0;
    double m_effectVolume = 1, m_musicVolume = 1;
    bool m_rests = false;
    mutable QHash<QString, double> m_lengths;
};
