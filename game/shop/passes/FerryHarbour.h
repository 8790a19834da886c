// Captain George's harbour in the morning: the sea, on which the ferry comes in, and before it the pier with his bench.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class FerrySea : public UiPainted {
    Q_OBJECT
public:
    explicit FerrySea(QQuickItem* parent = nullptr) : UiPainted({ 1080, 700 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class FerryPier : public UiPainted { // the pier, and the last wave, which breaks at it
    Q_OBJECT
public:
    explicit FerryPier(QQuickItem* parent = nullptr) : UiPainted({ 1080, 1660 }, parent) {}
    static constexpr double wave = 140; // the wave's height

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
