#include "ui/widgets/words/UiTitle.h"
#include "engine/scene/Node.h"

REGISTER(UiTitle)

UiTitle::UiTitle(QQuickItem* parent) : UiText(parent)
{
    const QSignalBlocker quiet(this);
    SetPx(46);
    SetColor(Qt::white);
    SetWeight(QFont::Bold);
    SetAlignment(Qt::AlignCenter);
    SetShrinks(true);
}

paint::Lettering UiTitle::lettering() const
{
    auto lettering = UiText::lettering();
    lettering.outline = outline();
    lettering.edge = edge();
    return lettering;
}

QMarginsF UiTitle::spill() const { return UiText::spill() + QMarginsF(1, 1, 1, 2) * std::ceil(outline()); }
