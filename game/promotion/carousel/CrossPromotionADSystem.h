// The town's billboard: posters of our other games, whenever the phone asks for them.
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
