/*
 * Draws a picture's outlines and hatching in a single brown, so that just the opacity differs from
 * pixel to pixel. Each colour is blurred twice, narrowly and widely, and the strongest darkening
 * among the three becomes the line. The average of the colours, gathered in the same loop, decides
 * where the hatching goes.
 */
#include "tools/scenes/drawing/Pencil.h"
#include <cmath>

namespace {
class Plane { // one colour of a picture, or the pencil's lines
public:
    Plane(int width, int height) : width(width), height(height), m_values(size_t(width) * height) {}

    int width, height;
    float& at(int x, int y) { return m_values[size_t(y) * width + x]; }
    // Coordinates outside give the nearest edge pixel, which lets a blur run over the border. The
    // writable version above doesn't check.
    float at(int x, int y) const
    {
        return m_values[size_t(std::clamp(y, 0, height - 1)) * width + std::clamp(x, 0, width - 1)];
    }
    // Across, then down: 22 reads for a pixel instead of 121, with the same weights.
    Plane blurred(double spread) const { return along(spread, 1, 0).along(spread, 0, 1); }

private:
    Plane along(double spread, int stepX, int stepY) const
    {
        constexpr int reach = 5;
        float weights[reach + 1], sum = 0;
        for (int i = -reach; i <= reach; ++i)
            sum += weights[std::abs(i)] = float(std::exp(-i * i / (2 * spread * spread)));
        Plane made(width, height);
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x) {
                float all = 0;
                for (int i = -reach; i <= reach; ++i)
                    all += weights[std::abs(i)] * at(x + i * stepX, y + i * stepY);
                made.at(x, y) = all / sum;
            }
        return made;
    }

    std::vector<float> m_values;
};
}

// A line is drawn where one of the three colours is darker than around it. Dark areas are hatched.
QImage inPencil(const QImage& picture)
{
    constexpr float black = 40; // added to each colour, or the dark areas would be full of lines
    Plane lines(picture.width(), picture.height()), light = lines;
    for (const int colour : { 0, 8, 16 }) {
        Plane plane = lines;
        for (int y = 0; y < plane.height; ++y)
            for (int x = 0; x < plane.width; ++x)
                light.at(x, y) += (plane.at(x, y) = black + float(picture.pixel(x, y) >> colour & 255)) / 3;
        const Plane fine = plane.blurred(.8), around = plane.blurred(2.2);
        // A fine value of 95 with 100 around it gives .05. Spots brighter than their surroundings
        // come out negative and lose to the 0 that lines starts with.
        for (int y = 0; y < plane.height; ++y)
            for (int x = 0; x < plane.width; ++x)
                lines.at(x, y) = std::max(lines.at(x, y), 1 - fine.at(x, y) / around.at(x, y));
    }
    for (int y = 0; y < lines.height; ++y)
        for (int x = 0; x < lines.width; ++x) {
            // .05 becomes .46, then .56. The clamp has to come first, as a negative number has no
            // such power.
            const double line = std::pow(std::clamp((lines.at(x, y) - .008) * 11, 0., 1.), .75);
            // light contains black as well, so an average colour of 100 gives 0, and 40 or less
            // gives 1.
            const double dark = std::clamp((100. + black - light.at(x, y)) / 60, 0., 1.);
            const double hatching = .3 * dark * std::clamp(std::sin((x + y) * .7) * 2 - .6, 0., 1.);
            lines.at(x, y) = float(std::max(line, hatching));
        }
    // A weighted mean stays within 0 to 1, so the opacity below can't pass 17 * 15 = 255.
    lines = lines.blurred(.6);
    QImage sketch(picture.size(), QImage::Format_ARGB32);
    for (int y = 0; y < lines.height; ++y)
        for (int x = 0; x < lines.width; ++x)
            // 16 steps of opacity: the file stays small
            sketch.setPixel(x, y, qRgba(0x6B, 0x45, 0x2B, 17 * int(std::lround(15 * lines.at(x, y)))));
    return sketch;
}
