// A picture of the town in its frame. Its sky and its foot are for the home page.
#pragma once
#include "engine/drawing/Picture.h"
#include "ui/widgets/surfaces/UiGoldFrame.h"

class Painting : public UiGoldFrame {
    Q_OBJECT
    LOOK(bool, lamp, SetLamp) // one above it, for the newest
public:
    explicit Painting(QQuickItem* parent = nullptr);
    void Show(const QString& name); // also one that has to come from the server first

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;

private:
    void TurnHourglass();
    Picture* const m_original;     // without a size: it only tells which picture is there by now
    QPointer<Picture> m_hourglass; // while it is on its way
};
