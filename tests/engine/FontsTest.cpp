/*
 * Checks that the game's font can write the letters of each language listed, and that Chinese,
 * Japanese and Korean draw the same characters in their own shapes. Both tests switch the language
 * of the shared fonts() and look at what comes out.
 */
#include "engine/drawing/Fonts.h"
#include "engine/drawing/Label.h"
#include "tests/support/Game.h"
#include <QFont>
#include <QRawFont>

struct FontsTest : GameTest {};

TEST_F(FontsTest, EveryLanguageIsWrittenInOneFont)
{
    const std::pair<const char*, QString> letters[] = {
        { "en", "Level 7/10: it's “on” – 50 %…" },
        { "es", "¿ÁÉÍÓÚÑáéíóúñü?" },
        { "de", "ÄÖÜäöüß" },
        { "fr", "ÀÂÇÈÉÊËÎÏÔŒÙÛŸàâçèéêëîïôœùûÿ«»" },
        { "it", "ÀÈÉÌÒÙàèéìòù" },
        { "pt-BR", "ÀÁÂÃÇÉÊÍÓÔÕÚàáâãçéêíóôõú" },
        { "id", "Éé" },
        { "nl", "ËÏËéëï" },
        { "tr", "ÇĞIİÖŞÜçğıiöşü" },
        { "pl", "ĄĆĘŁŃÓŚŹŻąćęłńóśźż" },
        { "ru", "АБВГДЕЁЖЗИЙКЛМНОПРСТУФХЦЧШЩЪЫЬЭЮЯабвгдеёжзийклмнопрстуфхцчшщъыьэюя" },
    };
    for (const auto& [language, text] : letters) {
        fonts().setLanguage(language);
        for (const auto weight : { QFont::Medium, QFont::DemiBold, QFont::Bold }) {
            const QFont wanted = fonts().font(20, weight);
            // The raw font is one real font, without the others Qt would turn to for missing
            // letters, so a gap shows up here.
            const auto font = QRawFont::fromFont(wanted);
            EXPECT_EQ(font.familyName().left(7), fonts().family().left(7)) << language;
            EXPECT_EQ(font.weight(), wanted.weight()) << language; // the wanted weight itself, not the nearest one
            // Going by QChar is enough, as none of these letters needs a surrogate pair.
            for (const QChar letter : text)
                EXPECT_TRUE(font.supportsCharacter(letter)) << language << " lacks " << QString(letter).toStdString();
        }
    }
}

TEST_F(FontsTest, EachRegionDrawsTheSameCharactersItsOwnWay)
{
    fromText("Rectangle { width: 1080; height: 2160; color: 'white' }");
    fromText("Label { px: 100; text: '化返遍' }"); // stays on the screen while the language changes
    QHash<QString, QImage> seen;
    // A language seen for the first time must look unlike all before it. ja and zh-CN come twice
    // and must then give the very same picture again, so nothing of the languages in between may
    // linger.
    for (const char* language : { "ja", "zh-CN", "zh-TW", "ko", "ja", "zh-CN" }) {
        fonts().setLanguage(language);
        const QImage image = picture(QString("script_") + language);
        if (seen.contains(language))
            EXPECT_EQ(seen[language], image) << language;
        else
            EXPECT_FALSE(seen.values().contains(image)) << language;
        seen[language] = image;
    }
}
