// Music: the notes go as a MIDI file to fluidsynth, which plays them on the recorded instruments of a sound font.
// A new instrument is a row of the table below.
#include "tools/play/Score.h"
#include <algorithm>
#include <cmath>
#include <cstdint>
#include <filesystem>
#include <fstream>
#include <map>
#include <random>
#include <stdexcept>

struct Player {
    std::string instrument;
    int bank, program;   // in the sound font; bank 128 has the drums
    int lowest, highest; // what a player can play, or sounds well; 60: middle C
    int seat;            // 0: left, 64: in the middle, 127: right
    int room;            // how much of the room's echo is heard with the instrument, up to 127
    double ring;         // seconds it may go on after its note: a string that isn't stopped
    double roll;         // seconds between the notes of a chord
    int soft;            // semitones by which the filter above its tones comes down: takes the edge off
};

static const Player players[] = {
    // clang-format off
    { "accordion", 0, 21, 53, 88, 58, 50, 0, 0, 16 },
    { "clarinet", 0, 71, 50, 86, 80, 60, 0, 0, 6 },
    { "flute", 0, 73, 60, 88, 48, 64, 0, 0, 0 },
    { "guitar", 0, 24, 40, 83, 42, 44, 1.2, .022, 0 },
    { "mandolin", 16, 25, 55, 86, 90, 50, .5, .018, 0 },
    { "harp", 0, 46, 36, 91, 98, 70, 2, .05, 0 },
    { "marimba", 0, 12, 45, 96, 90, 56, 1, 0, 0 },
    { "vibraphone", 0, 11, 53, 89, 36, 64, 1.2, .02, 0 },
    { "celesta", 0, 8, 60, 100, 34, 70, 1, .02, 0 },
    { "pizzicato", 0, 45, 36, 84, 84, 60, .3, 0, 0 },
    { "strings", 0, 49, 36, 88, 64, 80, .25, 0, 12 },
    { "cello", 0, 42, 36, 72, 76, 64, 0, 0, 0 },
    { "bass", 0, 32, 28, 60, 62, 24, .1, 0, 0 },
    { "timpani", 0, 47, 36, 57, 70, 90, 1, 0, 0 },
    { "water", 0, 122, 36, 96, 64, 40, 0, 0, 0 },
    { "brushes", 128, 40, 35, 81, 58, 40, 0, 0, 0 }, // c2 foot, d2 tap, e2 stroke, a#4 shaker, a5 triangle
    // clang-format on
};

static constexpr int rate = 32000; // samples a second: enough for these instruments, and a third less to ship
// Seconds around the music: for notes that begin early, and to fade away.
static constexpr double before = .1, after = 6;

static const Player& playerOf(const Voice& voice)
{
    for (const auto& player : players)
        if (player.instrument == voice.instrument)
            return player;
    throw std::runtime_error("nobody in the orchestra plays '" + voice.instrument + "'");
}

struct Event {
    double time; // seconds
    int order;   // order of events at the same time: a note ends before the next one begins
    std::string bytes;
};

static std::string bytes(std::initializer_list<int> values) { return { values.begin(), values.end() }; }

using Touch = std::map<std::pair<std::string, int>, double>; // how much harder an instrument's key must be struck

// Adds a voice as somebody would play it: a bar's first note has some weight, no two are quite alike. If `touch` is
// empty, all notes are alike.
static void addNotes(std::vector<Event>& events, const Voice& voice, int channel, const Touch& touch)
{
    static constexpr double legato = .02, breath = .05;
    const auto& player = playerOf(voice);
    std::minstd_rand chance(channel + 1);
    std::uniform_real_distribution hand(-1., 1.);
    int inChord = 0;
    for (size_t i = 0; i < voice.notes.size(); ++i) {
        const auto& note = voice.notes[i];
        if (note.key < player.lowest || note.key > player.highest)
            throw std::runtime_error(voice.instrument + " can't play key " + std::to_string(note.key) + ", "
                + std::to_string(note.start) + " s from the beginning");
        inChord = i && voice.notes[i - 1].start == note.start ? inChord + 1 : 0;
        double start = before + note.start, strength = 76 * note.strength;
        double end = start + note.length + (player.ring ? player.ring : legato);
        for (size_t next = i + 1; next < voice.notes.size() && before + voice.notes[next].start < end; ++next)
            if (voice.notes[next].key == note.key && voice.notes[next].start > note.start)
                end = before + voice.notes[next].start - breath;
        if (!touch.empty()) {
            start += .007 * hand(chance) + inChord * player.roll;
            strength *= touch.at({ voice.instrument, note.key }) * (1 + (note.leadsBar ? .08 : 0) + .05 * hand(chance));
        }
        events.push_back({ start, 1, bytes({ 0x90 | channel, note.key, std::clamp(int(strength), 1, 127) }) });
        events.push_back({ std::max(end, start + .03), 0, bytes({ 0x80 | channel, note.key, 0 }) });
    }
}

static std::string midiOf(const Sound& music, const Touch& touch)
{
    static constexpr int drums = 9;
    std::vector<Event> events;
    int next = 0;
    for (const auto& voice : music.voices) {
        const auto& player = playerOf(voice);
        const int channel = player.bank == 128 ? drums : next;
        next += channel != drums ? next == drums - 1 ? 2 : 1 : 0;
        if (channel > 15)
            throw std::runtime_error("more than 15 voices");
        const int volume = std::clamp(int(std::lround(127 * std::sqrt(voice.strength))), 0, 127);
        const int filter = 8192 - player.soft * 50; // the sound font's parameter 8, in steps of two cents
        for (const auto& [control, value] : { std::pair { 0, player.bank % 128 }, { 7, volume }, { 10, player.seat },
                 { 91, player.room }, { 99, 120 }, { 98, 8 }, { 38, filter & 127 }, { 6, filter >> 7 } })
            events.push_back({ 0, 0, bytes({ 0xb0 | channel, control, value }) });
        events.push_back({ 0, 1, bytes({ 0xc0 | channel, player.program }) });
        addNotes(events, voice, channel, touch);
    }
    events.push_back({ before + music.end() + after, 2, bytes({ 0xff, 0x2f, 0 }) }); // MIDI's mark for the end
    std::stable_sort(events.begin(), events.end(),
        [](const auto& a, const auto& b) { return std::pair(a.time, a.order) < std::pair(b.time, b.order); });

    const auto number = [](uint32_t value) {
        return bytes({ int(value >> 24), int(value >> 16 & 255), int(value >> 8 & 255), int(value & 255) });
    };
    std::string track;
    int now = 0; // MIDI's ticks: milliseconds, as a beat has 500 and lasts half a second unless told otherwise
    for (const auto& event : events) {
        const int time = int(std::lround(event.time * 1000)), wait = time - now;
        for (int shift = 21; shift > 0; shift -= 7)
            if (wait >> shift)
                track += char(0x80 | (wait >> shift & 127));
        track += char(wait & 127);
        track += event.bytes;
        now = time;
    }
    return "MThd" + number(6) + bytes({ 0, 0, 0, 1, 500 >> 8, 500 & 255 }) + "MTrk" + number(track.size()) + track;
}

static std::vector<float> perform(const std::string& midi, const std::string& soundFont)
{
    const auto folder = std::filesystem::temp_directory_path() / ("music" + std::to_string(std::random_device()()));
    std::filesystem::create_directories(folder);
    std::ofstream(folder / "notes.mid", std::ios::binary) << midi;
    const std::string command = "cd '" + folder.string() + "' && fluidsynth -niq -f /dev/null -r "
        + std::to_string(rate)
        + " -g .5 -C 0 -o synth.dynamic-sample-loading=1 -o synth.reverb.room-size=.55 -o synth.reverb.damp=.4"
          " -o synth.reverb.level=.7 -T raw -O float -F played '"
        + soundFont + "' notes.mid >said 2>&1";
    const int fault = std::system(command.c_str());
    std::ifstream file(folder / "played", std::ios::binary);
    if (fault || !file)
        throw std::runtime_error("fluidsynth can't play; it said more in " + (folder / "said").string());
    std::vector<float> played(std::filesystem::file_size(folder / "played") / sizeof(float));
    file.read(reinterpret_cast<char*>(played.data()), std::streamsize(played.size() * sizeof(float)));
    std::filesystem::remove_all(folder);
    return played;
}

// How loud it is to the ear, through the small speaker of a phone, which hardly plays what is low.
template <class Samples> static double loudness(const Samples& samples, size_t from, size_t to)
{
    double sum = 0, low[2] {};
    for (size_t i = from; i < std::min(to, samples.size()); ++i) {
        low[i % 2] += .038 * (samples[i] - low[i % 2]);
        sum += (samples[i] - low[i % 2]) * (samples[i] - low[i % 2]);
    }
    return std::sqrt(sum / double(to - from));
}

// The recordings of a sound font differ in loudness, even from key to key. So each one is tried first; then an instrument's
// strength in the score means the same for all.
static Touch tryOut(const Sound& music, const std::string& soundFont)
{
    static constexpr double length = .4, pause = .6;
    Sound trial;
    std::map<std::pair<std::string, int>, double> starts;
    for (const auto& voice : music.voices) {
        auto& tried = trial.voices.emplace_back(Voice { voice.instrument, 1, 0, {} });
        for (const auto& note : voice.notes)
            if (const double start = double(starts.size()) * (length + pause);
                starts.try_emplace({ voice.instrument, note.key }, start).second) {
                tried.notes.push_back({ note.key, start, length, 1, false });
                tried.end = start + length;
            }
    }
    const auto played = perform(midiOf(trial, {}), soundFont);
    Touch touch;
    for (const auto& [key, start] : starts) {
        const size_t from = std::lround((before + start) * rate) * 2;
        const double heard = loudness(played, from, from + std::lround(length * rate) * 2);
        touch[key] = std::clamp(std::sqrt(.022 / std::max(heard, 1e-6)), .5, 2.); // twice as hard is four times as loud
    }
    return touch;
}

static void level(Wave& wave, double aim)
{
    auto& samples = wave.samples;
    const double heard = loudness(samples, 0, samples.size());
    const auto [lowest, highest] = std::minmax_element(samples.begin(), samples.end());
    if (!heard)
        throw std::runtime_error("nothing is to be heard");
    const double gain = std::min(aim / heard, .9 / std::max(-*lowest, *highest));
    for (double& sample : samples)
        sample *= gain;
}

Wave playOrchestra(const Sound& music, const std::string& soundFont)
{
    const bool loops = music.kind == Sound::Loop;
    for (const auto& voice : music.voices)
        if (loops && std::abs(voice.end - music.end()) > 1e-6)
            throw std::runtime_error("the " + voice.instrument + " ends at " + std::to_string(voice.end)
                + " s, others at " + std::to_string(music.end()) + ": a bar is too short, or too long");
    const auto played = perform(midiOf(music, tryOut(music, soundFont)), soundFont);
    const size_t lead = std::lround(before * rate) * 2, end = std::lround(music.end() * rate) * 2;
    Wave wave { rate, 2, std::vector<double>(loops ? end : std::max(played.size(), lead) - lead) };
    for (size_t i = loops ? 0 : lead; i < played.size(); ++i) // what rings beyond a loop's end goes on at its beginning
        wave.samples[(i + wave.samples.size() - lead) % wave.samples.size()] += played[i];
    level(wave, loops ? .027 : .06);
    if (!loops)
        cutSilence(wave);
    return wave;
}
