// Scales the item it stands in until it covers another one, or just fits into it: a painted scene behind a screen of
// any shape.
#pragma once
#include "engine/scene/Node.h"

class AutoRectScale : public Behaviour {
    Q_OBJECT
    REF(QQuickItem, adaptRectTrans)
    Q_PROPERTY(bool useBig MEMBER m_useBig)
    Q_PROPERTY(bool fixBannerH MEMBER m_fixBannerH)
public:
    void onCreated() override;

private:
    void Fit();
    bool m_useBig = true;      // true: covers adaptRectTrans; false: fits into it
    bool m_fixBannerH = false; // stands lower by half the height of a banner
};
