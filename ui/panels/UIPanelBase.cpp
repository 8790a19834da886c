#include "ui/panels/UIPanelBase.h"
#include "engine/drawing/ImageNode.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Touch.h"
#include "ui/actions/UI_Base.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanelBase) // the base itself serves templates that only show something

void UIPanelBase::OnInitUI()
{
    m_bgCloseBtn = maskGroup ? findItem<TouchItem>(maskGroup, "Mask") : nullptr;
    if (m_bgCloseBtn) {
        const auto isThere = [this] { return m_state == Shown && !m_isCovered && loop().unscaledTime >= m_movesUntil; };
        // A press on a panel that still moves was meant for what stood there before.
        m_bgCloseBtn->onPress = [=, this](QPointF) { m_isLeft = isThere(); };
        m_bgCloseBtn->onClick = [=, this] {
            if (m_isLeft && isThere())
                Close();
        };
    }
    m_cross = findItem<TouchItem>(mainGroup, "close");
    if (m_cross)
        m_cross->onClick = [this] { Close(); };
}

Steps UIPanelBase::OnShowUI()
{
    co_await untilImagesCome(); // the dark behind the panel is there already
    SetMainGroupAlpha(true);
    constexpr double untilSeen = .5;
    if (!m_isWanted)
        SwallowTaps(untilSeen);
    ShowTween();
}

constexpr double maskFade = .15;

Steps UIPanelBase::OnHideUI()
{
    if (m_isCovered) // a covered panel has left already, or is about to: only its dark still goes
        co_await WaitSeconds { std::max(m_movesUntil - loop().unscaledTime, maskFade), true };
    else
        co_await HideTween();
    ResetScale();
}

void UIPanelBase::Close() { UISystem::Instance().HideUI(this); }

void UIPanelBase::Refuse()
{
    NeedCycle = false; // half made: not to be kept for the next time
    Close();
    throw std::runtime_error("it needs a request of its own kind");
}

void UIPanelBase::SetBgCloseBtnEnable(bool enable)
{
    if (m_bgCloseBtn)
        m_bgCloseBtn->setEnabled(enable);
}

double UIPanelBase::RunActions(double (UI_Base::*run)(bool))
{
    double longest = 0;
    for (auto* element : UI_Base::In(this))
        longest = std::max(longest, (element->*run)(false));
    m_movesUntil = loop().unscaledTime + longest;
    return longest;
}

double UIPanelBase::ShowTween() { return RunActions(&UI_Base::RunEnterAction); }

Steps UIPanelBase::HideTween()
{
    const double longest = RunActions(&UI_Base::RunOutAction);
    co_await WaitSeconds { longest, true };
}

void UIPanelBase::SetState(State state)
{
    m_state = state;
    mainGroup->setEnabled(m_state == Shown && !m_isCovered); // so nobody hits a button twice while the panel leaves
}

void UIPanelBase::SetCovered(bool covered)
{
    m_isCovered = covered;
    SetState(m_state);
    StopSteps();
    if (covered)
        m_steps = loop().startSteps(this, [this] { return HideTemp(); });
    else {
        ResetScale(); // the panel may still be leaving
        SetMainGroupAlpha(true);
        SwallowTaps(ShowTween()); // the player knows the panel: taps count as soon as it stands
    }
}

Steps UIPanelBase::HideTemp()
{
    co_await HideTween();
    ResetScale();
    SetMainGroupAlpha(false);
}

void UIPanelBase::ResetScale()
{
    const QVariant fit = mainGroup->property("fit"); // pages below the counters are scaled to fit
    mainGroup->setScale(fit.isValid() ? fit.toReal() : 1);
}

bool UIPanelBase::IsAboutToClose() const
{
    return (m_cross && m_cross->isHeld()) || (m_bgCloseBtn && m_bgCloseBtn->isHeld());
}

bool UIPanelBase::SetStill(bool still)
{
    const QSizeF size = still ? mainGroup->size() : QSizeF(); // a new panel's size comes when it is first drawn
    if (size == std::exchange(m_stillSize, size))
        return false;
    motion::asPicture(mainGroup, still);
    // Drawn in software, a picture that isn't transparent at all hides what lies behind it, also where it is empty.
    setOpacity(still ? .999 : 1);
    return still;
}

void UIPanelBase::StopSteps()
{
    if (const auto steps = std::exchange(m_steps, {}))
        steps->stop();
}

void UIPanelBase::SetMainGroupAlpha(bool show) { mainGroup->setOpacity(show); }

// True: the dark behind the panel isn't painted yet. Some are whole landscapes, painted before they are shown.
bool UIPanelBase::IsMaskToCome()
{
    constexpr quint64 patience = 12; // frames
    const quint64 frame = loop().frame, waited = frame - (m_maskAsked ? m_maskAsked : m_maskAsked = frame);
    m_isMaskThere |= !maskGroup || waited > patience || (waited > 0 && !imagesWaitIn(maskGroup));
    return !m_isMaskThere;
}

void UIPanelBase::SetMaskGroupAlpha(bool show, bool withTween)
{
    if (!maskGroup)
        return;
    tw::kill(maskGroup); // even if the opacity is right: a fade the other way may have just begun
    if (maskGroup->opacity() == show)
        return;
    if (withTween)
        motion::play(tw::fade(maskGroup, show, maskFade, QEasingCurve::Linear), maskGroup);
    else
        maskGroup->setOpacity(show);
}
