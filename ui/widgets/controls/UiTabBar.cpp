/*
 * Lays the tabs side by side, the chosen one wide and the others equal in what is left, and paints
 * the wood and the plate. Arrange() works from the shares, so the same code serves a tab at rest
 * and one on its way: widths, heights and scales lie between a small and a large value. UiChoice
 * calls it again for each step of a glide.
 */
#include "ui/widgets/controls/UiTabBar.h"
#include "engine/drawing/Picture.h"
#include "ui/widgets/paint/UiPart.h"
#include "ui/widgets/surfaces/UiDot.h"
#include "ui/widgets/words/UiTitle.h"

REGISTER(UiTabBar)

constexpr double chosenWidth = 264, rise = 36;

static double between(double small, double large, double share) { return small + (large - small) * share; }

static void paintPlate(QPainter& painter, const QRectF& rect)
{
    const QRectF whole = rect.adjusted(0, 0, 0, 50), face = whole.adjusted(7, 7, -7, 0); // both go on below the screen
    paint::shadow(painter, whole, 46, 0, 14);
    paint::box(painter, whole, 46, palette().bark);
    paint::box(painter, face, 40, paint::down(rect, { { 0, palette().cardTop }, { 1, palette().sunLow } }));
}

static UiLook LineLook()
{
    return { "tab line",
        [](QPainter& painter, const QRectF& rect) { paint::box(painter, rect, 2, palette().groove); } };
}

UiTabBar::UiTabBar(QQuickItem* parent) : UiChoice(parent)
{
    setImplicitSize(1080, usualHeight);
    plate->Show({ "tab bar plate", paintPlate, { 14, 14, 14, 0 } });
}

// at() throws for an index without a tab, so the labels must be set first.
QQuickItem* UiTabBar::PictureOf(int tab) const { return tabs.at(size_t(tab))->icon; }

void UiTabBar::Arrange()
{
    // With five tabs on 1080, the small ones get (1080 - 264) / 4 = 204. Halfway between two tabs
    // both are 234 wide, and the sum is still 1080. With a single tab the divisor is 1 instead of
    // 0.
    const double usual = (width() - chosenWidth) / std::max<double>(1, tabs.size() - 1);
    double x = 0, plateX = 0, before = 1;
    for (size_t i = 0; i < tabs.size(); ++i) {
        const auto& tab = *tabs[i];
        const double share = tab.share, wide = between(usual, chosenWidth, share);
        const bool isLarge = share > .5; // on its way, a tab is drawn as at its end, but scaled
        const double side = isLarge ? 166 : 104, letters = isLarge ? 46 : 32;
        tabs[i]->setPosition({ x, 0 });
        tabs[i]->setSize({ wide, usualHeight });
        tab.icon->setSource(icons().value(i));
        tab.icon->setSize({ side, side });
        tab.icon->setPosition({ (wide - side) / 2, between(68, 19, share) - side / 2 });
        // Makes the change at .5 seamless: the icon is seen 135 large there, be it 104 scaled up
        // or 166 scaled down. As it scales about its middle, its place needs no correction.
        tab.icon->setScale(between(104, 166, share) / side);
        tab.label->setSize({ (isLarge ? chosenWidth : usual) - 16, 64 });
        tab.label->setPosition({ (wide - tab.label->width()) / 2, between(109, 98, share) });
        tab.label->setScale(between(32, 46, share) / letters);
        tab.label->SetPx(letters);
        tab.label->SetOutline(isLarge ? 4 : 3);
        tab.label->SetEdge(palette().bark);
        tab.badge->setPosition({ wide / 2 + between(38, 68, share), 10 });
        tab.line->setPosition({ -2, 32 });
        tab.line->setSize({ 4, 110 });
        // Fades with the share of this tab and of the one on its left, so there is no line on
        // either side of the chosen tab. The first tab has none either, because `before` starts at
        // 1.
        tab.line->setOpacity(.6 * std::max(0., 1 - share - before));
        tab.line->Show(LineLook());
        // The sum of places weighted by share: with the first two tabs at .5 each, at 0 and 234,
        // the plate stands at 117.
        plateX += share * x;
        x += wide;
        before = share;
    }
    plate->setPosition({ plateX, -rise });
    // The added rise makes up for the raised top, so the plate still ends at the item's lower
    // edge.
    plate->setSize({ chosenWidth, height() + rise });
}

QSGNode* UiTabBar::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    return paintedNode(old, this, "tab bar", { 0, 34, 0, 0 }, [this](QPainter& painter) {
        const QRectF rect = boundingRect(), wood = rect.adjusted(0, 5, 0, 0);
        paint::shadow(painter, rect.adjusted(-60, 0, 60, 60), 0, 0, 34);
        paint::box(painter, rect, 0, palette().bark);
        paint::box(painter, wood, 0,
            paint::down(wood,
                { { 0, palette().woodLight.lighter(108) }, { .08, palette().woodLight.darker(108) },
                    { 1, palette().wood.darker(112) } }));
    });
}
