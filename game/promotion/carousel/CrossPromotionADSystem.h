// Posters of our other games, when the phone asks for them and the menu has time. Players who have paid never see them.
#pragma once
#include "engine/wiring/Single.h"
#include "game/promotion/carousel/CrossPromotionADBase.h"

class CrossPromotionADSystem : public CrossPromotionADBase {
public:
    static CrossPromotionADSystem& Instance();
    bool TryShowADAuto(); // called at a good moment; false: the phone hasn't asked

protected:
    void ShowAD() override;

private:
    bool MayShow() const;
};
