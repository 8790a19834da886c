// The events: a lane of the fair, with a stall for each that is open. At its end Mirel tells what comes next.
#pragma once
#include "game/menu/MenuPage.h"
#include "game/menu/pages/DailyGoItem.h"
#include "game/menu/pages/FairStage.h"

class Page_Dungeon : public MenuPage {
    Q_OBJECT
    REF(QQuickItem, layout) // a column
    REF(FairStage, stage)
public:
    void onCreated() override;
    void InitUI() override;
    void Refresh() override;
    void RefreshLanguageText() override { Refresh(); }
    void OnEnter() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void InitDailyAcitve();

    QPointer<DailyGoItem> dailyGo;
};
