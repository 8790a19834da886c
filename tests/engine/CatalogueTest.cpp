/*
 * Checks how the catalogue turns an address into a file of its packs, and what happens when there
 * is none. Some tests use the game's own catalogue(), others open the small packs first.rcc and
 * second.rcc, which have to lie in the tests folder beside the program. Faults are judged by the
 * list logged, compared word for word in several tests, so a reworded message breaks them.
 */
#include "engine/data/Catalogue.h"
#include "engine/drawing/Picture.h"
#include "tests/engine/Probe.h"
#include "tests/support/Game.h"
#include <QCoreApplication>
#include <QFile>

struct CatalogueTest : GameTest {};

TEST_F(CatalogueTest, FindsByAddressSimpleNameAndSprite)
{
    // Each pair holds an address and the file it leads to: a full path, a bare name without folder
    // or ending, or a sprite written as Sheet[name]. A sprite's file may bear quite another name,
    // as with Items[Blender_4] and blender.png.
    const std::pair<const char*, const char*> cases[] = {
        { "pictures/1fa99.webp", "pictures/1fa99.webp" },
        { "1fa99", "pictures/1fa99.webp" },
        { "2764", "pictures/2764-fe0f.webp" }, // a code stands for the file that has it with -fe0f
        { "26a7", "pictures/26a7.webp" },      // a file of just this code comes first
        { "glow", "pictures/glow.png" },
        { "Merge_12", "sounds/Merge_12.wav" },
        { "texts/en.json", "texts/en.json" },
        { "items", "tables/items.json" },
        { "Items[Blender_4]", "pictures/blender.png" },
        { "HeadIconAtlas[Man11_Round]", "pictures/1f935-1f3fe-200d-2642-fe0f.webp" },
        { "UISpriteAtlas_Avatar[Avatar1]", "pictures/1f468-1f3fc-200d-1f527.webp" },
        { "FlagsAtlas[flag_12]", "pictures/flag_12.png" },
    };
    for (const auto& [address, found] : cases) {
        EXPECT_EQ(catalogue().find(address).toStdString(), found) << address;
        EXPECT_TRUE(catalogue().has(address)) << address;
        EXPECT_FALSE(catalogue().read(address).isEmpty()) << address;
    }
    EXPECT_TRUE(logged.isEmpty()) << logged.join('\n').toStdString();
}

TEST_F(CatalogueTest, UnknownAddressesReachNoFileAndAreLoggedOnce)
{
    const QString program = QCoreApplication::applicationFilePath();
    // None of these may reach a file: folders, paths that leave the packs or spell out the
    // resource root, another case (1FA99), a trailing null character, and sprites with an empty,
    // unknown or unclosed name.
    const QStringList addresses
        = { "", "/", "pictures", "pictures/", "../" + program, program, "qrc:/pictures/1fa99.webp",
              ":/pictures/1fa99.webp", "/pictures/1fa99.webp", "pictures/../pictures/1fa99.webp", "index/art", "1FA99",
              QString("1fa99") + QChar(0), "Items[]", "Items[Nothing_1]", "Items[Blender_4", "Nothing[Blender_4]" };
    for (int time = 0; time < 3; ++time)
        for (const auto& address : addresses) {
            EXPECT_FALSE(catalogue().has(address)) << address.toStdString();
            EXPECT_EQ(catalogue().find(address), QString()) << address.toStdString();
            EXPECT_EQ(catalogue().url(address), QString()) << address.toStdString();
            EXPECT_TRUE(catalogue().read(address).isEmpty()) << address.toStdString();
            EXPECT_TRUE(catalogue().picture(address).picture.isEmpty()) << address.toStdString();
            EXPECT_FALSE(catalogue().make(address, stage().canvas)) << address.toStdString();
        }
    // Three rounds of six calls for 17 addresses are 306 failed lookups, yet just 17 lines may be
    // logged, one for each address.
    EXPECT_EQ(logged.size(), addresses.size()) << logged.join('\n').toStdString();
}

TEST_F(CatalogueTest, OnlyTemplatesAreMade)
{
    EXPECT_FALSE(catalogue().make("1fa99", stage().canvas));
    EXPECT_EQ(logged, QStringList { "'pictures/1fa99.webp' is no template" });
}

TEST_F(CatalogueTest, ATemplateMayOpenAnotherOfItsKind)
{
    Catalogue packs({ QCoreApplication::applicationDirPath() + "/tests/first.rcc" });
    QList<QQuickItem*> doors;
    // Each new door opens the next from inside its own creation until the canvas holds three, so
    // make() runs nested in itself for the same template.
    Probe::reaction = [&](Probe&, const QString& hook) {
        if (hook == "onCreated" && stage().canvas->childItems().size() < 3)
            doors << packs.make("Door", stage().canvas);
    };
    doors << packs.make("Door", stage().canvas);
    // The reaction is static and refers to this test's locals, so it has to be cleared before they
    // go. Without it the next make() adds a single door: three from the chain and this one give
    // the four expected.
    Probe::reaction = {};
    doors << packs.make("Door", stage().canvas);
    EXPECT_EQ(doors.size(), 4);
    EXPECT_FALSE(doors.contains(nullptr));
}

TEST_F(CatalogueTest, OfEqualNamesATemplateWinsElseTheLaterPack)
{
    const QString folder = QCoreApplication::applicationDirPath() + "/tests/";
    // The order of this list matters: where both packs have the same path, the later one is read.
    // For a bare name a template goes before a table, so Door means templates/Door.qml although
    // tables/Door.json exists.
    const Catalogue packs({ folder + "first.rcc", folder + "second.rcc" });
    EXPECT_EQ(packs.read("tables/Same.json").trimmed(), "\"second\"");
    EXPECT_EQ(packs.read("Same").trimmed(), "\"second\"");
    EXPECT_EQ(packs.find("Name"), "levels/Name.json");
    EXPECT_EQ(packs.find("Door"), "templates/Door.qml");
    EXPECT_EQ(packs.addresses("tables"), QStringList({ "tables/Door.json", "tables/Same.json" }));
}

TEST_F(CatalogueTest, ASpriteWithoutItsPictureIsLogged)
{
    const Catalogue packs({ QCoreApplication::applicationDirPath() + "/tests/first.rcc" });
    EXPECT_TRUE(packs.picture("Town[mill]").picture.isEmpty());
    EXPECT_TRUE(packs.picture("Town[echo]").picture.isEmpty()); // "echo" names itself as its picture
    // Two calls leave three lines, as the missing addresses a sprite leads to are logged. For echo
    // that is its own address, and the lookup ends there instead of going round in circles.
    EXPECT_EQ(logged,
        QStringList({ "unknown address \"26a1\"", "unknown address \"nowhere\"", "unknown address \"Town[echo]\"" }));
}

static int kilobytesOfPacks() // how much of the packs counts as the program's memory
{
    QFile parts("/proc/self/smaps");
    EXPECT_TRUE(parts.open(QFile::ReadOnly));
    int all = 0;
    // Carried from a part's head line to the Rss line below it, since only the head names the
    // file.
    bool isPack = false;
    // Head lines begin with a lower-case hexadecimal address, the details below them with a
    // capital, which tells the two apart. From "Rss:   120 kB" the label and the unit are cut,
    // which leaves 120.
    for (const QByteArray& line : parts.readAll().split('\n'))
        if (line.startsWith("Rss:"))
            all += isPack ? line.mid(4).chopped(2).trimmed().toInt() : 0;
        else if (!line.isEmpty() && !isupper(line[0])) // each part begins like "7f2eefc00000-7f2ef3eeb000 …"
            isPack = line.endsWith(".rcc");
    return all;
}

TEST_F(CatalogueTest, WhatWasReadStaysInNoMemoryAndIsReadAgain)
{
    const QByteArray sound = catalogue().read("sounds/Merge_12.wav");
    // Reading has brought at least as much of the packs into memory as the sound fills.
    // freeMemory() must then bring the count down to 0 without making the packs unreadable.
    EXPECT_GT(kilobytesOfPacks(), sound.size() / 1024);
    catalogue().freeMemory();
    EXPECT_EQ(kilobytesOfPacks(), 0);
    EXPECT_EQ(catalogue().read("sounds/Merge_12.wav"), sound);
}

TEST_F(CatalogueTest, PicturesHaveBadges)
{
    // The badge belongs to the sprite: asked for by its own name, the picture chest has none.
    const auto chest = catalogue().picture("Items[EnergyChest]");
    EXPECT_EQ(chest.picture, "pictures/chest.png");
    EXPECT_EQ(chest.badge, "pictures/26a1.webp");
    EXPECT_EQ(catalogue().picture("chest").badge, QString());
}

TEST_F(CatalogueTest, EnglishTextsNameEveryItem)
{
    const QByteArray texts = catalogue().read("texts/en.json");
    // Searched for in the raw bytes, so the single space after each colon counts as well.
    for (const char* line :
        { "\"Obj/Name/Blender_4\": \"Little Blender\"", "\"Obj/Desc/Blender_4\": \"Tap it for fresh treats.\"",
            "\"Obj/Chain/Blender\": \"Sweet Kitchen\"", "\"Obj/Role/Name/C1\": \"Rosalie\"" })
        EXPECT_TRUE(texts.contains(line)) << line;
}
