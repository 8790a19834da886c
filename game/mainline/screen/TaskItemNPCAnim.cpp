#include "game/mainline/screen/TaskItemNPCAnim.h"
#include "engine/run/Loop.h"
#include "engine/run/Random.h"
#include "engine/scene/Stage.h"
#include <QEasingCurve>
#include <QtMath>

REGISTER(TaskItemNPCAnim)

using State = TaskItemNPCState;

static constexpr double secondsOf[] { 0, .35, 2.4, .4, 1.8, .25 };
enum IdleAnim { Breathe = 1, Tilt, Hop };
static constexpr int randomPlaySort[] { 1, 2, 1, 3, 1, 2, 1, 2, 1, 3, 1, 2, 1, 1, 2, 3, 1, 2, 1 };

void TaskItemNPCAnim::Enter(const QString& picture, double delay)
{
    figure->setSource(picture);
    lastIdleAnimRandomIndex = chance().below(std::size(randomPlaySort));
    ChangeFigureState(State::Enter);
    m_time = -delay;
}

void TaskItemNPCAnim::SetSmile(bool smiles)
{
    if (std::exchange(m_smiles, smiles) == smiles)
        return;
    if (m_state == State::Idle || m_state == State::Smile)
        ChangeFigureState(smiles ? State::StartSmile : State::Idle);
}

void TaskItemNPCAnim::ChangeFigureState(State state)
{
    m_state = state;
    m_time = 0;
    if (state == State::Idle)
        lastIdleAnimRandomIndex = (lastIdleAnimRandomIndex + 1) % std::size(randomPlaySort);
    Stand(0);
}

void TaskItemNPCAnim::onTick(double seconds)
{
    const bool isEndless = m_state == State::Idle || m_state == State::Smile;
    if (isEndless && loop().idleMotionsRest())
        return;
    const double length = secondsOf[int(m_state)];
    m_time += seconds;
    if (m_time < length) {
        if (!isEndless)
            loop().stir();
        return Stand(std::max(0., m_time / length));
    }
    if (m_state == State::None || m_state == State::Exit)
        return Stand(1);
    const bool hasSmiled = m_state == State::StartSmile || m_state == State::Smile;
    ChangeFigureState(!m_smiles ? State::Idle : hasSmiled ? State::Smile : State::StartSmile);
}

// `share`: how much of the present motion has passed, 0 to 1. The figure turns about its foot.
void TaskItemNPCAnim::Stand(double share)
{
    constexpr double below = 180; // hidden behind the card
    const double hop = std::sin(M_PI * share), breath = (1 - std::cos(2 * M_PI * share)) / 2;
    const auto eased = [=](QEasingCurve::Type ease) { return QEasingCurve(ease).valueForProgress(share); };
    double rise = 0, tilt = 0, size = 1, opacity = 1;
    switch (m_state) {
    case State::None:
        break;
    case State::Enter:
        rise = below * (eased(QEasingCurve::OutBack) - 1);
        break;
    case State::Idle:
        size = 1 + .02 * breath;
        if (const int anim = randomPlaySort[lastIdleAnimRandomIndex]; anim == Tilt)
            tilt = 4 * breath;
        else if (anim == Hop)
            rise = 10 * std::sin(M_PI * std::min(1., 6 * share));
        break;
    case State::StartSmile:
        rise = 18 * hop;
        break;
    case State::Smile:
        tilt = 3 * std::sin(2 * M_PI * share);
        break;
    case State::Exit:
        rise = -below * eased(QEasingCurve::InQuad);
        opacity = 1 - share;
        break;
    }
    // Rounded to steps too small to see, so that most frames don't draw the figure anew.
    const auto stepped = [](double value, double step) { return step * std::round(value / step); };
    const double pixel = 1 / stage().scale(), turn = pixel / figure->height(); // moves the figure's head by one pixel
    figure->setY(stepped(-rise, pixel / 2));
    figure->setRotation(stepped(tilt, qRadiansToDegrees(turn)));
    figure->setScale(stepped(size, turn / 4));
    figure->setOpacity(opacity);
    heart->setVisible(m_state == State::Smile);
    heart->setY(stepped(50 - 70 * share, pixel));
    heart->setOpacity(stepped(hop, 1 / 16.));
}
