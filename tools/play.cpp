// Plays the score of the game's sounds into wave files: soft, wooden, bell-like. Usage: play SCORE TO, a folder.
// The score (content/sounds/score.txt) explains how notes are written; a new instrument is a row of the table below.
#include <algorithm>
#include <cmath>
#include <cstdint>
#include <fstream>
#include <iostream>
#include <map>
#include <numbers>
#include <random>
#include <regex>
#include <sstream>
#include <stdexcept>
#include <string>
#include <vector>

static constexpr int rate = 44100;
static constexpr double tau = 2 * std::numbers::pi;
using Wave = std::vector<double>;

// An instrument's sound is the sum of such sine waves. Higher notes ring shorter than `ring` says
// and lower ones longer; addPartial scales it by pitch.
struct Partial {
    double pitch, strength, ring; // times the note's pitch; seconds until it has faded to a third, at middle C
};

struct Instrument {
    std::string name;
    double attack;  // seconds
    // Anything but 0 also turns on the vibrato in pitchAt and ends the note at length + release.
    // With 0 the note's length only decides when the next one starts.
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
    { "wind", .8, 1.2, 0, 1, { { 1, 1, 9 }, { 1.5, .6, 9 }, { 2.2, .3, 9 } } },
};

struct Note {
    double pitch, start, length; // hertz, seconds
};

struct Voice {
    // Points into the static table above and owns nothing; play follows it unchecked, so a voice
    // needs it set before it is stored.
    const Instrument* instrument = nullptr;
    // `end` is where the next note starts while the score is read, and the voice's whole length in
    // seconds afterwards.
    double strength = 1, end = 0;
    std::vector<Note> notes;
};

struct Sound {
    bool loops = false;
    std::vector<Voice> voices;
};

class Air { // soft noise
public:
    double next()
    {
        // Each step goes 8% of the way towards a new random value, and the next line smooths that
        // again, which takes the hiss out. The factor 12 makes up for the loudness lost.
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

static double pitchAt(double t, const Instrument& how) // times the note's
{
    const double vibrato = how.release ? .003 * std::min(1., t * 2) * std::sin(tau * 4.8 * t) : 0;
    // The bend shrinks to a third every .025 seconds: -14 semitones are about -5 by then. At .2
    // seconds too little is left to hear, so the rest of the note skips the sum.
    const double bend = how.bend && t < .2 ? std::exp2(how.bend / 12 * std::exp(-t / .025)) : 1;
    return (1 + vibrato) * bend;
}

// In a loop, what rings beyond the end goes on at the beginning.
static void addPartial(
    Wave& wave, bool loops, const Note& note, const Instrument& how, const Partial& partial, double strength)
{
    // Shared by all calls, so the noise runs on instead of repeating in each partial. The exact
    // noise of a sound therefore depends on what was played before it.
    static Air air;
    const size_t begin = std::lround(note.start * rate);
    const double step = tau * note.pitch * partial.pitch / rate;
    // The factor for one sample, so that `ringing` falls to 1/e after the ring time. Two octaves
    // above middle C the root is .5 and the partial rings half as long.
    const double fade = std::exp(-1 / (partial.ring * std::sqrt(261.6 / note.pitch) * rate));
    double phase = 0, ringing = strength * partial.strength;
    for (size_t i = 0; ringing > 3e-4 && (!how.release || i < (note.length + how.release) * rate); ++i) {
        // A single sound grows by a second at a time, so the remainder below changes nothing for
        // it. A loop must keep its size, as the remainder is what carries its tail round to the
        // beginning.
        if (!loops && begin + i >= wave.size())
            wave.resize(begin + i + rate);
        const double t = double(i) / rate, tone = how.breath ? 1 - how.breath + how.breath * air.next() : 1;
        wave[(begin + i) % wave.size()] += ringing * loudnessAt(t, note.length, how) * tone * std::sin(phase);
        // The phase is added up step by step because the pitch moves; working it out from t alone
        // would make the wave jump.
        phase += step * pitchAt(t, how);
        ringing *= fade;
    }
}

// A small wooden room: echoes that grow denser and duller. A loop is played twice, so that its beginning hears its end.
static void addRoom(Wave& wave, bool loops)
{
    struct Echo {
        size_t delay;
        double back;
        // Made from `delay`, so it has to stay declared after it.
        Wave line = Wave(delay);
        size_t at = 0;
        double dull = 0;
    };
    std::vector<Echo> echoes { { 1557, .76 }, { 1617, .75 }, { 1491, .77 }, { 1422, .78 } };
    std::vector<Echo> spreaders { { 225, .5 }, { 556, .5 } };
    // Round 0 only fills the echo lines and leaves the wave as it is; round 1 mixes the room in. A
    // single sound starts with empty lines at round 1.
    for (int round = loops ? 0 : 1; round < 2; ++round)
        for (double& sample : wave) {
            double room = 0;
            for (auto& echo : echoes) {
                double& old = echo.line[echo.at++ % echo.delay];
                room += old;
                // Only the smoothed echo is fed back, so high tones die away sooner with every
                // pass.
                echo.dull += .55 * (old - echo.dull);
                old = sample + echo.back * echo.dull;
            }
            for (auto& spreader : spreaders) {
                double& old = spreader.line[spreader.at++ % spreader.delay];
                // `old` must be read for both `in` and `room` before it is overwritten. This
                // spreads the echoes in time without favouring any pitch.
                const double in = room + spreader.back * old;
                room = old - spreader.back * in;
                old = in;
            }
            if (round == 1)
                sample += .05 * room;
        }
}

// Equally loud to the ear (and to the small speaker of a phone): by the strongest twentieth of a second, without what
// lies below 600 hertz. Music stays in the background.
static void level(Wave& wave, bool loops)
{
    double peak = 0, loudest = 0, low = 0;
    const size_t window = rate / 20;
    for (size_t from = 0; from < wave.size(); from += window) {
        double sum = 0;
        for (size_t i = from; i < std::min(from + window, wave.size()); ++i) {
            peak = std::max(peak, std::abs(wave[i]));
            // `low` follows what lies below about 600 hertz, and taking it away leaves the part
            // that is measured. It runs on across the windows.
            low += .082 * (wave[i] - low);
            sum += (wave[i] - low) * (wave[i] - low);
        }
        loudest = std::max(loudest, std::sqrt(sum / window));
    }
    // The smaller gain wins: with loudest .05 and peak .5, a single sound would get 2.6, but the
    // peak allows only 1.4. Samples thus stay within .7, which save relies on to fit 16 bits.
    const double gain = std::min((loops ? .04 : .13) / loudest, .7 / peak);
    for (double& sample : wave)
        sample *= gain;
}

// Needs the levelled wave, as the threshold is meant for the final loudness. The last 20
// milliseconds then fade to exactly 0, so that the cut doesn't click.
static void cutSilence(Wave& wave)
{
    while (!wave.empty() && std::abs(wave.back()) < 6e-4)
        wave.pop_back();
    const size_t fade = std::min<size_t>(wave.size(), rate / 50);
    for (size_t i = 0; i < fade; ++i)
        wave[wave.size() - 1 - i] *= double(i) / fade;
}

// The order matters: all notes, then the room, then the level of both together, then the cut. A
// loop is never cut, since its length is its rhythm.
static Wave play(const Sound& sound)
{
    Wave wave;
    double end = 0;
    for (const auto& voice : sound.voices)
        end = std::max(end, voice.end);
    // The longest voice sets the length, and a loop gets exactly that. A single sound gets a
    // second more for its tail.
    wave.resize(std::lround((sound.loops ? end : end + 1) * rate));
    // Starts alike for each sound, so the same score gives the same strokes again.
    std::minstd_rand chance;
    std::uniform_real_distribution hand(.82, 1.); // no two strokes are quite alike
    for (const auto& voice : sound.voices)
        for (const auto& note : voice.notes) {
            // Drawn once for each note, not for each partial, so the instrument's colour stays the
            // same.
            const double strength = voice.strength * hand(chance);
            for (const auto& partial : voice.instrument->partials)
                addPartial(wave, sound.loops, note, *voice.instrument, partial, strength);
        }
    addRoom(wave, sound.loops);
    level(wave, sound.loops);
    if (!sound.loops)
        cutSilence(wave);
    return wave;
}

static void save(const Wave& wave, const std::string& file)
{
    std::ofstream out(file, std::ios::binary);
    // Writes the lowest byte first, as wave files want it, whatever the machine's own order: 44100
    // in 4 bytes becomes 44 AC 00 00.
    const auto number = [&out](uint32_t value, int bytes) {
        for (; bytes--; value >>= 8)
            out.put(char(value));
    };
    const uint32_t size = wave.size() * 2;
    out << "RIFF", number(36 + size, 4), out << "WAVEfmt ", number(16, 4);
    number(1, 2), number(1, 2), number(rate, 4), number(rate * 2, 4), number(2, 2), number(16, 2); // plain, one channel
    out << "data", number(size, 4);
    for (const double sample : wave)
        number(uint16_t(int16_t(std::lround(sample * 32767))), 2);
    // A file that couldn't be opened shows up here too, as the stream stays failed through all the
    // writing.
    if (!out.flush())
        throw std::runtime_error(file + " can't be written");
}

static double pitchOf(const std::string& name) // "c4", "f#5", "bb3"
{
    static const std::regex form("([a-g])([#b]?)([0-9])");
    static const std::string octave = "c d ef g a b"; // one place for each semitone
    std::smatch parts;
    if (!std::regex_match(name, parts, form))
        throw std::runtime_error("'" + name + "' is no note");
    const int shift = parts[2] == "#" ? 1 : parts[2] == "b" ? -1 : 0;
    // Counts semitones from a4, which is 9 + 12 * 4 = 57: c4 gives -9 and 261.6 hertz, bb3 gives
    // 11 - 1 + 36 - 57 = -11 and 233.1.
    return 440 * std::exp2((int(octave.find(name[0])) + shift + 12 * (name.back() - '0') - 57) / 12.);
}

// Reads words such as "c4+e4:1.5": the notes of a chord start together and share one length in
// beats, 1 if none is given. A "-" adds no note but still moves the voice on.
static void readNotes(std::istream& text, double beat, Voice& voice)
{
    for (std::string word; text >> word;) {
        if (word == "|")
            continue;
        const size_t colon = word.find(':');
        const double length = beat * (colon == std::string::npos ? 1 : std::stod(word.substr(colon + 1)));
        std::istringstream chord(word.substr(0, colon));
        for (std::string name; std::getline(chord, name, '+');)
            if (name != "-")
                voice.notes.push_back({ pitchOf(name), voice.end, length });
        voice.end += length;
    }
}

static std::map<std::string, Sound> readScore(std::istream& score)
{
    std::map<std::string, Sound> sounds;
    // The voice that indented lines go on with. It points into a vector that may move when it
    // grows, so it is set anew with each voice added.
    Voice* voice = nullptr;
    double beat = 0;
    int number = 0;
    for (std::string line; std::getline(score, line);) {
        ++number;
        // The blank belongs to the mark: "f#5" has none after its sharp and isn't cut off.
        std::istringstream text(line.substr(0, line.find("# ")));
        try {
            if (!line.empty() && !std::isspace(line[0]) && line[0] != '#') {
                std::string kind, name, instrument;
                double tempo = 0, strength = 0;
                if (!(text >> kind >> name >> tempo >> instrument >> strength) || tempo <= 0
                    || (kind != "sound" && kind != "loop"))
                    throw std::runtime_error("a voice begins with sound or loop, name, tempo, instrument, strength");
                const auto* how = std::find_if(std::begin(instruments), std::end(instruments),
                    [&](const auto& known) { return known.name == instrument; });
                if (how == std::end(instruments))
                    throw std::runtime_error("there is no instrument '" + instrument + "'");
                // A name used again adds another voice to the same sound. Each starts at 0, so
                // they play together, and the last such line decides whether the sound loops.
                auto& sound = sounds[name];
                sound.loops = kind == "loop";
                voice = &sound.voices.emplace_back(Voice { how, strength, 0, {} });
                beat = 60 / tempo;
            }
            // Notes may follow on the voice's own line too, since `text` already stands behind the
            // strength.
            if (voice)
                readNotes(text, beat, *voice);
        } catch (const std::exception& e) {
            throw std::runtime_error("score, line " + std::to_string(number) + ": " + e.what());
        }
    }
    return sounds;
}

int main(int count, char** arguments)
try {
    if (count != 3)
        throw std::runtime_error("usage: play SCORE TO");
    std::ifstream score(arguments[1]);
    if (!score)
        throw std::runtime_error(std::string(arguments[1]) + " can't be read");
    // The whole score is read before the first sound is saved, so a mistake in it leaves no files
    // written.
    for (const auto& [name, sound] : readScore(score))
        save(play(sound), arguments[2] + ("/" + name + ".wav"));
} catch (const std::exception& e) {
    std::cerr << "play: " << e.what() << '\n';
    return 1;
}
