/*
 * Plays WAV files on fixed sets of voices: an effect takes the voice that ends soonest, new music
 * the quietest. The catalogue turns an address into a url, and a length of 0 turns the request
 * away before a voice is touched. One-shot effects go through QSoundEffect, endless sounds through
 * a QAudioSink that reads a looping Tape. Fades are tweens that point into the music array, so
 * they are killed before it goes.
 */
#include "engine/sound/Speakers.h"
#include "engine/data/Catalogue.h"
#include "engine/run/Loop.h"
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
    qint64 begin = 0, size = 0; // bytes: where the samples begin in the file, and how many they are
};

Wave waveIn(QFile& file)
{
    Wave wave;
    if (!file.open(QFile::ReadOnly | QFile::Unbuffered))
        return wave;
    // Chunks begin at byte 12, after the RIFF header: 8 bytes of name and length, then the
    // contents, padded to an even size. With 5 bytes of contents the next is at 12 + 8 + 5 + 1 =
    // 26.
    for (qint64 at = 12, length = 0; file.seek(at); at += 8 + length + length % 2) {
        const QByteArray part = file.read(24);
        const auto number = [&](qsizetype at) -> qint64 { return qFromLittleEndian<quint32>(part.constData() + at); };
        if (part.size() < 8)
            break;
        length = number(4);
        if (part.startsWith("fmt ") && part.size() == 24) {
            // The lower 16 bits are the format tag, the upper ones the channels: 0x00020001 gives
            // 2.
            wave.format.setChannelCount(int(number(8) >> 16));
            wave.format.setSampleRate(int(number(12)));
            wave.format.setSampleFormat(QAudioFormat::Int16);
        }
        if (part.startsWith("data")) {
            wave.begin = at + 8;
            // The header may claim more than the file holds.
            wave.size = std::min(length, file.size() - wave.begin);
        }
    }
    return wave;
}

// qrc:/a.wav becomes :/a.wav, the form in which QFile opens a resource.
QString fileOf(const QString& url) { return QString(url).remove(0, int(qstrlen("qrc"))); }

// A sound that begins anew after its end. While nobody listens it keeps its place. The file is read as it plays, since
// music is long.
class Tape : public QIODevice {
public:
    explicit Tape(const QString& url) : m_file(fileOf(url)), m_wave(waveIn(m_file)) { open(ReadOnly | Unbuffered); }
    const QAudioFormat& format() const { return m_wave.format; }
    bool isSequential() const override { return true; }

protected:
    qint64 readData(char* to, qint64 size) override
    {
        qint64 done = 0;
        // With 100 bytes of samples, 90 played and 30 wanted, it reads 10, wraps to 0 and reads
        // 20. A size of 0 must stay out, because of the remainder below.
        while (m_wave.size && done < size) {
            m_file.seek(m_wave.begin + m_at);
            const qint64 part = m_file.read(to + done, std::min(size - done, m_wave.size - m_at));
            if (part <= 0)
                return -1;
            done += part;
            m_at = (m_at + part) % m_wave.size;
        }
        return done;
    }
    qint64 writeData(const char*, qint64) override { return -1; }

private:
    // Stands before m_wave, whose initialiser opens and reads it.
    QFile m_file;
    Wave m_wave;
    qint64 m_at = 0;
};

class DeviceVoice : public Voice {
public:
    void start(const QString& url, bool endless) override
    {
        if (endless) {
            // The old sink must go before the tape that it reads from.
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
    void rest(bool isOn) override
    {
        m_effect.stop();
        // The tape keeps its position without a sink, so a new one goes on from there.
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
    // Declared after m_tape, so that it is destroyed first.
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

Speakers::~Speakers()
{
    for (auto& music : m_music)
        if (music.fade)
            music.fade->kill();
}

double Speakers::length(const QString& address) const
{
    if (!m_lengths.contains(address)) {
        QFile file(fileOf(catalogue().url(address)));
        const Wave wave = waveIn(file);
        // Microseconds to seconds: 176400 bytes of 16-bit stereo at 44100 Hz give 1. What can't be
        // read gives 0, which is remembered, too.
        m_lengths[address] = double(wave.format.durationForBytes(qint32(wave.size))) / 1e6;
    }
    return m_lengths[address];
}

Speakers::Effect* Speakers::start(const QString& address, double volume, bool endless)
{
    const auto sooner = [](const Effect& a, const Effect& b) { return a.end < b.end; };
    // Of the ends 3, 5 and infinity, 3 is taken, even if it is only 2 now and that effect is cut
    // off. Held voices end at infinity, so one comes up only when all are held.
    auto& effect = *std::min_element(m_effects.begin(), m_effects.end(), sooner);
    const double seconds = length(address);
    if (seconds <= 0 || effect.held)
        return nullptr;
    effect.address = address;
    effect.end = endless ? HUGE_VAL : ::loop().unscaledTime + seconds;
    effect.volume = volume;
    effect.voice->setVolume(volume * m_effectVolume);
    effect.voice->start(catalogue().url(address), endless);
    // An endless sound begins to be heard after the rest; a one-shot effect is lost.
    if (m_rests)
        effect.voice->rest(true);
    return &effect;
}

void Speakers::play(const QString& address, double volume)
{
    if (volume * m_effectVolume > 0)
        start(address, volume, false);
}

int Speakers::hold(const QString& address, double volume)
{
    // Unlike play(), this takes a voice even at volume 0, since setVolume() may make it heard
    // later.
    auto* effect = start(address, volume, true);
    return effect ? effect->held = ++m_lastHeld : 0;
}

void Speakers::letGo(int held)
{
    // Free voices and one-shot effects have held 0, so a letGo(0) must not match them.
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
    // Orders by level, but puts `taken` last, so that the accompaniment can't push out its own
    // tune.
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
    // The bool becomes the target level: 1 for the wanted tracks, 0 for all others.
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
    // Begins at the present level, so a change in mid-fade makes no jump: from .4 to 1, half way
    // is .7. After a fade to 0 the address is cleared, or track() would take the stopped voice for
    // one that plays.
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

void Speakers::setVolume(double effects, double music)
{
    // Kept for later starts and for running fades, which read the music volume at each step.
    m_effectVolume = effects;
    m_musicVolume = music;
    for (const auto& effect : m_effects)
        effect.voice->setVolume(effect.volume * effects);
    for (const auto& track : m_music)
        track.voice->setVolume(track.level * music);
}
