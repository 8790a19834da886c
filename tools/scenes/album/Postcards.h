// The photographs on the cards of the album, each a small scene of its own: 1080 x 1200, the upper part of a Scene.
// Each group of cards has a file, and a line here; its last card is the golden one.
#pragma once
#include "tools/scenes/drawing/Scene.h"
#include <functional>

struct Postcard {
    QString card; // "Season1_Town_1"
    std::function<void(Scene&)> paint;
    int height = 1200, width = 540; // height as it is painted; width as it is saved
};
QList<Postcard> townCards(), wildCards(), rideCards(), skyCards(), bandCards(), playCards();

// Other pictures of the album: the place behind each page ("Season1_Town"), the book ("Season1_Book"), and the jokers'
// photographs ("Photo_Joker_Card", "Photo_Joker_GoldenCard"; without "Photo_" they are items of the board).
QList<Postcard> albumPictures(), packPictures();

QList<Postcard> monthPictures(); // places of the month's pass
