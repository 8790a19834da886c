/*
 * Shows a row of page dots with a larger, filled one sliding over them, and ties them to a
 * carousel. RefreshToggles() links both ways: a chosen dot moves the window, and the window's
 * index change chooses the dot. Arrange() computes all places from the tabs' shares.
 */
#include "ui/widgets/controls/ToggleView.h"
#include "ui/widgets/paint/UiPart.h"
#include "ui/widgets/scroll/AutoScrollWindow.h"

REGISTER(ToggleView)

constexpr double step = 56, small = 26, large = 38, reach = 110; // reach: a finger is larger than a dot

static UiLook DotLook(const char* key, const QColor& rim, const QColor& top, const QColor& foot)
{
    return { key,
        [=](QPainter& painter, const QRectF& rect) {
            paint::shadow(painter, rect, rect.width() / 2, 3, 8);
            paint::slab(painter, rect, rect.width() / 2, rim, top, foot, 4, 4);
        },
        paint::shadowSpill(3, 8) };
}

ToggleView::ToggleView(QQuickItem* parent) : UiChoice(parent)
{
    const auto& c = palette();
    setImplicitHeight(large);
    plate->Show(DotLook("page here", c.bark, c.sunTop, c.honey.base));
    plate->setSize({ large, large });
    // Above the small dots, because it covers the one of the current page.
    plate->setZ(1);
}

void ToggleView::SetPageCount(int count)
{
    // The labels are empty; only their number counts, as it makes one tab for each page.
    SetLabels(QStringList(count, QString()));
    setImplicitWidth(step * count);
}

void ToggleView::RefreshToggles(AutoScrollWindow* window, int count)
{
    SetPageCount(count);
    Choose(window->CurrentIndex());
    // The window may be destroyed before the dots, hence the QPointer.
    onChange = [window = QPointer(window)](int page) {
        if (window)
            window->MoveToIndex(page);
    };
    // Without this, each further call for the same window would add another listener.
    window->OnIndexChange.forget(this);
    window->OnIndexChange.listen(this, [this](int page) { Choose(page); });
}

void ToggleView::Arrange()
{
    const auto& c = palette();
    double slid = 0;
    for (size_t i = 0; i < tabs.size(); ++i) {
        slid += tabs[i]->share * i;
        // At a height of 38 this gives -36: the touch area sticks out above and below the row by
        // that much.
        tabs[i]->setPosition({ step * i, (height() - reach) / 2 });
        tabs[i]->setSize({ step, reach });
        tabs[i]->line->Show(DotLook("page", c.bark, c.grooveFoot, c.cardFoot));
        tabs[i]->line->setSize({ small, small });
        tabs[i]->line->setPosition({ (step - small) / 2, (reach - small) / 2 });
    }
    // For the third page at rest, slid is 2 and x is 56 * 2 + (56 - 38) / 2 = 121.
    plate->setPosition({ step * slid + (step - large) / 2, (height() - large) / 2 });
    plate->setVisible(!tabs.empty());
}
