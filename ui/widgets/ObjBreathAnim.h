// Makes the item it stands in move gently for as long as it is seen:
//
//   UiPlate { ObjBreathAnim { m_type: ObjBreathAnim.UpDown } }
#pragma once
#include "engine/Node.h"
#include "engine/Tween.h"

class ObjBreathAnim : public Behaviour {
    Q_OBJECT
    Q_PROPERTY(AnimType m_type MEMBER m_type)
    Q_PROPERTY(double degree MEMBER degree)
public:
    enum AnimType { none, UpDown, Breath, Fade };
    Q_ENUM(AnimType)
    AnimType m_type = none;
    double degree = 1; // how strong

    void Stop();
    void onEnabled() override;
    void onDisabled() override;

private:
    tw::PlayPtr m_play;
};
