// The town square, which the month's pass brings back piece by piece.
#pragma once
#include "tools/scenes/drawing/Scene.h"

struct SquarePiece {
    void (*paint)(Scene&);
    void (*moving)(Scene&) = nullptr; // what of it is an item of its own in the game
};
extern const SquarePiece squarePieces[12]; // in the order in which they come back

constexpr int pennantCount = 22;
void pennant(Scene& s, int number);
void water(Scene& s);
void bandstandRail(Scene& s);

// What a piece looks like before it is there.
QImage inChalk(const QImage& piece);    // its edges, drawn on the stones
QImage underCloth(const QImage& piece); // the baker's, who pulls it off
void bakersCloth(Scene& s);             // in a heap, then
