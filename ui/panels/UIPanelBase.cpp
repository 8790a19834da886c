#include "ui/panels/UIPanelBase.h"
#include "engine/drawing/ImageNode.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Touch.h"
#include "ui/actions/UI_Base.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanelBase) // as it is, it serves templates that only show something

void UIPanelBase::OnInitUI()
{
    m_bgCloseBtn = maskGroup ? findItem<TouchItem>(maskGroup, "Mask") : nullptr;
    if (m_bgCloseBtn) {
        const auto isThere = [this] { return m_state == Shown && !m_isCovered && loop().unscaledTime >= m_movesUntil; };
        m_bgCloseBtn->onPress = [=, this](QPointF) { m_isLeft = isThere(); }; // else it was meant for what stood there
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
    co_await untilImagesCome(); // the dark behind it is there already
    SetMainGroupAlpha(true);
    constexpr double untilSeen = .5;
    if (!m_isWanted)
        SwallowTaps(untilSeen);
    ShowTween();
}

constexpr double maskFade = .15;

Steps UIPanelBase::OnHideUI()
{
    if (m_isCovered) // it has left already, or is about to, and only its dark still goes
        co_await WaitSeconds { std::max(m_movesUntil - loop().unscaledTime, maskFade), true };
    else
        co_await HideTween();
    ResetScale();
}

void UIPanelBase::Close() { UISystem::Instance().HideUI(this); }

void UIPanelBase::Refuse()
{
    NeedCycle = false; // half made as it is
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
    mainGroup->setEnabled(m_state == Shown && !m_isCovered); // a button that is on its way can't be hit twice
}

void UIPanelBase::SetCovered(bool covered)
{
    m_isCovered = covered;
    SetState(m_state);
    StopSteps();
    if (covered)
        m_steps = loop().startSteps(this, [this] { return HideTemp(); });
    else {
        ResetScale(); // it may not have left yet
        SetMainGroupAlpha(true);
        SwallowTaps(ShowTween()); // the player knows it: it has to stand, no more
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
    const QVariant fit = mainGroup->property("fit"); // a page below the counters has one
    mainGroup->setScale(fit.isValid() ? fit.toReal() : 1);
}

bool UIPanelBase::IsAboutToClose() const
{
    return (m_cross && m_cross->isHeld()) || (m_bgCloseBtn && m_bgCloseBtn->isHeld());
}

bool UIPanelBase::SetStill(bool still)
{
    const QSizeF size = still ? mainGroup->size() : QSizeF(); // a new panel gets its own when it is first drawn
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

// Some are whole landscapes: they are painted while nobody sees them.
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
    tw::kill(maskGroup); // also where it looks right: a fade the other way may have just begun
    if (maskGroup->opacity() == show)
        return;
    if (withTween)
        motion::play(tw::fade(maskGroup, show, maskFade, QEasingCurve::Linear), maskGroup);
    else
        maskGroup->setOpacity(show);
}
