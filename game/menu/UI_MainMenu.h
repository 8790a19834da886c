// What the player comes home to: the town square with its market stall, and the way to the next board.
#pragma once
#include "ui/panels/UIPanelBase.h"

class UiButton;

class UI_MainMenu : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    REF(UiButton, btn_Start)
    REF(UiButton, btn_StarChest)
    REF(UiButton, btn_LevelChest)
    REF(QQuickItem, starChestReady)
    REF(QQuickItem, levelChestReady)
    Q_PROPERTY(QList<QQuickItem*> people MEMBER people)
public:
    QList<QQuickItem*> people; // they breathe
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    void RefreshChests();
    void TeachChests();
};
