// A picture of the town in a golden frame. Without one it shows bare canvas.
#pragma once
#include "engine/Picture.h"
#include "ui/widgets/paint/UiPainted.h"

class Painting : public UiPainted {
    Q_OBJECT
    LOOK(QString, picture, SetPicture)
    LOOK(double, band, SetBand, 16) // how wide the frame is
    LOOK(bool, lamp, SetLamp)       // one above it, for the newest
public:
    explicit Painting(QQuickItem* parent = nullptr);
    void Show(const QString& name); // also one that has to come from the server first

    static void PaintFrame(QPainter& painter, const QRectF& rect, double band);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;

private:
    void TurnHourglass();
    Picture* const m_original;     // without a size: it only tells which picture is there by now
    QPointer<Picture> m_hourglass; // while it is on its way
};
