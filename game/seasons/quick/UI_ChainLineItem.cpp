#include "game/seasons/quick/UI_ChainLineItem.h"
#include "engine/run/Tween.h"

REGISTER(UI_ChainLineItem)

void UI_ChainLineItem::SetData(const QString& iconName, bool isShowArrow)
{
    go_Arrow->setVisible(isShowArrow);
    if (iconName == std::exchange(m_iconName, iconName))
        return;
    setObjectName(iconName);
    tw::kill(trans_Icon);
    const auto story = tw::sequence();
    story->append(tw::scale(trans_Icon, 0, .2))
        .call([this] { trans_Icon->setSource("Items[" + m_iconName + "]"); })
        .append(tw::scale(trans_Icon, 1, .5, QEasingCurve::OutBack));
    tw::play(story, trans_Icon);
}
