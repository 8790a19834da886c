// The real sound: 8 voices for effects and 4 for music, so that loops fade into each other however quickly they change.
// `makeVoice` says what a voice is; makeSpeakers() takes those of the phone or computer.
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
        // `end` is unscaled game time: without a device, a voice never says that it has ended.
        double volume = 0, end = 0;
    };
    struct Music {
        std::unique_ptr<Voice> voice;
        QString address; // empty: silent
        double level = 0;
        tw::PlayPtr fade;
    };
    Effect* start(const QString& address, double volume, bool endless); // null: no such sound, or no free voice
    Music* track(const QString& address, const Music* taken);           // plays `address` already, or begins now
    void fade(Music& music, double level, double seconds);

    std::array<Effect, 8> m_effects;
    std::array<Music, 4> m_music;
    int m_lastHeld = 0;
    double m_effectVolume = 1, m_musicVolume = 1;
    bool m_rests = false;
    mutable QHash<QString, double> m_lengths;
};
