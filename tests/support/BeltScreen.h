// Andrew's kitchen on the screen, opened by a player who knows all lessons.
#pragma once
#include "game/board/controller/MergeController.h"
#include "game/board/view/MergeItem.h"
#include "game/seasons/quick/OrderQuicklyMergeManager.h"
#include "game/seasons/quick/UIPanel_RotateMerge.h"
#include "game/seasons/quick/UI_RotateMergeMoveItem.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

// Brings a main-line game to level 40, opens the belt panel and presses its start button, so that
// a test begins inside a run. The save data goes in before the restart, and the tutorial is closed
// before the panel opens. plates, wanted and at read the open panel, so they need open to have
// succeeded.
struct BeltScreen : MainlineTest {
    BeltScreen()
    {
        setClocks("2026-12-01T10:00:00Z");
        line().SetSaveDataFromFirestore(Json::Object { { "level", 40 } });
        restartGame();
        UI_TutorManager::Instance().CloseTutor();
        TopResourceManager::Make();
        open();
    }
    // ASSERT_TRUE leaves by a plain return, so it needs a void function like this one and can't
    // stand in the constructor.
    void open()
    {
        ASSERT_TRUE(OrderQuicklyMergeManager::ShowQuicklyMergePanel());
        run(4);
        panel = panels().TryGetUI<UIPanel_RotateMerge>("UIPanel_RotateMerge");
        ASSERT_TRUE(panel);
        click(panel->btn_start);
        run(.3);
    }
    QList<UI_RotateMergeMoveItem*> plates() const // those that the belt carries up, the topmost first
    {
        QList<UI_RotateMergeMoveItem*> found;
        // A plate counts when it is visible, at full scale and left of x 20. In Qt Quick y grows
        // downwards, so the smallest y is the topmost.
        for (auto* child : panel->trans_MoveItem->childItems())
            if (auto* plate = qobject_cast<UI_RotateMergeMoveItem*>(child);
                plate && plate->isVisible() && plate->scale() == 1 && plate->x() < 20)
                found << plate;
        std::ranges::sort(found, {}, &QQuickItem::y);
        return found;
    }
    // The dish that Andrew wants.
    QString wanted() const { return panel->trans_Order->source().section('[', 1).chopped(1); }
    QPointF at(BoardCell cell) const { return panel->mergeController->CanvasCenterOf(cell); }

    static UISystem& panels() { return UISystem::Instance(); }
    // Turns null when the panel is destroyed, where a plain pointer would dangle.
    QPointer<UIPanel_RotateMerge> panel;
};
