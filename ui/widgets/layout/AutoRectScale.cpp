/*
 * Sets the item's scale from its size and that of adaptRectTrans, and does so again when either
 * changes.
 */
#include "ui/widgets/layout/AutoRectScale.h"
#include "ui/widgets/layout/ScreenInsets.h"
#include "ui/widgets/motion/Nudge.h"

REGISTER(AutoRectScale)

void AutoRectScale::onCreated()
{
    for (auto* rect : { item(), adaptRectTrans.data() }) {
        connect(rect, &QQuickItem::widthChanged, this, &AutoRectScale::Fit);
        connect(rect, &QQuickItem::heightChanged, this, &AutoRectScale::Fit);
    }
    if (m_fixBannerH)
        connect(&ScreenInsets::Instance(), &ScreenInsets::changed, this, &AutoRectScale::Fit);
    Fit();
}

void AutoRectScale::Fit()
{
    // Avoids a division by zero; the size signals call Fit() again once there is a size.
    if (item()->width() <= 0 || item()->height() <= 0)
        return;
    const double wide = adaptRectTrans->width() / item()->width(), high = adaptRectTrans->height() / item()->height();
    // Ratios of 1.2 and 1 give a scale of 1.2 to cover and 1 to fit.
    item()->setScale(m_useBig ? std::max(wide, high) : std::min(wide, high));
    if (m_fixBannerH) {
        auto* nudge = Nudge::Of(item());
        nudge->shift.setY(ScreenInsets::Instance().BottomAdaptY_() / 2);
        nudge->update();
    }
}
