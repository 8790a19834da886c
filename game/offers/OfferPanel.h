// A panel with something that is on offer for a while. It goes with the offer, be it sold or its time over, and whoever has
// come for it is never left with a dead button.
#pragma once
#include "ui/panels/UIPanelBase.h"

class OfferPanel : public UIPanelBase {
    Q_OBJECT
public:
    Steps OnShowUI() override;
    void onTick(double seconds) override;

protected:
    virtual bool IsOnOffer() const = 0; // asked every frame

private:
    bool m_isShown = false;
};
