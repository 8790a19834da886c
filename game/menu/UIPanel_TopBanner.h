// A strip on the home page that turns through what is worth knowing: a letter, a full chest, an order that can be served.
#pragma once
#include "engine/Node.h"

class UIPanel_TopBanner : public Node {
    Q_OBJECT
public:
    void RefreshCurBannerList(); // also at the bus event "refreshBanner"
};
