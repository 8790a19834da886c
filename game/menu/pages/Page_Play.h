// What the player comes home to: the picture of a finished chapter, before the first one Mill Lane at dusk, and the way to
// the next board.
#pragma once
#include "engine/Picture.h"
#include "game/menu/MenuPage.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/RedPoint.h"

class Page_Play : public MenuPage {
    Q_OBJECT
    REF(Picture, skin)
    REF(UiButton, btn_Start)
    REF(UiButton, btn_StarChest)
    REF(UiButton, btn_LevelChest)
    REF(RedPoint, starChestReady)
    REF(RedPoint, levelChestReady)
    Q_PROPERTY(QList<QQuickItem*> people MEMBER people)
public:
    QList<QQuickItem*> people; // they breathe
    void InitUI() override;
    void Refresh() override;
    void RefreshLanguageText() override;
    void TeachChests();
};
