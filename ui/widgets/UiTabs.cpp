/*
 * Draws a bar of tabs with a sunny plate behind the chosen one. Arrange() places it all from the
 * tabs' shares, so while the choice changes the plate glides between tabs. The shelf below is
 * painted separately in updatePaintNode().
 */
#include "ui/widgets/UiTabs.h"
#include "engine/Picture.h"

REGISTER(UiTabs)

static constexpr double side = 8;

UiTabs::UiTabs(QQuickItem* parent) : UiChoice(parent)
{
    setFlag(ItemHasContents);
    setImplicitSize(908, 112);
    const auto paintPlate = [](QPainter& painter, const QRectF& rect) {
        const QRectF face = rect.adjusted(6, 6, -6, -11);
        paint::shadow(painter, rect, 32, 5, 10);
        paint::box(painter, rect, 32, palette().honey.lip);
        paint::box(painter, face, 26, paint::down(face, { { 0, palette().sunTop }, { 1, palette().sunFoot } }));
    };
    plate->Show({ "tabs plate", paintPlate, paint::shadowSpill(5, 10) });
}

void UiTabs::Arrange()
{
    // At least 1, so that an empty bar doesn't divide by zero.
    const double wide = (width() - 2 * side) / std::max<double>(1, tabs.size());
    double slid = 0;
    for (size_t i = 0; i < tabs.size(); ++i) {
        auto* tab = tabs[i];
        const bool lit = tab->share > .5;
        // The mean index, weighted by share: with four tabs on 908, each is 223 wide, and shares
        // 0, .5, .5, 0 give 1.5, which puts the plate at 8 + 223 * 1.5 + 4 = 346.5.
        slid += tab->share * i;
        tab->setPosition({ side + wide * i, 0 });
        tab->setSize({ wide, height() });
        tab->label->setPosition({ 16, lit ? -3. : 0. });
        tab->label->setSize({ wide - 32, height() });
        tab->label->Show(TextLook(labelOf(i),
            { .size = lit ? 42. : 38., .color = palette().ink, .weight = lit ? QFont::Bold : QFont::DemiBold }));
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
