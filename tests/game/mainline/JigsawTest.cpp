// The chapter's picture after a level's end, played by touch.
#include "engine/drawing/Label.h"
#include "engine/drawing/Picture.h"
#include "game/mainline/panels/chapter/JigsawPiece.h"
#include "game/mainline/panels/chapter/UIPanel_Jigsaw.h"
#include "game/menu/UI_MainMenu.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiTitle.h"

struct JigsawTest : MainlineTest {
    void finishLevels(int last)
    {
        for (int level = 1; level <= last; ++level) {
            while (!line().leftTaskIdList().isEmpty()) {
                emptyBoard();
                const QString id = line().leftTaskIdList().first();
                for (const auto& item : TaskGoalsDefinition::Find(id)->needItemList)
                    for (int i = 0; i < item.num; ++i)
                        put(*board().TryGetNearEmptyGrid({ 1, 1 }), item.name);
                ASSERT_TRUE(line().CompleteTask(id));
            }
            ASSERT_TRUE(line().CompleteLevel());
        }
        run(1);
        panels.HideAllUI(); // closes the popup with the level's prizes
        run(2);
        panels.ShowUI(UIPanelDataBase("UIPanel_Jigsaw", UIShowLayer::TopPopup));
        run(.2);
        panel = panels.TryGetUI<UIPanel_Jigsaw>("UIPanel_Jigsaw");
        ASSERT_TRUE(panel);
    }
    int uncovered() const
    {
        int count = 0;
        for (const auto* child : panel->jigsawRoot->childItems())
            count += qobject_cast<const JigsawPiece*>(child) && (!child->isVisible() || child->opacity() < .01);
        return count;
    }
    bool isOnScreen(const QQuickItem* item) const
    {
        return QRectF(QPointF(), stage().canvas->size()).contains(centerOf(item));
    }

    UISystem& panels = UISystem::Instance();
    QPointer<UIPanel_Jigsaw> panel;
};

TEST_F(JigsawTest, EachLevelUncoversItsPieces)
{
    finishLevels(2);
    EXPECT_EQ(uncovered(), 5);
    run(1);
    picture("jigsaw-banner");
    run(3.6);
    EXPECT_EQ(uncovered(), 10);
    EXPECT_FALSE(isOnScreen(panel->btn_Continue));
    run(3);
    EXPECT_TRUE(isOnScreen(panel->t_Episode));
    picture("jigsaw-level");

    int seen = 0;
    UIPanel_Jigsaw::pictureSeen().listen(nullptr, [&] { ++seen; });
    click(panel->btn_Continue);
    click(panel->btn_Continue);
    run(3);
    EXPECT_EQ(seen, 1);
    EXPECT_FALSE(panel);
    EXPECT_TRUE(panels.TryGetUI("UI_MainMenu"));
}

TEST_F(JigsawTest, ATapHurriesIt)
{
    finishLevels(1);
    run(1);
    click(stage().center());
    run(1.2);
    EXPECT_EQ(uncovered(), 5);
    EXPECT_TRUE(isOnScreen(panel->btn_Continue));
}

TEST_F(JigsawTest, TheLastLevelOfAChapterTellsItsStory)
{
    finishLevels(5);
    EXPECT_EQ(uncovered(), 20);
    run(6.5);
    EXPECT_EQ(uncovered(), 25);
    EXPECT_TRUE(panel->t_desc->isTyping());
    click(panel->btn_SkipStory);
    run(1.3);
    EXPECT_TRUE(isOnScreen(panel->btn_Continue));
    EXPECT_FALSE(isOnScreen(panel->t_Episode));
    EXPECT_EQ(panel->prizes->childItems().size(), TaskGoalsDefinition::Find("5_final")->ChapterRewardList.size());
    const auto* lowest = panel->jigsawRoot->childItems().last();
    EXPECT_LT(lowest->mapRectToItem(stage().canvas, lowest->boundingRect()).bottom(),
        panel->go_Story->mapToItem(stage().canvas, {}).y())
        << "the story stands beside the pieces just won";
    picture("jigsaw-chapter");

    click(panel->btn_Continue);
    run(3);
    const auto* home = panels.TryGetUI<UI_MainMenu>("UI_MainMenu");
    ASSERT_TRUE(home);
    EXPECT_EQ(home->pagePlay->skin->source(), "chapter01_Skin");
    picture("home-chapter");
}
