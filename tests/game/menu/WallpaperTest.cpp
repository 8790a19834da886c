// The pictures that the home page can wear: who may wear which, and the gallery where they hang.
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "tests/game/mainline/Mainline.h"

struct WallpaperTest : MainlineTest {
    static ChooseSkinSystem& skins() { return ChooseSkinSystem::Instance(); }
    static void reach(int level, bool completeAll = false)
    {
        line().SetSaveDataFromFirestore(Json::Object { { "level", level }, { "completeAll", completeAll } });
    }
    static void finishLevel()
    {
        while (!line().leftTaskIdList().isEmpty()) {
            const QString id = line().leftTaskIdList().first();
            emptyBoard();
            bring(id);
            ASSERT_TRUE(line().CompleteTask(id));
        }
        ASSERT_TRUE(line().CompleteLevel());
    }
};

TEST_F(WallpaperTest, OnlyWhatIsWonCanBeWorn)
{
    EXPECT_EQ(skins().ReturnUnLockSkinList(), QStringList("chapter00_Skin"));
    for (const char* name : { "chapter01_Skin", "halloween_Skin", "nonsense" }) {
        skins().SetSkinByName(name);
        EXPECT_EQ(skins().curSkinName(), "chapter00_Skin") << name;
    }
    reach(11);
    int usable = 0;
    const QStringList all = skins().ReturnAllSkinList(&usable);
    EXPECT_EQ(all.mid(0, usable), QStringList({ "chapter00_Skin", "chapter01_Skin", "chapter02_Skin" }));
    EXPECT_EQ(all.size(), ChapterData::All().size());
    skins().SetSkinByName("chapter01_Skin");
    restartGame();
    EXPECT_EQ(skins().curSkinName(), "chapter01_Skin");

    reach(ChapterData::All().last().maxLevel);
    EXPECT_FALSE(skins().ReturnUnLockSkinList().contains(ChapterData::All().last().picture));
    reach(ChapterData::All().last().maxLevel, true); // the town is finished
    EXPECT_EQ(skins().ReturnUnLockSkinList().size(), ChapterData::All().size());
}

TEST_F(WallpaperTest, AChaptersEndWinsItsPictureAndMakesItNews)
{
    reach(4);
    finishLevel();
    EXPECT_EQ(skins().curSkinName(), "chapter00_Skin");
    EXPECT_FALSE(skins().HasNews());
    finishLevel();
    EXPECT_EQ(skins().curSkinName(), "chapter01_Skin");
    restartGame();
    EXPECT_TRUE(skins().IsNew("chapter01_Skin"));
    skins().SetSeen();
    restartGame();
    EXPECT_FALSE(skins().HasNews());
    EXPECT_EQ(skins().curSkinName(), "chapter01_Skin");
}

TEST_F(WallpaperTest, AFestivalPaysItsPictureOnce)
{
    skins().SetFestivalSkin(MergeLevelType::mainLine);
    EXPECT_EQ(skins().curSkinName(), "chapter00_Skin");
    skins().SetFestivalSkin(MergeLevelType::lover);
    skins().SetFestivalSkin(MergeLevelType::daily8);
    EXPECT_EQ(skins().curSkinName(), "daily8_Skin");
    skins().SetSkinByName("chapter00_Skin");
    skins().SetFestivalSkin(MergeLevelType::lover);
    EXPECT_EQ(skins().curSkinName(), "chapter00_Skin") << "it was won before";
    restartGame();
    EXPECT_EQ(skins().ReturnUnLockSkinList(), QStringList({ "chapter00_Skin", "valentine_Skin", "daily8_Skin" }));

    SaveUtils::SetString("ChooseFestivalSkin", R"(["valentine_Skin","dai)"); // the phone's memory is old
    restartGame();
    EXPECT_EQ(skins().ReturnUnLockSkinList(), QStringList({ "chapter00_Skin", "valentine_Skin" }));
}

TEST_F(WallpaperTest, TheCloudCopyBringsWhatWasWon)
{
    skins().SetFestivalSkin(MergeLevelType::lover);
    const Json copy = skins().GetSaveDataToFirestore();
    EXPECT_EQ(copy.write(), R"({"curName":"valentine_Skin","festivalSkin":"[\"valentine_Skin\"]"})");
    pickUp(1);
    restartGame();
    EXPECT_EQ(skins().GetSaveDataToFirestore()["festivalSkin"].toQString(), "[]");
    for (const Json& empty : { Json(), Json(Json::Object()) })
        skins().SetSaveDataFromFirestore(empty);
    EXPECT_EQ(skins().curSkinName(), "chapter00_Skin");
    skins().SetSaveDataFromFirestore(copy);
    skins().SetSaveDataFromFirestore(Json::Object { { "curName", "chapter00_Skin" }, { "festivalSkin", "[]" } });
    restartGame();
    EXPECT_EQ(skins().curSkinName(), "chapter00_Skin");
    EXPECT_EQ(skins().ReturnUnLockSkinList(), QStringList({ "chapter00_Skin", "valentine_Skin" }));
}

TEST_F(WallpaperTest, EveryPictureHasItsStory)
{
    QStringList names = skins().ReturnAllSkinList();
    for (int board = 0; board <= int(MergeLevelType::daily8); ++board)
        if (const QString name = ChooseSkinSystem::SkinOf(MergeLevelType(board)); !name.isEmpty())
            names << name;
    for (const QString& name : names)
        for (const QString& text :
            { skins().GetSkinTitle(name), skins().GetSkinDescStory(name), skins().GetLockDesc(name) })
            EXPECT_TRUE(!text.isEmpty() && !text.contains('/')) << name.toStdString() << text.toStdString();
    EXPECT_EQ(skins().GetSkinTitle("chapter02_Skin"), "First Cup");
    EXPECT_EQ(skins().GetSkinDescStory("nonsense"), "");
}
