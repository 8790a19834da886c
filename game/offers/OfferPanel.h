// A panel with something that is on offer for a while. When the offer is sold or its time is over, the panel closes, so
// that nobody is left with a dead button.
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
