/*
 * Plays short effects and looped music through two sets of voices that are made in the
 * constructor. An effect takes the voice that ends soonest; music looks for a voice that already
 * plays its address, else takes the quietest, and tweens carry each track to its level. On a
 * device, one-shots go through QSoundEffect, while endless sounds are read from WAV into memory
 * and fed to a QAudioSink. A voice gets its own volume or level times that of its group, and
 * m_rests also silences what is started during a rest.
 */
#include "engine/Speakers.h"
#include "engine/Catalogue.h"
#include "engine/Loop.h"
#include <QAudioDevice>
#include <QAudioSink>
#include <QFile>
#include <QMediaDevices>
#include <QSoundEffect>
#include <QUrl>
#include <QtEndian>

namespace {

struct Wave {
    QAudioFormat format;
    QByteArray samples;
};

// Walks the chunks of a WAV file from byte 12, behind the RIFF header. Each has a name of 4 bytes,
// a size of 4 and a body padded to an even length: a size of 5 moves on by 8 + 5 + 1 = 14. Without
// a fmt chunk the format stays invalid, and length() gets 0.
Wave waveOf(const QByteArray& file)
{
    const auto number = [&](qsizetype at) -> qint64 { return qFromLittleEndian<quint32>(file.constData() + at); };
    Wave wave;
    for (qsizetype at = 12; at + 8 <= file.size(); at += 8 + number(at + 4) + number(at + 4) % 2) {
        const auto name = QByteArrayView(file).sliced(at, 4);
        if (name == "fmt " && at + 24 <= file.size()) {
            // The four bytes hold the format tag below and the channels above: 0x00020001 >> 16 is
            // 2. The sample width isn't read, so files have to be 16-bit PCM.
            wave.format.setChannelCount(int(number(at + 8) >> 16));
            wave.format.setSampleRate(int(number(at + 12)));
            wave.format.setSampleFormat(QAudioFormat::Int16);
        }
        if (name == "data")
            wave.samples = file.mid(at + 8, number(at + 4));
    }
    return wave;
}

// After its end comes its beginning. While nobody listens it keeps its place.
class Tape : public QIODevice {
public:
    explicit Tape(const QString& url)
    {
        // QFile knows resources by a leading colon: "qrc:/a.wav" becomes ":/a.wav".
        QFile file(QString(url).remove(0, int(qstrlen("qrc"))));
        if (file.open(ReadOnly))
            m_wave = waveOf(file.readAll());
        // Unbuffered, so that QIODevice reads nothing ahead and m_at moves only by what the sink
        // took.
        open(ReadOnly | Unbuffered);
    }
    const QAudioFormat& format() const { return m_wave.format; }
    bool isSequential() const override { return true; }

protected:
    // Fills the whole request, going round as often as needed: with 10 bytes, m_at 8 and a size of
    // 6 it copies 2, then 4 from the beginning, and m_at is 4. Without samples it gives 0.
    qint64 readData(char* to, qint64 size) override
    {
        const qint64 length = m_wave.samples.size();
        for (qint64 done = 0, part = 0; length && done < size; done += part) {
            part = std::min(size - done, length - m_at);
            std::copy_n(m_wave.samples.constData() + m_at, part, to + done);
            m_at = (m_at + part) % length;
        }
        return length ? size : 0;
    }
    qint64 writeData(const char*, qint64) override { return -1; }

private:
    Wave m_wave;
    qint64 m_at = 0;
};

class DeviceVoice : public Voice {
public:
    void start(const QString& url, bool endless) override
    {
        if (endless) {
            // The sink holds a bare pointer to the old tape, so it has to go before the tape is
            // replaced.
            stop();
            m_tape = std::make_unique<Tape>(url);
            play();
        } else if (!QMediaDevices::defaultAudioOutput().isNull()) {
            m_effect.setSource(url);
            m_effect.play();
        }
    }
    void setVolume(double volume) override
    {
        m_effect.setVolume(volume);
        if (m_player)
            m_player->setVolume(volume);
    }
    void stop() override
    {
        rest(true);
        m_tape.reset();
    }
    // A rest destroys the sink but keeps the tape, whose m_at lets the loop go on from there. A
    // one-shot is cut off for good.
    void rest(bool isOn) override
    {
        m_effect.stop();
        m_player.reset();
        if (!isOn && m_tape)
            play();
    }

private:
    void play()
    {
        const auto device = QMediaDevices::defaultAudioOutput(); // maybe another one than before
        if (device.isNull())
            return;
        m_player = std::make_unique<QAudioSink>(device, m_tape->format());
        m_player->setVolume(m_effect.volume());
        m_player->start(m_tape.get());
    }

    QSoundEffect m_effect; // answers quickly, and can't go on from its middle
    std::unique_ptr<Tape> m_tape;
    // Declared after m_tape and so destroyed before it, as the sink reads from the tape.
    std::unique_ptr<QAudioSink> m_player;
};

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

// The setters of the fades use this object and its tracks, and the tween list would go on calling
// them.
Speakers::~Speakers()
{
    for (auto& music : m_music)
        if (music.fade)
            music.fade->kill();
}

// In seconds, worked out once per address; a 0 is kept too. With 16-bit stereo at 44100 Hz, 176400
// bytes are 44100 frames or 1000000 microseconds, so 1.
double Speakers::length(const QString& address) const
{
    if (!m_lengths.contains(address)) {
        const Wave wave = waveOf(catalogue().read(address));
        m_lengths[address] = wave.format.durationForBytes(int(wave.samples.size())) / 1e6;
    }
    return m_lengths[address];
}

Speakers::Effect* Speakers::start(const QString& address, double volume, bool endless)
{
    const auto sooner = [](const Effect& a, const Effect& b) { return a.end < b.end; };
    // Voices that are done have the earliest end and go first; else the one nearest its end is cut
    // off. Held ones stand at HUGE_VAL and are met only when all are held, which yields nullptr.
    auto& effect = *std::min_element(m_effects.begin(), m_effects.end(), sooner);
    const double seconds = length(address);
    if (seconds <= 0 || effect.held)
        return nullptr;
    effect.address = address;
    effect.end = endless ? HUGE_VAL : ::loop().unscaledTime + seconds;
    effect.volume = volume;
    effect.voice->setVolume(volume * m_effectVolume);
    effect.voice->start(catalogue().url(address), endless);
    if (m_rests)
        effect.voice->rest(true);
    return &effect;
}

// A silent one-shot takes no voice. hold() does start at zero, since setVolume() may raise it
// later.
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

// 0, the answer of a failed hold(), does nothing, nor does a number that was let go before, as
// m_lastHeld counts up.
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
    // The taken one sorts as the loudest, so that the accompaniment doesn't push out the tune just
    // placed.
    const auto quieter
        = [&](const Music& a, const Music& b) { return &a != taken && (&b == taken || a.level < b.level); };
    auto* next = std::find_if(m_music.begin(), m_music.end(), isIt); // it may still be fading out
    if (next == m_music.end()) {
        next = std::min_element(m_music.begin(), m_music.end(), quieter);
        next->address = address;
        next->level = 0;
        next->voice->setVolume(0);
        next->voice->start(catalogue().url(address), true);
        if (m_rests)
            next->voice->rest(true);
    }
    return next;
}

void Speakers::loop(const QString& address, double fadeSeconds, const QString& accompaniment)
{
    if (length(address) <= 0)
        return;
    const auto* tune = track(address, nullptr);
    const auto* beside = accompaniment.isEmpty() || length(accompaniment) <= 0 ? nullptr : track(accompaniment, tune);
    // The comparison gives the level, 1 or 0, so whatever wasn't asked for fades out.
    for (auto& music : m_music)
        fade(music, &music == tune || &music == beside, fadeSeconds);
}

void Speakers::stopLoop(double fadeSeconds)
{
    for (auto& music : m_music)
        fade(music, 0, fadeSeconds);
}

// Starts from the present level, also in the middle of another fade: from 0.25 to 1, half the time
// gives 0.25 + 0.75 * 0.5 = 0.625. A track that reaches 0 stops and gives up its address, so that
// loop() starts it anew.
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
    for (const auto& effect : m_effects)
        effect.voice->rest(isOn);
    for (const auto& music : m_music)
        music.voice->rest(isOn);
}

// A running fade takes the new music volume with its next step.
void Speakers::setVolume(double effects, double music)
{
    m_effectVolume = effects;
    m_musicVolume = music;
    for (const auto& effect : m_effects)
        effect.voice->setVolume(effect.volume * effects);
    for (const auto& track : m_music)
        track.voice->setVolume(track.level * music);
}
