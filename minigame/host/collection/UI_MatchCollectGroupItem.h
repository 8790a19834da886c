// A wall of the exhibition: the pictures of a group, and its chests, each where the bar stands when the chest opens.
#pragma once
#include "engine/drawing/Picture.h"
#include "minigame/host/collection/ExhibitionWall.h"
#include "minigame/host/collection/UI_MatchCollectChestItem.h"
#include "minigame/host/collection/UI_MatchCollectItem.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/surfaces/UiRibbon.h"

class UI_MatchCollectGroupItem : public Node {
    Q_OBJECT
    REF(ExhibitionWall, wall)
    REF(UiRibbon, t_title)
    REF(UiButton, btn_tip)
    REF(UiBar, collectPorgress)
    REF(QQuickItem, trans_group) // the pictures
    REF(QQuickItem, trans_chests)
    REF(Picture, visitor)
public:
    void SetData(const QString& id);

    void onCreated() override;

private:
    QList<UI_MatchCollectItem*> m_pictures;
    QList<UI_MatchCollectChestItem*> m_chests;
};
