// Plays a score of the game into wave files: effects by soft, wooden, bell-like tones, music by the instruments of a sound
// font. Usage: play SCORE TO SOUNDFONT; TO is a folder.
#include "tools/play/Score.h"
#include <cmath>
#include <cstdint>
#include <fstream>
#include <future>
#include <iostream>
#include <stdexcept>

// Samples below 6e-4 go from the end, then the last fiftieth of a second fades to zero, so that
// the cut makes no click. playOrchestra doesn't call it for loops, whose end has to join their
// beginning.
void cutSilence(Wave& wave)
{
    auto& samples = wave.samples;
    while (!samples.empty() && std::abs(samples.back()) < 6e-4)
        samples.pop_back();
    // The cut may fall between the channels of one moment: 5 stereo samples become 4.
    samples.resize(samples.size() / wave.channels * wave.channels);
    const size_t fade = std::min<size_t>(samples.size(), wave.rate / 50 * wave.channels);
    for (size_t i = 0; i < fade; ++i)
        samples[samples.size() - 1 - i] *= double(i) / fade;
}

static void save(const Wave& wave, const std::string& file)
{
    std::ofstream out(file, std::ios::binary);
    // Low byte first, as a wave file wants it: 44100 in four bytes is 44 AC 00 00.
    const auto number = [&out](uint32_t value, int bytes) {
        for (; bytes--; value >>= 8)
            out.put(char(value));
    };
    const uint32_t size = wave.samples.size() * 2, frame = wave.channels * 2;
    out << "RIFF", number(36 + size, 4), out << "WAVEfmt ", number(16, 4), number(1, 2), number(wave.channels, 2);
    number(wave.rate, 4), number(wave.rate * frame, 4), number(frame, 2), number(16, 2);
    out << "data", number(size, 4);
    // Both level functions keep the peaks at .9 or lower, so the product fits into 16 bits.
    for (const double sample : wave.samples)
        number(uint16_t(int16_t(std::lround(sample * 32767))), 2);
    // A file that couldn't be opened is noticed here too.
    if (!out.flush())
        throw std::runtime_error(file + " can't be written");
}

int main(int count, char** arguments)
try {
    if (count != 4)
        throw std::runtime_error("usage: play SCORE TO SOUNDFONT");
    const std::string folder = arguments[2], soundFont = arguments[3];
    const auto play = [&](const std::string& name, const Sound& sound) {
        try {
            save(sound.kind == Sound::Effect ? playTones(sound) : playOrchestra(sound, soundFont),
                folder + "/" + name + ".wav");
        } catch (const std::exception& e) {
            throw std::runtime_error(name + ": " + e.what());
        }
    };
    const auto score = readScore(arguments[1]);
    std::vector<std::future<void>> played;
    // The threads refer to the entries of score, so it must be declared before played: if a get()
    // throws, the remaining futures wait for their threads before score is destroyed.
    for (const auto& [name, sound] : score)
        played.push_back(std::async(std::launch::async, play, std::cref(name), std::cref(sound)));
    for (auto& sound : played)
        sound.get();
} catch (const std::exception& e) {
    std::cerr << "play: " << e.what() << '\n';
    return 1;
}
