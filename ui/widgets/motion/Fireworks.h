// Rockets that burst all over this item, one after the other.
//
//   Fireworks { id: fireworks; anchors.fill: parent }      fireworks->Play(12);
#pragma once
#include "engine/run/Steps.h"
#include "engine/scene/Node.h"

class Fireworks : public Node {
    Q_OBJECT
public:
    using Node::Node;
    void Play(int rockets); // takes about .4 s for each rocket

private:
    Steps Launch(int rockets);
};
