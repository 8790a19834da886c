// What the player comes home to: the picture of a finished chapter, before the first one Mill Lane at dusk, and the way to
// the next board.
#pragma once
#include "base/Saved.h"
#include "engine/Picture.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/RedPoint.h"

class UI_MainMenu : public UIPanelBase {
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
    void OnInitUI() override;
    Steps OnShowUI() override;

    static Saved<QString> curSkinName() // the picture that the page wears
    {
        return Saved<QString>("SaveKey_ChooseSkin", "chapter00_Skin");
    }

private:
    void TeachChests();
};
