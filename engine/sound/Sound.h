// Sounds by catalogue address. An interface, so that tests hear only names.
#pragma once
#include <QString>
#include <QStringList>
#include <memory>

class Sound {
public:
    virtual ~Sound() = default;
    virtual void play(const QString& address, double volume = 1) = 0;
    virtual int hold(const QString& address, double volume = 1) = 0; // an effect that goes on until let go; 0: no room
    virtual void letGo(int held) = 0;
    // Starts music, and fades out what played before. A second track may accompany it.
    virtual void loop(const QString& address, double fadeSeconds = 1, const QString& accompaniment = {}) = 0;
    virtual void stopLoop(double fadeSeconds = 1) = 0;
    virtual void setVolume(double effects, double music) = 0; // 0 to 1
    virtual void rest(bool isOn) = 0; // nothing sounds while it is on; music goes on afterwards where it stood
    virtual double length(const QString& address) const = 0; // seconds; nothing else tells when a sound ends
};

class SilentSound : public Sound { // lists what was played
public:
    QStringList played;
    QStringList held; // by the number that hold() gave, from 1; empty: let go
    QString looping;
    void play(const QString& address, double) override { played << address; }
    int hold(const QString& address, double) override
    {
        held << address;
        return held.size();
    }
    void letGo(int one) override
    {
        if (one)
            held[one - 1].clear();
    }
    void loop(const QString& address, double, const QString&) override { looping = address; }
    void stopLoop(double) override { looping.clear(); }
    void setVolume(double, double) override {}
    void rest(bool) override {}
    double length(const QString&) const override { return 0; }
};

Sound& sound(); // silent until one is set
void setSound(std::unique_ptr<Sound> sound);
std::unique_ptr<Sound> makeSpeakers(); // real ones; stays quiet without a device
