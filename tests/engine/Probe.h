// Items for the tests of the engine. A Probe writes down which of its hooks ran, and may do anything in them.
#pragma once
#include "engine/scene/Touch.h"

class Probe : public Node {
    Q_OBJECT
public:
    using Node::Node;
    static inline QStringList heard; // like "name.onTick", from all probes
    static inline std::function<void(Probe&, const QString& hook)> reaction;
    static std::string take() { return std::exchange(heard, {}).join(' ').toStdString(); }

    void onCreated() override { hear("onCreated"); }
    void onEnabled() override { hear("onEnabled"); }
    void onStart() override { hear("onStart"); }
    void onTick(double) override { hear("onTick"); }
    void onLate(double) override { hear("onLate"); }
    void onDisabled() override { hear("onDisabled"); }
    void onDestroyed() override { hear("onDestroyed"); }

protected:
    void hear(const QString& hook)
    {
        heard << objectName() + "." + hook;
        if (reaction)
            reaction(*this, hook);
    }
};

class FixedProbe : public Probe {
    Q_OBJECT
public:
    void onFixed() override { hear("onFixed"); }
};

class NeedyProbe : public Probe {
    Q_OBJECT
    REF(QQuickItem, list)
    REF(TouchItem, close)
    REF_OPT(QQuickItem, banner)
};

class Spinner : public Behaviour {
    Q_OBJECT
    REF(QQuickItem, axis)
public:
    void onTick(double dt) override { item()->setRotation(item()->rotation() + 90 * dt); }
};
