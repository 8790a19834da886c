/*
 * Lays out tabs of equal width and slides the plate under them. A tab's place follows from its
 * index alone; the shares move the plate and decide which label looks lit. UiChoice calls
 * Arrange() when shares, labels or the size change.
 */
#include "ui/widgets/controls/UiTabs.h"
#include "engine/drawing/Picture.h"
#include "ui/widgets/paint/UiPart.h"
#include "ui/widgets/surfaces/UiDot.h"
#include "ui/widgets/words/UiTitle.h"

REGISTER(UiTabs)

constexpr double side = 8;

UiTabs::UiTabs(QQuickItem* parent) : UiChoice(parent)
{
    setImplicitSize(908, 112);
    const auto paintPlate = [](QPainter& painter, const QRectF& rect) {
        paint::shadow(painter, rect, 32, 5, 10);
        paint::slab(painter, rect, 32, palette().honey.lip, palette().sunTop, palette().sunFoot);
    };
    plate->Show({ "tabs plate", paintPlate, paint::shadowSpill(5, 10) });
}

void UiTabs::Arrange()
{
    const double wide = (width() - 2 * side) / std::max<double>(1, tabs.size());
    double slid = 0;
    for (size_t i = 0; i < tabs.size(); ++i) {
        const auto& tab = *tabs[i];
        // The look can't be halfway, so it switches once a tab has more than half of the share.
        const bool lit = tab.share > .5;
        // Gives the plate's place in tabs: shares of .6 on tab 2 and .4 on tab 3 make 2.4. With
        // four tabs on 908, each 223 wide, the plate then starts at 8 + 535.2 + 4 = 547.2.
        slid += tab.share * i;
        tabs[i]->setPosition({ side + wide * i, 0 });
        tabs[i]->setSize({ wide, height() });
        tab.label->setPosition({ 16, lit ? -4. : 0. });
        tab.label->setSize({ wide - 32, height() });
        tab.label->SetPx(lit ? 42 : 38);
        tab.label->SetWeight(lit ? QFont::Bold : QFont::DemiBold);
        tab.label->SetColor(lit ? palette().ink : palette().bark);
        tab.label->SetOutline(0);
        tab.badge->setPosition({ wide - 52, -8 });
    }
    plate->setPosition({ side + wide * slid + 4, 8 });
    plate->setSize({ wide - 8, height() - 17 });
}

QSGNode* UiTabs::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    return paintedNode(old, this, "tabs", {}, [this](QPainter& painter) {
        paint::box(painter, boundingRect(), 40, palette().shelfRim);
        paint::box(painter, boundingRect().adjusted(0, 5, 0, 0), 38, palette().shelf);
    });
}
