// The phone is busy: an hourglass over the darkened screen, and nothing can be touched.
#pragma once
#include "engine/scene/Touch.h"

class UIPanel_PhoneWaiting : public TouchItem {
    Q_OBJECT
    REF(QQuickItem, hourglass)
public:
    void onEnabled() override;
};
