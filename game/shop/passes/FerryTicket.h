// The parts of a ferry ticket: its paper with the stub, and a hole for each day.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class TicketPaper : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().honey)
public:
    explicit TicketPaper(QQuickItem* parent = nullptr) : UiPainted({ 1016, 640 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(14, 20); }
};

class TicketHoles : public UiPainted { // the days, in up to three rows
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().honey)
    LOOK(int, days, SetDays)
    LOOK(int, punched, SetPunched) // how many days are punched, from the first one on
    LOOK(bool, isDue, SetDue)      // the next day's hole glows
public:
    explicit TicketHoles(QQuickItem* parent = nullptr) : UiPainted({ 618, 186 }, parent) {}
    QRectF HoleOf(int day) const; // `day` counts from 0

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 60, 60, 60, 60 }; } // room for the glow around today's hole
};
