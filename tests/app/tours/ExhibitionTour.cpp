/*
 * Wins a few jigsaw pictures and then looks at the exhibition's page, at the details of each
 * picture in each group, and at the panel for a won picture, the first time and again.
 */
#include "game/menu/HVPageView.h"
#include "minigame/host/collection/UIPanelData_Match_JigsawCollectionInfo.h"
#include "minigame/host/collection/UIPanelData_Match_JigsawGetCollection.h"
#include "minigame/package/levels/GlobalGameConfig.h"
#include "tests/app/tours/Languages.h"
#include "tests/minigame/host/WonPictures.h"

TEST_P(Languages, HaveRoomAtTheExhibition)
{
    const auto& groups = Match::GlobalGameConfig::GetConfig().mJigsawCollectGroupConfig_;
    // Two groups get a picture each, so the config needs at least two groups, and the second of
    // them at least two pictures.
    winPictures({ groups[0].mCollectProps_[0], groups[1].mCollectProps_[1] });
    HVPageView::SkipToPage(HVPageView::Book);
    run(1);
    does("touch UI_MainMenu/sections/tab2");
    look("page-book-exhibition", 3);
    show("UIPanel_Match_JigsawCollectionGuide");
    // The panel counts pictures from 1, but the list counts from 0: picture 3 has its name at
    // index 2.
    for (const auto& group : groups)
        for (int picture = 1; picture <= group.mCollectProps_.size(); ++picture)
            show(UIPanelData_Match_JigsawCollectionInfo(group.mId_, picture), '-' + group.mCollectProps_[picture - 1]);
    show(UIPanelData_Match_JigsawGetCollection(groups[0].mCollectProps_[0]));
    winPictures(groups[0].mCollectProps_, 2);
    show(UIPanelData_Match_JigsawGetCollection(groups[0].mCollectProps_[0]), "-again");
}
