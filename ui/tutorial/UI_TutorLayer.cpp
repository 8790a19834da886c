#include "ui/tutorial/UI_TutorLayer.h"
#include "engine/run/Loop.h"
#include "engine/run/Tween.h"
#include "ui/panels/UISystem.h"

REGISTER(UI_TutorLayer)

constexpr double rim = 12, corner = 34; // of a lit window around its thing, in canvas units

void UI_TutorLayer::onCreated()
{
    maskLayer->onClick = [this] {
        if (const auto tapped = onTap)
            tapped();
    };
    // A player who taps on and on, or drags what can't be dragged, is shown where to touch: the windows close in anew.
    // The hand finishes its way, since that is what the player has to see.
    maskLayer->onPress = [this](QPointF) {
        if (!onTap)
            m_closed = std::max(m_since, 0.);
    };
}

constexpr double afterglow = .6; // seconds in which the last step's windows stay

void UI_TutorLayer::Show(const UI_TutorAtomBaseData* step, bool isHere)
{
    onTap = {};
    if (!step)
        m_lit.clear();
    m_since = m_lit.isEmpty() ? 0 : -afterglow;
    m_closed = 0;
    m_speech = step ? step->speech : QString();
    m_window = step ? step->WindowName() : QString();
    const bool isDark = step && step->isDark;
    maskLayer->setEnabled(isDark);
    if (isDark != std::exchange(m_isDark, isDark) && m_isHere && isHere)
        SetDark(isDark, .2);
    Follow(step && isHere, {});
}

void UI_TutorLayer::SetDark(bool dark, double seconds)
{
    tw::kill(night);
    tw::play(tw::fade(night, dark, seconds), night)->unscaled = true;
}

// The player can touch the screen at once; the dark fades slowly, until the panel that comes has brought its own.
void UI_TutorLayer::MakeRoom()
{
    setEnabled(false);
    const auto fade = tw::play(tw::fade(this, 0, .25, QEasingCurve::InCubic), this);
    fade->unscaled = true;
    fade->completed = [this] { setVisible(false); };
}

void UI_TutorLayer::ComeBack()
{
    tw::kill(this);
    night->setOpacity(isVisible() ? night->opacity() * opacity() : 0); // the last lesson's dark may still be there
    setEnabled(true);
    setOpacity(1);
    setVisible(true);
    SetDark(m_isDark, .3);
    m_since = m_closed = 0;
}

void UI_TutorLayer::Follow(bool isHere, const QList<TutorLight>& lights)
{
    if (isHere != std::exchange(m_isHere, isHere))
        isHere ? ComeBack() : MakeRoom();
    if (!isHere)
        return;
    m_since += loop().unscaledDt;
    if (m_since >= 0)
        m_lit = lights;
    Glow();
    ShowWindows(lights);
    MoveHand(m_since < 0 ? QList<TutorLight>() : lights);
    if (m_since < 0 && !m_speech.isEmpty())
        return;
    dialog->Say(m_speech);
    if (!m_speech.isEmpty())
        PlaceDialog(lights);
}

static double between(double time, double from, double to) { return std::clamp((time - from) / (to - from), 0., 1.); }

// Makes the dark lighter for a moment: what came of the player's last step may lie outside of the windows.
void UI_TutorLayer::Glow()
{
    const double light = between(m_since, -afterglow, .12 - afterglow) - between(m_since, -.2, 0);
    for (auto* part : { static_cast<QQuickItem*>(maskLayer), rings.get() })
        part->setOpacity(1 - .7 * light);
}

void UI_TutorLayer::ShowWindows(const QList<TutorLight>& open)
{
    constexpr double closing = .35, from = 160;
    const double time = m_since < 0 ? 1 : std::min(1., (m_since - m_closed) / closing);
    const double left = 1 - QEasingCurve(QEasingCurve::OutCubic).valueForProgress(time);
    if (std::exchange(m_ringCount, int(m_lit.size())) != m_lit.size())
        emit ringCountChanged();
    QList<Dimmer::Window> windows;
    for (const auto& light : open)
        if (light.isOpen)
            windows << Dimmer::Window { .rect = light.place, .light = 0 };
    for (int i = 0; i < m_lit.size(); ++i) {
        const double wide = rim + from * left;
        const QRectF window = m_lit[i].place.adjusted(-wide, -wide, wide, wide);
        windows << Dimmer::Window { .rect = window, .radius = corner + wide - rim, .isOpen = false };
        if (auto* ring = rings->childItems().value(i)) {
            ring->setPosition(window.topLeft());
            ring->setSize(window.size());
            ring->setProperty("radius", corner + wide - rim);
        }
    }
    maskLayer->setWindows(windows);
}

static const TutorLight* find(const QList<TutorLight>& lights, TutorLight::Use use)
{
    const auto found = std::find_if(lights.begin(), lights.end(), [=](auto& light) { return light.use == use; });
    return found == lights.end() ? nullptr : &*found;
}

void UI_TutorLayer::MoveHand(const QList<TutorLight>& lights)
{
    const auto* touch = find(lights, TutorLight::Touch);
    const auto* goal = find(lights, TutorLight::Goal);
    hand->setVisible(touch);
    if (!touch)
        return;
    loop().expect(1 / 30.); // the hand glides also for those who only watch
    QPointF tip = touch->place.center() + QPointF(0, touch->place.height() / 8);
    double light = between(m_since, .2, .4);
    if (goal) { // the hand shows the whole way, over and over
        const double time = std::fmod(m_since, 1.9);
        const QEasingCurve ease(QEasingCurve::InOutSine);
        tip += (goal->place.center() - tip) * ease.valueForProgress(between(time, .4, 1.4));
        light = between(time, .1, .4) - between(time, 1.4, 1.7);
    }
    const bool isLow = tip.y() + hand->height() > height(); // no room below: the hand comes from above
    const double away = goal ? 0 : 14 + 14 * std::cos(m_since * 2 * M_PI / .9);
    hand->setOpacity(light);
    hand->setRotation(isLow ? 160 : -20);
    hand->setPosition(tip + QPointF(-hand->width() / 2, isLow ? -away : away));
}

void UI_TutorLayer::PlaceDialog(const QList<TutorLight>& lights)
{
    constexpr double gap = 190; // room for the hand, and for what comes out of an item
    QRectF lit;
    for (const auto& light : lights)
        lit |= light.place;
    const double top = stage().safeArea().top() + 20, foot = height() - dialog->height() - 20;
    const double above = lit.top() - gap - dialog->height(), below = lit.bottom() + gap;
    const bool isPopup = !UISystem::Instance().IsBaseUI(m_window); // the speech mustn't cover a popup's own text
    const bool isBelow = below <= foot && (isPopup || above - top < foot - below);
    const double y = lit.isEmpty() ? foot / 2 : isBelow ? below : isPopup ? top : above;
    dialog->setPosition({ (width() - dialog->width()) / 2, std::clamp(y, top, foot) });
}
