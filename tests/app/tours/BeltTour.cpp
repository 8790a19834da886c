/*
 * Walks through Andrew's belt game in each language and checks that its texts have room. The first
 * test shows the offers and the tip by themselves. The second plays a whole round, from the menu
 * through a pause to the last dish and the prize, and ends back on the board.
 */
#include "base/Localization.h"
#include "game/seasons/quick/UIPanelData_WatchAD.h"
#include "game/seasons/quick/UIPanel_RotateMerge.h"
#include "tests/app/tours/Languages.h"

TEST_P(Languages, HaveRoomAtAndrewsBelt)
{
    const auto offer = [](const char* title, const char* text) {
        return UIPanelData_WatchAD(Localization::Translate(title), Localization::Translate(text), 120, "", {}, {});
    };
    show(offer("MiniEvent/Title", "MiniEvent/NoItem/Content"), "-goods");
    show(offer("MiniEvent/Tip/Title", "MiniEvent/Tip/Content"), "-time");
    show("UIPanel_PlayQuicklyMergeTips");
}

TEST_P(Languages, HaveRoomInAndrewsKitchen)
{
    does("open quickly_rotate");
    look("belt-menu", 4);
    does("touch UIPanel_RotateMerge/begin");
    look("belt", 9);
    does("touch UIPanel_RotateMerge/leaves");
    look("belt-pause");
    does("touch UIPanel_RotateMerge/begin");
    auto* kitchen = panels().TryGetUI<UIPanel_RotateMerge>("UIPanel_RotateMerge");
    ASSERT_TRUE(kitchen);
    run(1);
    while (!kitchen->t_thanks->isVisible()) { // serves Andrew all that he wants
        // The wanted dish is read from the picture of the order: what follows its first '[',
        // without the last character.
        const auto dish = MergeItemData::Create(kitchen->trans_Order->source().section('[', 1).chopped(1));
        MergeMapData::Open()->ChangeItemData({ 1, 1 }, dish);
        kitchen->mergeController->SetCurrentSelectData(dish);
        run(1.5);
    }
    look("belt-won", 0);
    // The round shows its own thanks, so both wordings are put in by hand and measured.
    for (const char* thanks : { "MiniEvent/Won", "MiniEvent/WonLast" }) {
        kitchen->t_thanks->SetText(Localization::Translate(thanks, { "88" }));
        run(.1);
        expectRoomFor(kitchen->t_thanks->text(), thanks);
    }
    run(2);
    close(); // the popup with the prize
    run(10);
    ASSERT_TRUE(waitFor([] { return panels().IsFirstUI("UIPanel_Merge"); }));
    look("belt-rests");
}
