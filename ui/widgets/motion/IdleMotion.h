// Small motions without end that draw the eye. Each stands inside the item that it moves, and goes on while that is to
// be seen:
//
//   UiDot { text: "!"; RedPointAnimation {} }
//
// Place and scale of the item stay free for others.
#pragma once
#include "engine/run/Tween.h"
#include "engine/scene/Node.h"
#include "ui/widgets/motion/Nudge.h"

class IdleMotion : public Behaviour {
    Q_OBJECT
public:
    void onEnabled() override { m_time = 0; }
    void onTick(double seconds) override;
    void onDisabled() override { Show({}); }

protected:
    using Pose = Nudge::Pose;
    virtual Pose At(double seconds) const = 0; // since the item came into sight

private:
    void Show(const Pose& pose);
    double m_time = 0;
};

class AutoTweenScale : public IdleMotion { // grows and shrinks
    Q_OBJECT
    Q_PROPERTY(double tweenScale MEMBER m_tweenScale)
    Pose At(double seconds) const override;
    double m_tweenScale = 1.2;
};

class DelayAutoTweenScale : public IdleMotion { // two quick pulses every few seconds
    Q_OBJECT
    Pose At(double seconds) const override;
};

class UIButtonScale : public IdleMotion { // a TouchItem breathes until it has been pressed. No screen uses it yet
    Q_OBJECT
public:
    void onCreated() override;
    void onEnabled() override;

private:
    Pose At(double seconds) const override;
    bool m_breathes = true;
};

class LightingAnimation : public IdleMotion { // bobs up and down
    Q_OBJECT
    Pose At(double seconds) const override;
};

class RedPointAnimation : public IdleMotion { // crouches and jumps
    Q_OBJECT
protected:
    Pose At(double seconds) const override;
};

class PrizeHop : public IdleMotion { // for a prize that can be taken: jumps up and wriggles
    Q_OBJECT
    Q_PROPERTY(bool on READ on WRITE SetOn)
public:
    bool on() const { return m_on; }
    void SetOn(bool on);

private:
    Pose At(double seconds) const override;
    bool m_on = true;
};

class ObjBreathAnim : public IdleMotion { // bobs, breathes or blinks
    Q_OBJECT
    Q_PROPERTY(AnimType m_type MEMBER m_type)
    Q_PROPERTY(double degree MEMBER m_degree) // how strong the motion is
public:
    enum AnimType { none, UpDown, Breath, Fade };
    Q_ENUM(AnimType)
    void onEnabled() override;
    void onDisabled() override;

private:
    Pose At(double seconds) const override;
    AnimType m_type = none;
    double m_degree = 1;
    tw::PlayPtr m_blink;
};
