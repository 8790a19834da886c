// A sign on buttons that cost a life: "-1", or "∞" if the player has endless lives.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/words/UiText.h"

class LifePrice : public Node {
    Q_OBJECT
    REF(UiText, price)
public:
    void onCreated() override;

private:
    void Refresh();
};
