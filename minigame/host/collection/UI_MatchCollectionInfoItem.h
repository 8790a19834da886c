// A picture of the exhibition, large, with its story. A picture that is still to come is a sketch with a padlock.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/surfaces/UiGoldFrame.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UI_MatchCollectionInfoItem : public Node {
    Q_OBJECT
    REF(UiText, t_title) // the picture's place in its group: "2/3"
    REF(UiGoldFrame, img_info)
    REF(UiRibbon, t_name)
    REF(QQuickItem, go_lock)
    REF(UiText, t_desc)
public:
    void SetData(const QString& picture, int index, int max);
};
