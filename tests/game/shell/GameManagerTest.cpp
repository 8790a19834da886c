/*
 * Checks what the game's manager decides and says: how long the player was online, whether a
 * banner shows, how a discount reads and which picture is shown. Several answers are settled at
 * the start of a game, so the tests call restart() to have them made anew from what was saved. The
 * picture test runs against a small web server of its own and waits for its answer.
 */
#include "game/shell/GameManager.h"
#include "base/LanguageManager.h"
#include "engine/data/DataFolder.h"
#include "engine/drawing/Picture.h"
#include "engine/run/AppPause.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/core/content/DownLoadTextureAssetSO.h"
#include "tests/support/SavedGame.h"
#include "tests/support/WebServer.h"
#include <QBuffer>

struct Manager : SavedGameTest {
    static GameManager& manager() { return GameManager::Instance(); }
    // Sends the signal that the app sends when it goes to the background or comes back; no time
    // passes by it.
    static void pause(bool on) { appPause().changed(on); }
};

TEST_F(Manager, OnlineTimeRunsWithoutPauses)
{
    manager();
    run(2.75);
    // Only whole seconds are told, so 2.75 gives 2.
    EXPECT_EQ(manager().GetOnlineSeconds(), 2);
    run(2.75);
    pause(true);
    // None of these hundred seconds may be counted.
    run(100);
    pause(false);
    run(1.5);
    EXPECT_EQ(manager().GetOnlineSeconds(), 5);
    restart();
    EXPECT_EQ(manager().GetOnlineSeconds(), 5);
}

TEST_F(Manager, APauseBeforeThePhoneIsThereLosesNoOnlineTime)
{
    manager();
    run(5.5);
    EXPECT_EQ(manager().GetOnlineSeconds(), 5);
    restart();
    // From here on the new bridge has no phone behind it, and the pause below falls into that
    // time.
    SetNativeSide(nullptr);
    single<Quelto::BraxoSdk_Android>().CreateBridge();
    manager();
    run(2.5);
    pause(true);
    pause(false);
    SetNativeSide(&phone());
    single<Quelto::BraxoSdk_Android>().CreateBridge();
    run(1.5);
    EXPECT_EQ(manager().GetOnlineSeconds(), 6);
}

TEST_F(Manager, ABannerComesFromALevelOnThatIsSetFromAfar)
{
    // The rule must be in place before manager() is first asked after the restart, because the
    // decision is made only once.
    const auto shows = [this](const char* rule, int level) {
        restart();
        phone().settings.Set("remoteConfig", Json::Object { { "BannerAD", rule } });
        PlayerData::Instance().curLevelIndex = level;
        return manager().IsShowBannerAD();
    };
    const char* const rule = R"({"isOpen": 2, "openLV": "5"})";
    EXPECT_FALSE(shows(rule, 4));
    PlayerData::Instance().curLevelIndex = 5; // too late: each start decides once whether the banner shows
    EXPECT_FALSE(manager().IsShowBannerAD());
    EXPECT_TRUE(shows(rule, 5));
    // Nothing at all, a list, broken JSON and a rule with isOpen 1 must each mean no banner, even
    // at a level far beyond openLV.
    for (const char* closed : { "", "[2]", "{", R"({"isOpen": 1, "openLV": 1})" })
        EXPECT_FALSE(shows(closed, 50)) << closed;
    // Has to be saved, since shows() restarts the game before it asks.
    PlayerData::Instance().Pay_Totals = .99f;
    EXPECT_FALSE(shows(rule, 50)) << "who has paid sees none";
}

TEST_F(Manager, DiscountsAreRoundedToTens)
{
    // The ratio is the part of the price that is left: .25 takes off 75%, which rounds up to 80%,
    // while .26 takes off 74% and gives 70%. A ratio of 0 or less is no price, so it gives 0% and
    // not 100%.
    const std::pair<double, const char*> cases[]
        = { { .25, "80%" }, { .26, "70%" }, { .4995, "50%" }, { .9, "10%" }, { 1, "0%" }, { 0, "0%" }, { -3, "0%" } };
    for (const auto& [ratio, text] : cases)
        EXPECT_EQ(manager().GetDiscountTxt(ratio), text) << ratio;
    EXPECT_EQ(manager().GetDiscountStr(.2), "80% off");
    EXPECT_EQ(manager().GetDiscountStrWhith_N(.2), "80%\noff");
}

TEST_F(Manager, ADiscountIsSaidInTheLanguageThatIsChosenNext)
{
    for (const QString& name : LanguageManager::GetLanguageToDisplay()) {
        const QString english = manager().GetDiscountStr(.2);
        LanguageManager::SetNewLanguage(name);
        // Anew() gets only the finished text, number included, and must arrive at what the manager
        // would say now. The way back is tried too, and the round ends in English because the next
        // one begins with it.
        EXPECT_EQ(LanguageManager::Anew(english), manager().GetDiscountStr(.2)) << qPrintable(name);
        const QString foreign = manager().GetDiscountStr(.2);
        LanguageManager::SetNewLanguage("English");
        EXPECT_EQ(LanguageManager::Anew(foreign), english) << qPrintable(name);
    }
}

TEST_F(Manager, APictureThatOnlyTheServerHasIsShown)
{
    QTemporaryDir kept;
    setDataFolder(kept.path());
    WebServer server;
    // Whatever is asked for, the answer is the same small picture.
    server.answer = [](const WebServer::Asked&) -> WebServer::Answer {
        QBuffer file;
        QImage(20, 30, QImage::Format_RGB32).save(&file, "PNG");
        return { 200, file.data() };
    };
    auto& pictures = Quelto::DownLoadTextureAssetSO::Instance();
    pictures.Read(Json::Object { { "PictureServer", server.address("/") },
        { "TextureGroups",
            Json::Array { Json::Object { { "GroupID", "new" }, { "ItemNames", Json::Array { "Harbour.png" } } } } } });
    auto* picture = new Picture(stage().canvas);
    GameManager::ShowPicture(picture, "1f48e");
    EXPECT_EQ(picture->source(), "1f48e");
    GameManager::ShowPicture(picture, "Harbour");
    EXPECT_EQ(picture->source(), "") << "nothing else meanwhile";
    auto* other = new Picture(stage().canvas);
    GameManager::ShowPicture(other, "Harbour");
    // Asked for second, so it must win: the download for the first name is still under way and may
    // not replace it when it arrives.
    GameManager::ShowPicture(other, "1f48e");
    EXPECT_TRUE(waitFor([&] { return !picture->source().isEmpty(); }));
    EXPECT_EQ(other->source(), "1f48e") << "the answer came late";
    // The picture has been loaded by now, so it must be shown at once, without waiting for the
    // server.
    GameManager::ShowPicture(picture, "Harbour");
    EXPECT_FALSE(picture->source().isEmpty()) << "it is there";
    // The temporary folder is deleted at the end of this test, so nothing may point to it any
    // longer.
    setDataFolder(".");
}
