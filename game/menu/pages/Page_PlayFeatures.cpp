#include "engine/data/Catalogue.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "engine/wiring/Guard.h"
#include "game/menu/pages/Page_Play.h"
#include "ui/widgets/motion/UiMotion.h"

// Shows a new button, or moves an old one to its new place. Where it has moved far, it takes no taps for a moment: they
// were meant for what stood there before.
static void putInPlace(HomeButton* button, double y, bool isNew)
{
    constexpr double seconds = .32, nudge = 50;
    if (!isNew && button->y() == y)
        return;
    const bool wasNear = !isNew && std::abs(button->y() - y) < nudge;
    if (isNew) {
        button->setPosition({ 24, y });
        button->setScale(0);
        motion::play(tw::scale(button, 1, seconds, QEasingCurve::OutBack), button);
    } else
        motion::play(tw::y(button, y, seconds, QEasingCurve::OutCubic), button);
    if (wasNear)
        return;
    button->setEnabled(false);
    loop().after(seconds + LastClick::burst, button, [=] { button->setEnabled(true); });
}

static void leave(HomeButton* button)
{
    button->setEnabled(false);
    motion::play(tw::scale(button, 0, .2, QEasingCurve::InQuad), button)->completed = [=] { destroyItem(button); };
}

using Column = QList<std::pair<HomeButton*, bool>>; // the buttons from top to foot, and whether each is new

constexpr double top = 20, buttonHeight = 160; // room for the dot above, and for the name below

static double rowHeight(const QQuickItem* side, const Column& buttons)
{
    constexpr double wide = 200, close = 186; // closer, if that makes room for one more button
    const double fits = (side->height() - top - buttonHeight) / std::max<double>(1, buttons.size() - 1);
    return fits < close ? wide : std::min(fits, wide);
}

static void lineUp(QQuickItem* side, const Column& buttons, double row)
{
    double y = top;
    for (const auto& [button, isNew] : buttons) {
        putInPlace(button, y, isNew);
        y += row;
    }
    side->setProperty("contentHeight", y - row + buttonHeight);
}

void Page_Play::RefreshFeatures()
{
    const auto& all = HomeFeature::All();
    m_features.resize(all.size());
    Column columns[2];
    for (int i = 0; i < all.size(); ++i)
        guard("a button of the home page", [&] {
            const auto& feature = all[i];
            auto& button = m_features[i];
            if (!feature.IsOnPage()) {
                if (button)
                    leave(std::exchange(button, {}));
                return;
            }
            const bool isNew = !button;
            const bool isLeft = feature.place == HomeFeature::Left;
            auto* side = isLeft ? leftSide.get() : rightSide.get();
            if (isNew) {
                button = qobject_cast<HomeButton*>(
                    catalogue().make("HomeButton", side->property("contentItem").value<QQuickItem*>()));
                button->onClick = [this, i] {
                    RefreshFeatures(); // the feature may have ended since the last second
                    if (m_features[i])
                        HomeFeature::All()[i].open();
                };
            }
            button->Show(feature);
            columns[isLeft ? 0 : 1] << std::pair(button, isNew);
        });
    const auto& [left, right] = columns;
    const double row = std::min(rowHeight(leftSide, left), rowHeight(rightSide, right)); // both sides stand level
    lineUp(leftSide, left, row);
    lineUp(rightSide, right, row);
}
