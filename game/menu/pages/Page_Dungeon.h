// The events page: a lane of the fair, with a stall for each open event. At its end Mirel tells what comes next.
#pragma once
#include "engine/run/Steps.h"
#include "game/menu/MenuPage.h"
#include "game/menu/pages/FairStage.h"
#include "game/menu/pages/StallItem.h"

class Burst;

class Page_Dungeon : public MenuPage {
    Q_OBJECT
    REF(QQuickItem, layout) // the column of stalls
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
        const char* address;                   // the address of the stall's template
        std::function<MergeLevelType()> board; // the event's board; none: there is no stall now
        QPointer<StallItem> stall {};          // made when the event first opens, and then kept
    };
    Steps MakeStalls();
    Steps ShowCompleted();
    void GlideTo(const StallItem* stall);
    void RunInto(const StallItem* stall);

    QList<Stand> m_stands;
    MergeLevelType m_completed = MergeLevelType::none; // the expedition that was completed, until its stall has closed
    QPointer<StallItem> m_greeted;
};
