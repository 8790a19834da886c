// tools/language, run by a developer who has changed the English texts.
#include "tests/journeys/Player.h"
#include <QFile>
#include <gtest/gtest.h>

struct LanguageJourney : testing::Test {
    QTemporaryDir folder;

    LanguageJourney()
    {
        QProcess::execute("cp", { "-r", SOURCE_DIR "/tools", folder.path() });
        QDir(folder.path()).mkpath("base");
        // Localization.cpp names the game's languages.
        QFile::copy(SOURCE_DIR "/base/Localization.cpp", folder.filePath("base/Localization.cpp"));
        QDir(folder.path()).mkpath("content/texts");
        write("items.json", R"([{ "key": "Cake_1", "id": 100101, "name": "Cake", "desc": "Sweet." }])");
        write("festivals.txt", "");
        write("new.json", R"({ "": { "Obj/Order/1_1": "Guten Morgen", "Obj/Order/1_2": "Gute Nacht" } })");
    }
    void write(const QString& name, const QString& text)
    {
        QFile file(folder.filePath("content/" + name));
        EXPECT_TRUE(file.open(QFile::WriteOnly));
        file.write(text.toUtf8());
    }
    void order(const QString& first, const QString& second)
    {
        write("orders.txt", "chapter Home\nlevel 1\nMax Cake_1 | " + first + "\nLily Cake_1 | " + second);
    }
    QString run(const QString& tool, const QStringList& arguments)
    {
        QProcess program;
        program.start(folder.filePath("tools/" + tool), arguments);
        EXPECT_TRUE(program.waitForFinished(Player::patience));
        return program.readAllStandardOutput();
    }
    QString german(const char* key) // the German text, as the game reads it
    {
        run("from-texts", { folder.filePath("content"), folder.path() });
        QFile file(folder.filePath("texts/de.json"));
        EXPECT_TRUE(file.open(QFile::ReadOnly));
        return Json::parse(file.readAll())[key].toQString();
    }
};

TEST_F(LanguageJourney, ATranslationFollowsItsWordsAndIsLookedAtWhenTheyChange)
{
    order("Good morning", "Good night");
    EXPECT_TRUE(run("language", { "de", folder.filePath("content/new.json") }).contains(" 0 changed"));

    order("Good night", "Good morning");
    EXPECT_TRUE(run("language", { "de" }).contains(" 0 changed"));
    EXPECT_EQ(german("Obj/Order/1_1"), "Gute Nacht");
    EXPECT_EQ(german("Obj/Order/1_2"), "Guten Morgen");

    order("Sleep well", "Good morning!");
    EXPECT_TRUE(run("language", { "de" }).contains(" 2 changed"));
    EXPECT_TRUE(run("language", { "de", "--missing" }).contains("Sleep well"));
    EXPECT_TRUE(run("language", { "--keep", "Obj/Order/1_2", "--drop", "Obj/Order/1_1" }).contains(" 0 changed"));
    EXPECT_EQ(german("Obj/Order/1_1"), "");
    EXPECT_EQ(german("Obj/Order/1_2"), "Guten Morgen");
}
