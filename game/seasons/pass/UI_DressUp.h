// The town square on the home page: what stands of it moves a little and answers a tap, what is still to come is chalk on the
// stones with its number. It fills its parent like the town's other pictures.
#pragma once
#include "engine/Node.h"

class UI_DressUp : public Node {
    Q_OBJECT
public:
    using Node::Node;
    void RefreshUI();                                        // pieces as DressUpManager has them
    void Unveil(int piece, std::function<void()> done = {}); // the chalk wipes itself away, Andrew pulls off the cloth
    void SetFreeze(bool isfreeze);                           // something covers it
};
