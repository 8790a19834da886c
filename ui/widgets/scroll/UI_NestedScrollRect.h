// Parts the drags between the Flickable it stands in and the one around it: one takes those up and down, the other
// those sideways. Without it a list with wide content takes both.
#pragma once
#include "engine/scene/Node.h"

class UI_NestedScrollRect : public Behaviour {
    Q_OBJECT
    REF_OPT(QQuickItem, anotherScrollRect) // null: the nearest Flickable around it
    Q_PROPERTY(bool thisIsUpAndDown MEMBER m_thisIsUpAndDown)
public:
    void onCreated() override;

private:
    bool m_thisIsUpAndDown = true;
};
