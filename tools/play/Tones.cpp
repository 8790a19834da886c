// Effects: soft, wooden, bell-like tones. A new instrument is a row of the table below.
#include "tools/play/Score.h"
#include <algorithm>
#include <cmath>
#include <numbers>
#include <random>
#include <stdexcept>

static constexpr int rate = 44100;
static constexpr double tau = 2 * std::numbers::pi;
using Samples = std::vector<double>;

struct Partial {
    double pitch, strength, ring; // pitch: times the note's; ring: seconds until it has faded to a third, at middle C
};

struct Instrument {
    std::string name;
    double attack;  // seconds
    double release; // seconds it fades when its note ends; 0: struck or plucked, it rings as long as it likes
    double bend;    // semitones the pitch begins away from the note
    double breath;  // 0: pure tone, 1: nothing but air around that pitch
    std::vector<Partial> partials;
};

static const Instrument instruments[] = {
    { "wood", .002, 0, 3, 0, { { 1, 1, .045 }, { 2.6, .3, .02 }, { 4.9, .06, .01 } } },
    { "tap", .002, 0, 0, 0, { { 1, 1, .09 }, { 3.93, .12, .03 } } },
    { "marimba", .003, 0, 0, 0, { { 1, 1, .4 }, { 3.93, .16, .11 }, { 9.4, .03, .025 } } },
    { "chime", .003, 0, 0, 0, { { 1, 1, .35 }, { 2, .3, .3 }, { 3.93, .12, .1 }, { 6, .05, .15 } } },
    { "bell", .003, 0, 0, 0, { { 1, 1, .8 }, { 2, .18, .5 }, { 3.01, .1, .3 }, { 5.4, .04, .1 } } },
    { "guitar", .004, 0, 0, 0, { { 1, 1, .6 }, { 2, .42, .42 }, { 3, .2, .3 }, { 4, .1, .2 }, { 5, .06, .14 } } },
    { "bass", .008, 0, 0, 0, { { 1, 1, .55 }, { 2, .35, .3 }, { 3, .1, .15 } } },
    { "flute", .05, .09, -.3, .04, { { 1, 1, 9 }, { 2, .16, 6 }, { 3, .07, 4 } } },
    { "clarinet", .06, .1, 0, .03, { { 1, 1, 9 }, { 2, .04, 6 }, { 3, .3, 6 }, { 5, .08, 4 } } },
    { "strings", .5, .7, 0, 0, { { .997, .5, 9 }, { 1.003, .5, 9 }, { 2, .2, 9 }, { 3, .08, 9 } } },
    { "drop", .004, 0, -14, 0, { { 1, 1, .06 }, { 2, .1, .03 } } },
    { "brush", .006, 0, 0, 1, { { 1, 1, .05 }, { 1.9, .5, .03 } } },
};

class Air { // soft noise
public:
    double next()
    {
        m_rough += .08 * (std::uniform_real_distribution(-1., 1.)(m_chance) - m_rough);
        m_soft += .08 * (m_rough - m_soft);
        return m_soft * 12;
    }

private:
    std::minstd_rand m_chance;
    double m_rough = 0, m_soft = 0;
};

static double loudnessAt(double t, double length, const Instrument& how)
{
    const double in = std::min(1., t / how.attack), out = how.release ? (t - length) / how.release : 0;
    return in * in * (3 - 2 * in) * std::clamp(1 - out, 0., 1.);
}

static double pitchAt(double t, const Instrument& how) // a factor for the note's pitch
{
    const double vibrato = how.release ? .003 * std::min(1., t * 2) * std::sin(tau * 4.8 * t) : 0;
    const double bend = how.bend && t < .2 ? std::exp2(how.bend / 12 * std::exp(-t / .025)) : 1;
    return (1 + vibrato) * bend;
}

static void addPartial(
    Samples& wave, Air& air, const Note& note, const Instrument& how, const Partial& partial, double strength)
{
    const double pitch = 440 * std::exp2((note.key - 69) / 12.);
    const size_t begin = std::lround(note.start * rate);
    const double step = tau * pitch * partial.pitch / rate;
    const double fade = std::exp(-1 / (partial.ring * std::sqrt(261.6 / pitch) * rate));
    double phase = 0, ringing = strength * partial.strength;
    for (size_t i = 0; ringing > 3e-4 && (!how.release || i < (note.length + how.release) * rate); ++i) {
        if (begin + i >= wave.size())
            wave.resize(begin + i + rate);
        const double t = double(i) / rate, tone = how.breath ? 1 - how.breath + how.breath * air.next() : 1;
        wave[begin + i] += ringing * loudnessAt(t, note.length, how) * tone * std::sin(phase);
        phase += step * pitchAt(t, how);
        ringing *= fade;
    }
}

// A small wooden room: echoes that grow denser and duller.
static void addRoom(Samples& wave)
{
    struct Echo {
        size_t delay;
        double back;
        Samples line = Samples(delay);
        size_t at = 0;
        double dull = 0;
    };
    std::vector<Echo> echoes { { 1557, .76 }, { 1617, .75 }, { 1491, .77 }, { 1422, .78 } };
    std::vector<Echo> spreaders { { 225, .5 }, { 556, .5 } };
    for (double& sample : wave) {
        double room = 0;
        for (auto& echo : echoes) {
            double& old = echo.line[echo.at++ % echo.delay];
            room += old;
            echo.dull += .55 * (old - echo.dull);
            old = sample + echo.back * echo.dull;
        }
        for (auto& spreader : spreaders) {
            double& old = spreader.line[spreader.at++ % spreader.delay];
            const double in = room + spreader.back * old;
            room = old - spreader.back * in;
            old = in;
        }
        sample += .05 * room;
    }
}

// Makes all effects equally loud to the ear (and through the small speaker of a phone): by their strongest twentieth
// of a second, without what lies below 600 hertz.
static void level(Samples& wave)
{
    double peak = 0, loudest = 0, low = 0;
    const size_t window = rate / 20;
    for (size_t from = 0; from < wave.size(); from += window) {
        double sum = 0;
        for (size_t i = from; i < std::min(from + window, wave.size()); ++i) {
            peak = std::max(peak, std::abs(wave[i]));
            low += .082 * (wave[i] - low);
            sum += (wave[i] - low) * (wave[i] - low);
        }
        loudest = std::max(loudest, std::sqrt(sum / window));
    }
    const double gain = std::min(.13 / loudest, .7 / peak);
    for (double& sample : wave)
        sample *= gain;
}

static const Instrument& instrumentOf(const Voice& voice)
{
    for (const auto& known : instruments)
        if (known.name == voice.instrument)
            return known;
    throw std::runtime_error("no effect has the instrument '" + voice.instrument + "'");
}

Wave playTones(const Sound& effect)
{
    Samples wave(std::lround((effect.end() + 1) * rate));
    Air air; // each effect has its own: it sounds the same whatever is played before it
    std::minstd_rand chance;
    std::uniform_real_distribution hand(.82, 1.); // no two strokes are quite alike
    for (const auto& voice : effect.voices)
        for (const auto& note : voice.notes) {
            const double strength = voice.strength * hand(chance);
            const auto& how = instrumentOf(voice);
            for (const auto& partial : how.partials)
                addPartial(wave, air, note, how, partial, strength);
        }
    addRoom(wave);
    level(wave);
    Wave played { rate, 1, std::move(wave) };
    cutSilence(played);
    return played;
}
