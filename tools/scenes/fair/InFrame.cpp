#include "tools/scenes/drawing/Scene.h"

// A festival's wallpaper as it hangs among the prizes: small, in a golden frame.
QImage inFrame(const QImage& picture)
{
    constexpr int side = 256, band = 32, size = side - 2 * band;
    QImage framed(side, side, QImage::Format_ARGB32_Premultiplied);
    framed.fill(Qt::transparent);
    QPainter painter(&framed);
    painter.setRenderHint(QPainter::Antialiasing);
    const auto box = [&painter](double margin, double down, double corner, const QBrush& colour) {
        const QRectF place(margin, margin + down, side - 2 * margin, side - 2 * margin);
        painter.fillPath(rounded(place, corner), colour);
    };
    QLinearGradient gold(0, 0, 0, side);
    gold.setStops({ { 0, QColor(0xFFF0B8) }, { .35, QColor(0xFFC94A) }, { 1, QColor(0xE08A1E) } });
    box(12, 6, 34, clear(0x46200A, .3));
    box(10, 2, 34, QColor(0x9A5412));
    box(12, 0, 32, gold);
    box(band - 4, 0, 16, QColor(0x8A4A10));

    const int width = picture.width(), top = width * 2 / 5; // shows the people, rather than the sky and the ground
    const QImage seen = picture.copy(0, top, width, width).scaledToWidth(size, Qt::SmoothTransformation);
    painter.setClipPath(rounded(QRectF(band, band, size, size), 12));
    painter.drawImage(band, band, seen);
    painter.end();
    return framed;
}
