// Where the boards of the fair lie: "Place_dungeon1" and so on. Down to `tableAt` the place is seen behind the board's
// host; below begins the edge of the table. Every phone shows x from 0 to 1080 and y from 0 on; the rest is for tall
// phones and for tablets.
#pragma once
#include "tools/scenes/drawing/Scene.h"
#include <functional>

constexpr QRectF fairArea(-270, -320, 1620, 1004);
constexpr double tableAt = 640;

struct FairPlace {
    const char* board;
    void (*paint)(Scene&);
};
QList<FairPlace> expeditionPlaces(), seasonPlaces(), festivalPlaces();

void tableEdge(Scene& s, Colour frame);
// Paints something along the table's edge, from the middle to both sides.
void along(const std::function<void(double x, int i)>& paint, double step);
void rope(Scene& s, const QPainterPath& path, double width, Colour colour, Colour stripe);
QRectF across(double top, double foot); // a strip over the whole width

// Things that the festivals' wallpapers show, too.
void roses(Scene& s, QPointF from, QPointF to, int count, double size);
void barn(Scene& s, double x, double foot, double size);
void tower(Scene& s, double x, double foot, double width);
