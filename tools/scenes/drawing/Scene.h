// The strokes that the town's large pictures are painted with: sky, land, water, houses, light, and the emoji pictures as
// people and things. All of it looks like soft clay in a light from the upper left.
//
//   Scene scene(emoji);
//   scene.fill(scene.all, { 0x3FA9EE, 0xFFF0CC });
//   scene.house({ .x = 300, .foot = 900, .lit = true });
//   scene.thing("🐈", 540, 1200, 180);
//
// The canvas is that of the game's screens, 1080 x 2160, or its upper part; or any area of it and around it. Things stand at
// their foot's middle.
#pragma once
#include <QDir>
#include <QHash>
#include <QPainter>
#include <QPainterPath>
#include <random>

using Colour = QRgb; // 0xRRGGBB
Colour lighter(Colour colour, int percent);
Colour darker(Colour colour, int percent);
Colour mixed(Colour from, Colour to, double share);
QColor clear(Colour colour, double opacity);
QPainterPath rounded(const QRectF& rect, double radius);
QPainterPath polygon(const QPolygonF& corners);
QPainterPath oval(QPointF middle, double halfWidth, double halfHeight);

struct Stand { // how a thing stands
    double turn = 0;
    bool flip = false;
    double ground = .35; // strength of the shadow on the ground
    double haze = 0;     // up to 1: how much a thing that is far away takes the colour of `air`
    Colour air = 0xFFF0CC;
};
constexpr Stand hidden { .ground = 0 }; // no shadow: the thing's foot is hidden, or it flies
constexpr Stand away(double haze, Colour air) { return { .ground = 0, .haze = haze, .air = air }; }

struct Placed {
    const char* emoji;
    double x, foot, size;
    Stand how {};
};

inline const QList<Colour> byDay { 0xC9F0FF, 0x62AEE0 }; // glass in the light of the sky

struct House {
    double x = 0, foot = 0, width = 240, height = 300, roofHeight = 150;
    Colour wall = 0xFFD9A8, roof = 0xD9603F, door = 0x8A5A30;
    int floors = 2, columns = 2;
    bool lit = false, gable = true;
    QList<Colour> glass = byDay; // of windows without light
    double haze = 0;
    Colour air = 0xFFF0CC;
};

struct Air { // the air between the viewer and what is far away
    Colour colour;
    double haze;
    bool lit = false; // there is light in the windows
};

class Scene {
public:
    explicit Scene(const QDir& emoji, const QRectF& area = { 0, 0, 1080, 2160 });

    const QRectF all;
    QImage image;
    QPainter painter;

    void cutOut(); // makes all transparent, for a picture that has nothing around it

    // Areas. Colours run from the top to the foot.
    void fill(const QPainterPath& path, const QList<Colour>& colours, double opacity = 1);
    void fill(const QRectF& rect, const QList<Colour>& colours, double opacity = 1);
    void round(const QPainterPath& path, Colour colour); // paints the area as if it were round, with light on the left
    void line(const QPainterPath& path, double width, const QColor& colour);
    void land(const QList<double>& crest, double foot, const QList<Colour>& colours); // heights from left to right
    void water(double top, double foot, Colour colour, double clear = .55);           // mirrors what stands above it
    void boards(const QRectF& rect, int count, Colour colour, bool upright = false);
    void cobbles(double top, double foot, Colour colour);
    void bricks(Colour colour); // fills the picture with a brick wall

    // Things.
    void thing(const char* emoji, double x, double foot, double size, const Stand& how = {});
    void things(const QList<Placed>& all);
    void ball(double x, double y, double radius, Colour colour, double opacity = 1);
    void bush(double x, double foot, double width, double height, Colour colour, int seed = 1);
    void tree(double x, double foot, double size, Colour leaves, const char* blossom, int count = 14);
    void bed(double x, double y, double width, std::initializer_list<const char*> flowers, double size);
    void house(const House& house);
    void snowOn(const House& house); // on the roof
    // A row of houses, from the left.
    void street(int count, House house, const QList<Colour>& walls, const QList<Colour>& roofs);
    void roofs(double foot, double size, const Air& air, double from = 0); // the town, far away
    void window(const QRectF& rect, bool lit, double frame = 9, const QList<Colour>& glass = byDay);
    void windmill(
        double x, double foot, double height, Colour wall, bool torn = false, const QList<Colour>& glass = byDay);
    // A windmill without sails.
    void mill(double x, double foot, double height, Colour wall, const QList<Colour>& glass = byDay);
    void sails(double x, double foot, double height, bool torn = false); // the sails of mill()
    void lighthouse(double x, double foot, double height);               // beam() paints its light
    void awning(const QRectF& rect, Colour colour, int stripes);
    void hive(double x, double foot, double size);
    void drift(double x, double foot, double width, double height); // a heap of snow
    void pines(double foot, double height, Colour colour);          // a forest's edge, far away
    void fronds(double x, double foot, double length, Colour colour, int count = 7);
    void rails(QPointF end, double foot, double width); // the rails meet at `end`, on the horizon
    void boat(double x, double foot, double size, Colour hull, bool flip = false);
    void rainbow(double x, double foot, double radius, double strength);
    void shelf(double x, double y, double width, const QList<Placed>& on, Colour wood = 0xB8733C);
    void table(double x, double top, double width, Colour cloth);
    void bubble(double x, double y, double radius);
    void scarf(const QPainterPath& line, double width, const QList<Colour>& stripes);
    void inScarf(const char* who, double x, double foot, double size, const QList<Colour>& stripes);
    void clock(double x, double y, double radius, double hours);
    void shadow(double x, double y, double width, double height, double strength = .35);
    void bar(QPointF from, QPointF to, double width, Colour colour);

    // Light.
    void glow(double x, double y, double radius, Colour colour = 0xFFD27A, double strength = .8);
    void sun(double x, double y, double radius, Colour colour = 0xFFF6D0);
    void gold(double x, double y); // fills the picture with a golden sky, and a sun at x, y
    void rays(double x, double y, double radius, Colour colour, double strength = .35, int count = 18);
    void lights(QPointF from, QPointF to, double sag, int count, const QList<Colour>& colours = { 0xFFD45C });
    void beam(QPointF from, QPointF to, double width, Colour colour);
    // Lays the light of an hour over all that is painted so far.
    void shade(const QList<Colour>& colours, double strength);
    void stars(int count, double foot);
    void firework(double x, double y, double radius, Colour colour);
    void sparkle(double x, double y, double size); // a star with four points

    double chance(double from, double to); // by chance, but the same in every run
    const QImage& pictureOf(const char* emoji);

private:
    void gable(const House& house);
    void tiles(const House& house);
    void windows(const House& house);
    void door(const QRectF& rect, Colour colour);

    const QDir m_emoji;
    QHash<QString, QImage> m_pictures;
    std::minstd_rand m_random { 7 };
};
