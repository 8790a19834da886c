/*
 * Turns the text of a score into sounds, whose voices hold notes timed in seconds. readScore goes
 * line by line: a header opens a voice, and readNotes adds the notes after it. The voice's end is
 * the clock, so notes must be read in order; strength is passed by reference because it lasts from
 * line to line.
 */
#include "tools/play/Score.h"
#include <algorithm>
#include <fstream>
#include <regex>
#include <sstream>
#include <stdexcept>

double Sound::end() const
{
    double end = 0;
    for (const auto& voice : voices)
        end = std::max(end, voice.end);
    return end;
}

static int keyOf(const std::string& name) // "c4", "f#5", "bb3"
{
    static const std::regex form("([a-g])([#b]?)([0-9])");
    static const std::string octave = "c d ef g a b"; // one place for each semitone
    std::smatch parts;
    if (!std::regex_match(name, parts, form))
        throw std::runtime_error("'" + name + "' is no note");
    const int shift = parts[2] == "#" ? 1 : parts[2] == "b" ? -1 : 0;
    // The place in the octave is the number of semitones above c: c4 gives 0 + 0 + 12 * 5 = 60,
    // bb3 gives 11 - 1 + 12 * 4 = 58.
    return int(octave.find(name[0])) + shift + 12 * (name.back() - '0' + 1);
}

static void readNotes(std::istream& text, double beat, double& strength, Voice& voice)
{
    static const std::map<std::string, double> strengths { { "pp", .5 }, { "p", .64 }, { "mp", .8 }, { "mf", 1 },
        { "f", 1.2 } };
    bool leadsBar = true;
    const size_t first = voice.notes.size();
    const double begin = voice.end;
    for (std::string word; text >> word;) {
        if (word[0] == 'x') { // "x3": the line is played three times
            const size_t count = voice.notes.size() - first;
            const double length = voice.end - begin;
            for (int times = std::stoi(word.substr(1)); times > 1; --times, voice.end += length)
                for (size_t i = 0; i < count; ++i) {
                    // The index moves along as the list grows and points one pass back, so adding
                    // one length is enough. At half a second a beat, "c4 d4 x3" starts notes at 0,
                    // .5, 1, 1.5, 2 and 2.5 and ends at 3.
                    voice.notes.push_back(voice.notes[voice.notes.size() - count]);
                    voice.notes.back().start += length;
                }
            continue;
        }
        if (const auto mark = strengths.find(word); mark != strengths.end()) {
            strength = mark->second;
            continue;
        }
        if (word == "|") {
            leadsBar = true;
            continue;
        }
        const size_t colon = word.find(':');
        const double length = beat * (colon == std::string::npos ? 1 : std::stod(word.substr(colon + 1)));
        std::istringstream chord(word.substr(0, colon));
        for (std::string name; std::getline(chord, name, '+');)
            if (name != "-")
                voice.notes.push_back({ keyOf(name), voice.end, length, strength, leadsBar });
        voice.end += length;
        // A rest uses up the bar's lead too: the note after it isn't marked.
        leadsBar = false;
    }
}

std::map<std::string, Sound> readScore(const std::string& file)
{
    static const std::map<std::string, Sound::Kind> kinds { { "sound", Sound::Effect }, { "piece", Sound::Piece },
        { "loop", Sound::Loop } };
    std::ifstream score(file);
    if (!score)
        throw std::runtime_error(file + " can't be read");
    std::map<std::string, Sound> sounds;
    Voice* voice = nullptr;
    double beat = 0, strength = 1;
    int number = 0;
    for (std::string line; std::getline(score, line);) {
        ++number;
        // The blank after # keeps the sharp in "f#5" from starting a comment.
        std::istringstream text(line.substr(0, line.find("# ")));
        try {
            if (!line.empty() && !std::isspace(line[0]) && line[0] != '#') {
                std::string kind, name;
                Voice next;
                double tempo = 0;
                if (!(text >> kind >> name >> tempo >> next.instrument >> next.strength) || tempo <= 0
                    || !kinds.contains(kind))
                    throw std::runtime_error(
                        "a voice begins with sound, piece or loop, then name, tempo, instrument, strength");
                // A name met again gets another voice, which starts at 0 beside the earlier ones;
                // the last header decides the kind.
                auto& sound = sounds[name];
                sound.kind = kinds.at(kind);
                // A new voice may move the others in the vector, but the pointer is then set anew,
                // and a map's entries stay in place.
                voice = &sound.voices.emplace_back(std::move(next));
                beat = 60 / tempo;
                strength = 1;
            }
            // Notes may follow the header on its own line, as its words are used up by now.
            if (voice)
                readNotes(text, beat, strength, *voice);
        } catch (const std::exception& e) {
            throw std::runtime_error(file + ", line " + std::to_string(number) + ": " + e.what());
        }
    }
    return sounds;
}
