// On a button: it costs a life, unless the player has endless ones.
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
