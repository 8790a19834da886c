#include "engine/Catalogue.h"
#include "engine/Guard.h"
#include "engine/Loop.h"
#include "engine/Scene.h"
#include "game/menu/pages/Page_Play.h"
#include "ui/widgets/motion/UiMotion.h"

// It comes, or makes room. A finger that was on its way there meant another one.
static void putInPlace(HomeButton* button, double y, bool isNew)
{
    constexpr double seconds = .32;
    if (!isNew && button->y() == y)
        return;
    if (isNew) {
        button->setPosition({ 24, y });
        button->setScale(0);
        motion::play(tw::scale(button, 1, seconds, QEasingCurve::OutBack), button);
    } else
        motion::play(tw::y(button, y, seconds, QEasingCurve::OutCubic), button);
    button->setEnabled(false);
    loop().after(seconds + LastClick::burst, button, [=] { button->setEnabled(true); });
}

static void leave(HomeButton* button)
{
    button->setEnabled(false);
    motion::play(tw::scale(button, 0, .2, QEasingCurve::InQuad), button)->completed = [=] { destroyItem(button); };
}

using Column = QList<std::pair<HomeButton*, bool>>; // whether each is new

static void lineUp(QQuickItem* side, const Column& buttons)
{
    constexpr double top = 20, height = 160, wide = 200, close = 186; // a dot stands out at the top, a name at the foot
    const double fits = (side->height() - top - height) / std::max<double>(1, buttons.size() - 1);
    const double row = fits < close ? wide : std::min(fits, wide); // closer, where that shows one more of them whole
    double y = top;
    for (const auto& [button, isNew] : buttons) {
        putInPlace(button, y, isNew);
        y += row;
    }
    side->setProperty("contentHeight", y - row + height);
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
            if (!feature.IsShown()) {
                if (button)
                    leave(std::exchange(button, {}));
                return;
            }
            const bool isNew = !button;
            auto* side = feature.side == HomeFeature::Left ? leftSide.get() : rightSide.get();
            if (isNew) {
                button = qobject_cast<HomeButton*>(
                    catalogue().make("HomeButton", side->property("contentItem").value<QQuickItem*>()));
                button->onClick = [this, i] {
                    RefreshFeatures(); // it may have ended since the last second
                    if (m_features[i])
                        HomeFeature::All()[i].open();
                };
            }
            button->Show(feature);
            columns[feature.side] << std::pair(button, isNew);
        });
    lineUp(leftSide, columns[HomeFeature::Left]);
    lineUp(rightSide, columns[HomeFeature::Right]);
}
