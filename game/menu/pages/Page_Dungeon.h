// The events: a lane of the fair, with a stall for each that is open. At its end Mirel tells what comes next.
#pragma once
#include "engine/run/Steps.h"
#include "game/menu/MenuPage.h"
#include "game/menu/pages/FairStage.h"
#include "game/menu/pages/StallItem.h"

class Burst;

class Page_Dungeon : public MenuPage {
    Q_OBJECT
    REF(QQuickItem, layout) // a column
    REF(FairStage, stage)
    REF(Burst, confetti)
public:
    void InitUI() override;
    void Refresh() override;
    void RefreshLanguageText() override { Refresh(); }
    void OnEnter() override;
    void onEnabled() override;
    void onDisabled() override;

private slots:
    void GreetWhoeverStandsInTheMiddle();

private:
    struct Stand {
        const char* address;                   // of the stall's template
        std::function<MergeLevelType()> board; // none: it isn't open
        QPointer<StallItem> stall {};          // made when it first opens, and then it stays
    };
    Steps MakeStalls();
    Steps ShowCompleted();
    void GlideTo(const StallItem* stall);
    void RunInto(const StallItem* stall);

    QList<Stand> m_stands;
    MergeLevelType m_completed = MergeLevelType::none; // an expedition, and the player hasn't seen it here yet
    QPointer<StallItem> m_greeted;
};
