// Posters of our other games, when the phone asks for them and the menu has time.
#pragma once
#include "engine/Single.h"
#include "engine/Steps.h"
#include "game/promotion/carousel/CrossPromotionADBase.h"

class CrossPromotionADSystem : public CrossPromotionADBase {
public:
    static CrossPromotionADSystem& Instance() { return single<CrossPromotionADSystem>(); }

protected:
    void ShowAD() override;

private:
    RunPtr m_asked; // until the menu has time for it
};
