// Calls the eye to a button now and then: a light runs along its rim, and stars jump out of it.
//
//   UiButton { BtnOutlineFX { id: shine } }          by itself, while it is to be seen
//   shine->StopFX();                                 the button has been used
#pragma once
#include "engine/drawing/Burst.h"
#include "engine/run/Tween.h"

class UiPart;

class BtnOutlineFX : public Node {
    Q_OBJECT
    REF(Burst, starParticle)
    Q_PROPERTY(bool autoPlayFX MEMBER autoPlayFX)
public:
    explicit BtnOutlineFX(QQuickItem* parent = nullptr);
    void StartFX();
    void StopFX();

    void onEnabled() override;
    void onDisabled() override;
    bool autoPlayFX = true;

private:
    void PlaceLight(double share); // 0 and 1: the light is out

    std::vector<UiPart*> m_light; // the light's parts, from its head to its tail
    tw::PlayPtr m_sequence;
};
