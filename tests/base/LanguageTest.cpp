/*
 * Checks how the game settles on a language and changes it. SelectStartupLanguage() takes an
 * earlier choice or else the device's language, SetNewLanguage() takes a name as the list shows
 * it, and Anew() gives a text that was translated before in the language of now.
 */
#include "base/LanguageManager.h"
#include "engine/drawing/Fonts.h"
#include "sdk/bridge/Preferences.h"
#include "tests/support/Game.h"

struct LanguageTest : GameTest {};

TEST_F(LanguageTest, TheFirstStartSpeaksTheDevicesLanguage)
{
    for (const auto& [device, code] : {
             std::pair { "de_AT", "de" },
             { "pt_PT", "pt-BR" },
             { "zh_TW", "zh-TW" },
             { "zh_HK", "zh-TW" },
             { "zh_SG", "zh-CN" },
             { "sw_KE", "en" }, // no language of the game
             { "C", "en" },
         }) {
        // A saved choice would outweigh the device, so each round begins without one. Where the
        // game lacks the very variant, a related one is taken: pt_PT gets pt-BR, and zh_HK gets
        // zh-TW.
        Quelto::preferences().RemoveAll();
        LanguageManager::SelectStartupLanguage(QLocale(device));
        EXPECT_EQ(LanguageManager::CurrentLangaugeCode(), code) << device;
    }
}

TEST_F(LanguageTest, TheChoiceOutlastsTheProgram)
{
    int changes = 0;
    LanguageManager::OnLanguageChangeFinishEvent().listen(nullptr, [&] { ++changes; });
    LanguageManager::SetNewLanguage("日本語");
    const QString japanese = fonts().key();
    // A carriage return at the end of the name is ignored.
    LanguageManager::SetNewLanguage("Polish\r");
    EXPECT_EQ(LanguageManager::CurrentLangaugeCode(), "pl");
    EXPECT_NE(fonts().key(), japanese);
    LanguageManager::SetNewLanguage("...");
    LanguageManager::SetNewLanguage("Klingon");
    // Only the two real changes raise the event; names that aren't known leave the language as it
    // is.
    EXPECT_EQ(changes, 2);

    // Polish was saved above and wins over a German device.
    LanguageManager::SelectStartupLanguage(QLocale("de"));
    EXPECT_EQ(LanguageManager::GetCurrentLanguageName(), "Polish");
}

TEST_F(LanguageTest, EveryNameOnTheListCanBeChosen)
{
    EXPECT_EQ(LanguageManager::GetLanguageToDisplay().size(), 15);
    for (const auto& name : LanguageManager::GetLanguageToDisplay()) {
        LanguageManager::SetNewLanguage(name);
        EXPECT_EQ(LanguageManager::GetCurrentLanguageName(), name);
    }
    EXPECT_EQ(logged, QStringList());

    LanguageManager::CheckDownloadOrSetDefault("xx"); // as a saved game of another version may say
    // An unknown code is kept and serves as its own name. It is logged once, and can then be
    // chosen like any other.
    EXPECT_EQ(LanguageManager::GetCurrentLanguageName(), "xx");
    EXPECT_EQ(logged.size(), 1);
    LanguageManager::SetNewLanguage("xx");
    EXPECT_EQ(LanguageManager::CurrentLangaugeCode(), "xx");
}

TEST_F(LanguageTest, WhatWasSaidIsSaidAnewWithAllThatIsInIt)
{
    const auto title = [] { return Localization::Translate("Obj/Dungeon/Dungeon1Title"); };
    // A translated text within another: Anew() has to put both into the new language, not just the
    // outer one.
    const auto left = [&] { return Localization::Translate("Obj/Fair/Left", { title() }); };
    // This text shows nothing but the title that is put into it, and must still be recognized.
    const QString english = left(), onlyItsValue = Localization::Translate("Obj/Desc/ItemsGenerally", { {}, title() });
    LanguageManager::SetNewLanguage("Deutsch");
    const QString german = LanguageManager::Anew(english);
    EXPECT_NE(german, english);
    EXPECT_EQ(german, left());
    EXPECT_EQ(LanguageManager::Anew(onlyItsValue), title());
    // What is already in the current language comes back unchanged.
    EXPECT_EQ(LanguageManager::Anew(german), german);
    EXPECT_EQ(LanguageManager::Anew("Mia"), "Mia") << "none of the game's";
}
