// Posters of our other games, when the phone asks for them and the menu has time. Who pays for this one never meets them.
#pragma once
#include "engine/wiring/Single.h"
#include "game/promotion/carousel/CrossPromotionADBase.h"

class CrossPromotionADSystem : public CrossPromotionADBase {
public:
    static CrossPromotionADSystem& Instance();
    bool TryShowADAuto(); // it is a good moment for them. False: nobody has asked

protected:
    void ShowAD() override;

private:
    bool MayShow() const;
};
