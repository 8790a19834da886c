// Stands in a button and plays a sound of AudioService when it is clicked. No feature uses it: UiClickable has its own.
#pragma once
#include "engine/scene/Node.h"

namespace Quelto {

class AudioButtonComponent : public Behaviour {
    Q_OBJECT
    Q_PROPERTY(QString soundName MEMBER soundName)
public:
    QString soundName;
    void onCreated() override;
};

}
