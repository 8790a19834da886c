// The tile game as --drive opens it, played by touch alone.
#include "app/drive/Drive.h"
#include "engine/run/Random.h"
#include "minigame/host/game/Match_InGame.h"
#include "native/LocalNative.h"
#include "tests/support/Game.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include <QTemporaryDir>

struct PicnicByTouch : GameTest {
    QTemporaryDir folder;
    LocalNative native { folder.path() };
    const FaultLog faults;
    Drive drive { native, faults };

    QString end() { return drive.Answer("tiles")["end"].toQString(); }
    void play(bool well) // until the level is won or lost
    {
        while (end().isEmpty()) {
            const Json now = drive.Answer("tiles");
            std::map<std::string, int> tray;
            for (const auto& face : now["tray"].array())
                ++tray[face.toText()];
            const auto worth = [&](const Json& tile) { return tray[tile["face"].toText()] * (well ? 1 : -1); };
            const auto& tile = *std::ranges::max_element(now["free"].array(), {}, worth);
            drive.Answer(QString("touch %1 %2").arg(tile["x"].toInt()).arg(tile["y"].toInt()));
            run(.5);
        }
    }
    static int level() // which of the easy levels is played; 0: none of them
    {
        const auto* screen = UISystem::Instance().IsFirstUI<Match_InGame>("Match_InGame");
        for (int i = 0; i < 3; ++i)
            if (&screen->Game()->Group()
                == &Match::MatchLevelConfig::Load(Match::JigsawDifficulty::Easy, i)->mGroupsConfigList_[0])
                return i + 1;
        return 0;
    }
};

TEST_F(PicnicByTouch, BeginsALostLevelAgainAndGoesOnAfterAWonOne)
{
    chance().seed(1);
    UI_TutorManager::Instance().CloseTutor(); // a lesson would let only its own tiles be taken
    EXPECT_EQ(drive.Answer("picnic easy 1").write(), "{}");
    run(5);
    play(false);
    EXPECT_EQ(end(), "lost");
    run(5);
    EXPECT_EQ(end(), "");
    EXPECT_EQ(level(), 1);
    for (int tries = 0; end() != "won" && tries < 20; ++tries) {
        run(5);
        play(true);
    }
    EXPECT_EQ(end(), "won");
    run(5);
    EXPECT_EQ(end(), "");
    EXPECT_EQ(level(), 2);
    EXPECT_EQ(faults.lines, QStringList());
}
