// A picture of the exhibition large, with its story; one that is still to come is a sketch under lock.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/surfaces/UiGoldFrame.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UI_MatchCollectionInfoItem : public Node {
    Q_OBJECT
    REF(UiText, t_title) // its place among the others
    REF(UiGoldFrame, img_info)
    REF(UiRibbon, t_name)
    REF(QQuickItem, go_lock)
    REF(UiText, t_desc)
public:
    void SetData(const QString& picture, int index, int max);
};
