// Blocked accounts.
#include "app/savegame/Black_Board.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/UIPanel_LoginTip.h"
#include "ui/panels/UISystem.h"

struct BlackBoardTest : SavedGameTest {
    static Black_Board& blocks() { return Black_Board::Instance(); }
    static UISystem& panels() { return UISystem::Instance(); }
    static UIPanelBase* notice() { return panels().TryGetUI("UIPanel_BlackBoard"); }
    void hear(const QString& document)
    {
        blocks().OnReadFirestoreSuccess(document);
        run(2);
    }
};

TEST_F(BlackBoardTest, TheDocumentSaysWhatIsBlocked)
{
    struct {
        const char* document;
        bool all, cloud;
    } const cases[] {
        { R"({"block":1})", true, false },
        { "no document", true, false }, // can't be read: the block that is known holds
        { "[1]", true, false },
        { R"({"block":0,"block_local":1})", false, false },
        { R"({"block_local":"1"})", false, true },
        { R"({"block":"1","block_local":1})", true, false },
        { "{}", false, false },
        { R"({"block_local":1})", false, true },
        { "", false, false },
    };
    for (const auto& [document, all, cloud] : cases) {
        blocks().OnReadFirestoreSuccess(document);
        EXPECT_EQ(blocks().IsBlockAccount_All(), all) << document;
        EXPECT_EQ(blocks().IsBlockAccount_CanPlayLocal(), cloud) << document;
    }
    EXPECT_EQ(reports().count("Black Board Parse error!"), 2);
}

TEST_F(BlackBoardTest, TheNoticeStaysInFrontUntilTheBlockIsLifted)
{
    hear(R"({"block":1})");
    picture("blocked");
    kill();
    blocks().CheckBlockAccountData(); // before the cloud has said anything
    run(2);
    ASSERT_TRUE(notice());
    panels().HideUI(notice());
    run(2);
    ASSERT_TRUE(notice());

    UIPanelData_LoginTip meanwhile("Meanwhile", "", "OK");
    meanwhile.layer = UIShowLayer::Top; // the notice's own layer
    panels().ShowUI(meanwhile);
    run(2);
    EXPECT_TRUE(panels().IsFirstUI("UIPanel_BlackBoard"));
    click(stage().center() + QPointF(0, 900));
    click(findItem(notice(), "go"));
    run(1);
    EXPECT_EQ(reports().count("\"link\""), 1) << "the help desk";
    hear("{}");
    EXPECT_FALSE(notice());
    EXPECT_TRUE(panels().IsFirstUI("UIPanel_LoginTip"));
    click(findItem(panels().TryGetUI("UIPanel_LoginTip"), "okay"));
    run(1);
    EXPECT_FALSE(panels().HasUIInShow());
    EXPECT_EQ(logged, QStringList());
}
