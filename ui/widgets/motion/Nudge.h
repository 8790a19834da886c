// Moves an item beside its own place and scale: those belong to templates, anchors, layouts and other tweens.
#pragma once
#include <QMatrix4x4>
#include <QQuickItem>

class Nudge : public QQuickTransform {
public:
    static Nudge* Of(QQuickItem* item)
    {
        auto* nudge = Find(item);
        return nudge ? nudge : new Nudge(item);
    }
    static Nudge* Find(const QQuickItem* item) // null: nothing has ever nudged it
    {
        for (auto* child : item->children())
            if (auto* nudge = dynamic_cast<Nudge*>(child))
                return nudge;
        return nullptr;
    }
    double scale = 1;
    QPointF shift;
    struct Pose { // on top of `scale` and `shift`
        QPointF stretch { 1, 1 }, shift;
        double turn = 0; // degrees
        bool operator==(const Pose&) const = default;
    } pose;
    using QQuickTransform::update; // call it after a change

private:
    explicit Nudge(QQuickItem* item) : QQuickTransform(item), m_item(item) { appendToItem(item); }
    void applyTo(QMatrix4x4* matrix) const override
    {
        const QPointF middle = m_item->boundingRect().center(), to = middle + shift + pose.shift;
        matrix->translate(to.x(), to.y());
        matrix->rotate(float(pose.turn), 0, 0, 1);
        matrix->scale(scale * pose.stretch.x(), scale * pose.stretch.y());
        matrix->translate(-middle.x(), -middle.y());
    }
    const QQuickItem* const m_item;
};
