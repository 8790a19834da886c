// Where the boards of the fair lie: "Place_dungeon1" and so on. Behind a board's host it is seen down to `tableAt`; below begins
// the edge of its table. From 0 to 1080 and from 0 on every phone shows it, the rest is for tall ones and for tablets.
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
void along(const std::function<void(double x, int i)>& paint, double step); // the edge, from the middle to both sides
void rope(Scene& s, const QPainterPath& path, double width, Colour colour, Colour stripe);
QRectF across(double top, double foot); // the whole width

// What the festivals' wallpapers show, too.
void roses(Scene& s, QPointF from, QPointF to, int count, double size);
void barn(Scene& s, double x, double foot, double size);
void tower(Scene& s, double x, double foot, double width);
