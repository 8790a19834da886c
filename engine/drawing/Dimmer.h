// A dark sheet over the screen with lit windows. Touches fall through the open windows to what lies below; everywhere
// else the sheet takes them (onClick: the dark was tapped).
#pragma once
#include "engine/scene/Touch.h"

class Dimmer : public TouchItem {
    Q_OBJECT
    Q_PROPERTY(QColor color MEMBER m_color NOTIFY changed)
public:
    struct Window {
        QRectF rect; // in the sheet's own units
        double radius = 0;
        double light = 1;   // 0: as dark as the sheet
        bool isOpen = true; // touches fall through it
        bool operator==(const Window&) const = default;
    };
    explicit Dimmer(QQuickItem* parent = nullptr);
    const QList<Window>& windows() const { return m_windows; }
    void setWindows(const QList<Window>& windows);
    bool contains(const QPointF& point) const override;

signals:
    void changed();

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    QColor m_color { 0, 0, 0, 170 };
    QList<Window> m_windows;
};
