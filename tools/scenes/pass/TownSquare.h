// The town square, which the month's pass brings back piece by piece.
#pragma once
#include "tools/scenes/drawing/Scene.h"

struct SquarePiece {
    void (*paint)(Scene&);
    void (*moving)(Scene&) = nullptr; // the part that moves, an item of its own in the game
};
extern const SquarePiece squarePieces[12]; // in the order in which the pass brings them back

constexpr int pennantCount = 22;
void pennant(Scene& s, int number);
void water(Scene& s);
void bandstandRail(Scene& s);

// What a piece looks like before it is back.
QImage inChalk(const QImage& piece);    // the piece's edges, drawn on the stones
QImage underCloth(const QImage& piece); // the piece under the baker's cloth, before he pulls it off
void bakersCloth(Scene& s);             // the cloth in a heap, once he has pulled it off
