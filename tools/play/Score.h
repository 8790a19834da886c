// What stands in a score, and the waves that it becomes. content/sounds/effects.txt explains how notes are written.
#pragma once
#include <map>
#include <string>
#include <vector>

struct Note {
    int key;              // 60: middle C
    double start, length; // seconds
    double strength;      // by the last p or f; 1 without one
    bool leadsBar;
};

struct Voice {
    std::string instrument;
    double strength = 1, end = 0;
    std::vector<Note> notes;
};

struct Sound {
    enum Kind { Effect, Piece, Loop } kind = Effect;
    std::vector<Voice> voices;
    double end() const;
};

std::map<std::string, Sound> readScore(const std::string& file);

struct Wave {
    int rate = 44100, channels = 1;
    std::vector<double> samples;
};

Wave playTones(const Sound& effect);
Wave playOrchestra(const Sound& music, const std::string& soundFont);
void cutSilence(Wave& wave); // takes the silence off the wave's end
