#include "engine/Speakers.h"
#include "engine/Catalogue.h"
#include "engine/Loop.h"
#include <QAudioDevice>
#include <QMediaDevices>
#include <QSoundEffect>
#include <QUrl>
#include <QtEndian>

namespace {

class DeviceVoice : public Voice {
public:
    void start(const QString& url, bool endless) override
    {
        if (QMediaDevices::defaultAudioOutput().isNull())
            return;
        m_effect.setLoopCount(endless ? QSoundEffect::Infinite : 1);
        m_effect.setSource(url);
        m_effect.play();
    }
    void setVolume(double volume) override { m_effect.setVolume(volume); }
    void stop() override { m_effect.stop(); }

private:
    QSoundEffect m_effect;
};

double secondsOf(const QByteArray& wav)
{
    const auto number = [&](qsizetype at) -> qint64 { return qFromLittleEndian<quint32>(wav.constData() + at); };
    double bytesASecond = 0;
    for (qsizetype at = 12; at + 8 <= wav.size(); at += 8 + number(at + 4) + number(at + 4) % 2) {
        const auto name = QByteArrayView(wav).sliced(at, 4);
        if (name == "fmt " && at + 20 <= wav.size())
            bytesASecond = number(at + 16);
        if (name == "data" && bytesASecond > 0)
            return number(at + 4) / bytesASecond;
    }
    return 0;
}

}

std::unique_ptr<Sound> makeSpeakers()
{
    return std::make_unique<Speakers>([] { return std::make_unique<DeviceVoice>(); });
}

Speakers::Speakers(const std::function<std::unique_ptr<Voice>()>& makeVoice)
{
    for (auto& effect : m_effects)
        effect.voice = makeVoice();
    for (auto& music : m_music)
        music.voice = makeVoice();
}

Speakers::~Speakers()
{
    for (auto& music : m_music)
        if (music.fade)
            music.fade->kill();
}

double Speakers::length(const QString& address) const
{
    if (!m_lengths.contains(address))
        m_lengths[address] = secondsOf(catalogue().read(address));
    return m_lengths[address];
}

Speakers::Effect* Speakers::start(const QString& address, double volume, bool endless)
{
    const auto sooner = [](const Effect& a, const Effect& b) { return a.end < b.end; };
    auto& effect = *std::min_element(m_effects.begin(), m_effects.end(), sooner);
    const double seconds = length(address);
    if (seconds <= 0 || effect.held)
        return nullptr;
    effect.address = address;
    effect.end = endless ? HUGE_VAL : ::loop().unscaledTime + seconds;
    effect.volume = volume;
    effect.voice->setVolume(volume * m_effectVolume);
    if (!m_rests)
        effect.voice->start(catalogue().url(address), endless);
    return &effect;
}

void Speakers::play(const QString& address, double volume)
{
    if (volume * m_effectVolume > 0)
        start(address, volume, false);
}

int Speakers::hold(const QString& address, double volume)
{
    auto* effect = start(address, volume, true);
    return effect ? effect->held = ++m_lastHeld : 0;
}

void Speakers::letGo(int held)
{
    for (auto& effect : m_effects)
        if (held && effect.held == held) {
            effect.voice->stop();
            effect.held = 0;
            effect.end = 0;
        }
}

Speakers::Music* Speakers::track(const QString& address, const Music* taken)
{
    const auto isIt = [&](const Music& music) { return music.address == address; };
    const auto quieter
        = [&](const Music& a, const Music& b) { return &a != taken && (&b == taken || a.level < b.level); };
    auto* next = std::find_if(m_music.begin(), m_music.end(), isIt); // it may still be fading out
    if (next == m_music.end()) {
        next = std::min_element(m_music.begin(), m_music.end(), quieter);
        next->address = address;
        next->level = 0;
        next->voice->setVolume(0);
        if (!m_rests)
            next->voice->start(catalogue().url(address), true);
    }
    return next;
}

void Speakers::loop(const QString& address, double fadeSeconds, const QString& accompaniment)
{
    if (length(address) <= 0)
        return;
    const auto* tune = track(address, nullptr);
    const auto* beside = accompaniment.isEmpty() || length(accompaniment) <= 0 ? nullptr : track(accompaniment, tune);
    for (auto& music : m_music)
        fade(music, &music == tune || &music == beside, fadeSeconds);
}

void Speakers::stopLoop(double fadeSeconds)
{
    for (auto& music : m_music)
        fade(music, 0, fadeSeconds);
}

void Speakers::fade(Music& music, double level, double seconds)
{
    if (music.fade)
        music.fade->kill();
    const auto set = [&, from = music.level, level](double share) {
        music.level = from + (level - from) * share;
        music.voice->setVolume(music.level * m_musicVolume);
        if (share == 1 && level == 0) {
            music.voice->stop();
            music.address.clear();
        }
    };
    if (seconds <= 0)
        return set(1);
    music.fade = tw::play(tw::value(seconds, set, QEasingCurve::Linear));
    music.fade->unscaled = true;
}

void Speakers::rest(bool isOn)
{
    m_rests = isOn;
    const auto follow = [isOn](Voice& voice, const QString& goesOn) {
        if (isOn)
            voice.stop();
        else if (!goesOn.isEmpty())
            voice.start(catalogue().url(goesOn), true);
    };
    for (const auto& effect : m_effects)
        follow(*effect.voice, effect.held ? effect.address : QString());
    for (const auto& music : m_music)
        follow(*music.voice, music.address);
}

void Speakers::setVolume(double effects, double music)
{
    m_effectVolume = effects;
    m_musicVolume = music;
    for (const auto& effect : m_effects)
        effect.voice->setVolume(effect.volume * effects);
    for (const auto& track : m_music)
        track.voice->setVolume(track.level * music);
}
