// The settings by touch, on a phone that keeps them.
#include "base/AudioManager.h"
#include "base/LanguageManager.h"
#include "base/TimeManager.h"
#include "game/menu/settings/AvatarItem.h"
#include "game/menu/settings/Page_Setting.h"
#include "game/menu/settings/UIPanel_ChangeName.h"
#include "game/menu/settings/UIPanel_ChooseLanguage.h"
#include "game/shell/player/AvatarSystem.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/UISystem.h"

struct Settings : SavedGameTest {
    template <class T = Page_Setting> T* find(const char* panel = "UIPanel_Setting")
    {
        run(1.5);
        return UISystem::Instance().IsFirstUI<T>(panel);
    }
    Page_Setting* open()
    {
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Setting", UIShowLayer::TopPopup));
        return find();
    }
    static PlayerData& player() { return PlayerData::Instance(); }
};

TEST_F(Settings, TheDeskIsThereAtOnceAndItsThingsFollow)
{
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Setting", UIShowLayer::TopPopup));
    const auto draw = [this](int frames) {
        for (int i = 0; i < frames; ++i) {
            run(1 / 60.);
            picture();
        }
        return UISystem::Instance().TryGetUIOnlyOpen<Page_Setting>("UIPanel_Setting");
    };
    const auto* desk = draw(8);
    ASSERT_TRUE(desk);
    EXPECT_GT(desk->mainGroup->opacity(), 0);
    draw(60);
    for (const auto* place : desk->places->childItems())
        EXPECT_EQ(place->childItems().first()->opacity(), 1);
    EXPECT_EQ(desk->pass->x(), 0);
    EXPECT_EQ(desk->radio->x(), 0);
}

TEST_F(Settings, WhatIsChosenHereStays)
{
    AvatarSystem::Instance().GetNewAvatar("Avatar_BP1");
    auto* desk = open();
    ASSERT_TRUE(desk);
    picture("settings");
    EXPECT_FALSE(desk->btn_MoreGame->isVisible()) << "there is no list of them";
    EXPECT_TRUE(desk->lbl_PlayerName->text().startsWith("Player_"));
    for (UiToggle* toggle : { desk->button_Sound.get(), desk->button_Music.get(), desk->button_Haptic.get() })
        click(toggle);
    desk->iconScrollView->jump(11);
    run(.5);
    click(desk->iconScrollView->cellOf(11));
    EXPECT_EQ(player().GetLocalPlayerHeadIcon(), "Avatar_BP1");
    EXPECT_TRUE(static_cast<AvatarItem*>(desk->iconScrollView->cellOf(11))->go_select->isVisible());
    run(1);

    click(desk->button_ChangeName);
    auto* slip = find<UIPanel_ChangeName>("UIPanel_ChangeName");
    ASSERT_TRUE(slip);
    slip->intputPlayerName->SetText("<b>Ann</b>");
    picture("settings-name");
    click(slip->btn_Fix);
    ASSERT_EQ(find(), desk);
    EXPECT_EQ(desk->lbl_PlayerName->text(), "<b>Ann</b>") << "as it was typed, in plain letters";
    click(desk->button_ChangeName);
    click(find<UIPanel_ChangeName>("UIPanel_ChangeName")->btn_Fix);
    run(1);
    picture("settings-changed");

    restart();
    EXPECT_EQ(player().GetLocalPlayerName(), "<b>Ann</b>") << "an empty line changes nothing";
    EXPECT_EQ(player().GetLocalPlayerHeadIcon(), "Avatar_BP1");
    EXPECT_FALSE(player().IsEffectOn() || player().IsMusicOn() || player().IsHapticOn);
    EXPECT_EQ(logged, QStringList());
}

TEST_F(Settings, TheNoteSaysWhatTheCloudHas)
{
    auto& cloud = Quelto::FirebaseSystem::Instance();
    auto* desk = open();
    EXPECT_EQ(desk->lbl_LoginDesc->text(), "Only on this phone");
    EXPECT_FALSE(desk->button_Copy->isVisible()) << "there is no number yet";

    Quelto::BraxoSdkListener::Instance().Enable();
    cloud.InitSystem();
    Quelto::BraxoSdk::Instance().SignInWithEmailAndPassword("mia@home.example", "secret1");
    cloud.SignInAuto({}, {});
    player().SetPlayerName("Marigold"); // as an account brings it
    for (const auto& [seconds, text] :
        { std::pair(0, "Your town is saved"), { -90, "Your town is saved" }, { 30, "Your town is saved (1 min ago)" },
            { 90 * 60, "Your town is saved (1 h ago)" }, { 25 * 3600, "Your town is saved (1 d ago)" } }) {
        cloud.FirestoreDataDate = seconds ? TimeManager::ServerUtcNow().addSecs(-seconds) : QDateTime();
        run(1.1);
        EXPECT_EQ(desk->lbl_LoginDesc->text(), text) << seconds;
    }
    EXPECT_TRUE(desk->button_Copy->isVisible());
    EXPECT_EQ(desk->lbl_PlayerName->text(), "Marigold");
    picture("settings-linked");
}

TEST_F(Settings, AnotherLanguageIsSpokenAtOnce)
{
    auto* desk = open();
    EXPECT_EQ(desk->button_Language->text(), "Language");
    click(desk->button_Language);
    auto* list = find<UIPanel_ChooseLanguage>("UIPanel_ChooseLanguage");
    ASSERT_TRUE(list);
    EXPECT_EQ(list->languageList.size(), 15);
    EXPECT_FALSE(list->text_des->isVisible());
    click(findItem(list, "Polish"));
    run(.1);
    EXPECT_EQ(list->text_Title->text(), "Język");
    picture("settings-languages");
    list->Close();
    run(1);
    EXPECT_EQ(desk->button_Language->text(), "Język");
}
