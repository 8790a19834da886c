// On a player's first day, which is free of adverts, the item it stands in is not to be seen; what should stand there
// instead may be named.
#pragma once
#include "engine/scene/Node.h"

class ADIgnoreComponent : public Behaviour {
    Q_OBJECT
    REF_OPT(QQuickItem, go_replace)
public:
    void onEnabled() override;
};
