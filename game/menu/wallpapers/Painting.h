// A picture of the town in its frame. The sky and the foot of the picture are cut off: only the home page shows them.
#pragma once
#include "engine/drawing/Picture.h"
#include "ui/widgets/surfaces/UiGoldFrame.h"

class Painting : public UiGoldFrame {
    Q_OBJECT
    LOOK(bool, lamp, SetLamp) // a lamp above the frame, for the newest picture
public:
    explicit Painting(QQuickItem* parent = nullptr);
    void Show(const QString& name); // an hourglass turns until the picture has come from the server

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;

private:
    void TurnHourglass();
    Picture* const m_original;     // has no size: it only tells when the picture has come
    QPointer<Picture> m_hourglass; // while the picture is on its way
};
