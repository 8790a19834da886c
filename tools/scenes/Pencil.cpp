/*
 * Turns a picture into brown lines on a transparent sheet. Each colour channel becomes a plane of
 * floats that is blurred twice, a little and a lot; a line lies where the first is darker than the
 * second. The strongest of the three channels counts, and its strength goes into the alpha alone.
 */
#include "Puzzles.h"
#include <cmath>

// A line is where a picture is darker than what lies around it, in any of its three colours.
QImage inPencil(const QImage& picture)
{
    constexpr int channels = 3, reach = 4;
    constexpr double spread = 2.2;
    const int width = picture.width(), height = picture.height();
    using Plane = std::vector<float>;
    const auto blurred = [&](const Plane& from, double spread) {
        float weights[reach + 1], sum = 0;
        // The sum counts the outer weights once for each side, as pass does, so an even area keeps
        // its value.
        for (int i = -reach; i <= reach; ++i)
            sum += weights[std::abs(i)] = float(std::exp(-i * i / (2 * spread * spread)));
        // Blurs along one axis; across and then down gives the full blur at far less cost.
        // Clamping repeats the border pixels.
        const auto pass = [&](const Plane& plane, int stepX, int stepY) {
            Plane made(plane.size());
            for (int y = 0; y < height; ++y)
                for (int x = 0; x < width; ++x) {
                    float all = 0;
                    for (int i = -reach; i <= reach; ++i)
                        all += weights[std::abs(i)]
                            * plane[std::clamp(y + i * stepY, 0, height - 1) * width
                                + std::clamp(x + i * stepX, 0, width - 1)];
                    made[y * width + x] = all / sum;
                }
            return made;
        };
        return pass(pass(from, 1, 0), 0, 1);
    };
    Plane lines(size_t(width) * height);
    for (int channel = 0; channel < channels; ++channel) {
        Plane plane(lines.size());
        // The added 40 keeps the later division away from zero and calms dark places: 10 against
        // 20 gives 1 - 50 / 60 = .17 instead of .5.
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x)
                plane[y * width + x] = 40 + float(picture.pixel(x, y) >> (8 * channel) & 255);
        const Plane fine = blurred(plane, .8), around = blurred(plane, spread);
        for (size_t i = 0; i < lines.size(); ++i)
            lines[i] = std::max(lines[i], 1 - fine[i] / around[i]);
    }
    QImage sketch(picture.size(), QImage::Format_ARGB32);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            // Differences up to .018 vanish, and from about .09 a line is fully opaque.
            const double line = std::clamp((lines[y * width + x] - .018) * 14, 0., 1.);
            sketch.setPixel(x, y, qRgba(0x6B, 0x45, 0x2B, int(std::lround(255 * line))));
        }
    return sketch;
}
