// Kitchen scales with a phone and a cloud on them: the one with the game that has come further sinks.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/paint/UiPart.h"

class SavedGameScales : public Node {
    Q_OBJECT
public:
    explicit SavedGameScales(QQuickItem* parent = nullptr);
    void Weigh(int phone, int cloud); // levels

private:
    void Show(double lean); // -1: the phone is down, 1: the cloud is

    UiPart *const m_beam, *const m_stand;
    struct Pan {
        UiPart* dish;
        QQuickItem* load;
    };
    const Pan m_phone, m_cloud;
    double m_lean = 0;
};
