// Hides the item that it stands in on a player's first day, which is free of adverts, and shows `go_replace` instead.
#pragma once
#include "engine/scene/Node.h"

class ADIgnoreComponent : public Behaviour {
    Q_OBJECT
    REF_OPT(QQuickItem, go_replace)
public:
    void onEnabled() override;
};
