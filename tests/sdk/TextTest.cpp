/*
 * Tries the helpers for texts, packed texts, labels, file names and whole-number vectors at the
 * edges of their input. Most tests walk through a table of inputs and expected results. Input that
 * can't be used has a fixed outcome, such as a null text or a zero vector, which callers can test
 * for.
 */
#include "engine/data/Gzip.h"
#include "sdk/core/data/FileUtil.h"
#include "sdk/core/data/IntVector2.h"
#include "sdk/core/data/StringUtil.h"
#include "tests/support/Game.h"

using namespace Quelto;
using namespace StringUtil;

struct Texts : GameTest {};

TEST_F(Texts, TellsKindsOfCharacters)
{
    struct Case {
        const char* text;
        bool alpha, numeric, both, underscore;
    };
    // Letters are a to z in both cases, so é fails every test, as does the empty text. One line
    // break at the end is let through by the two wider tests, though a blank isn't.
    const Case cases[] = { { "aZ", true, false, true, true }, { "09", false, true, true, true },
        { "a0\n", false, false, true, true }, { "a_0", false, false, false, true }, { "", false, false, false, false },
        { "é", false, false, false, false }, { "a b", false, false, false, false } };
    for (const auto& [text, alpha, numeric, both, underscore] : cases) {
        EXPECT_EQ(IsAlpha(text), alpha) << text;
        EXPECT_EQ(IsNumeric(text), numeric) << text;
        EXPECT_EQ(IsAlphaNumeric(text), both) << text;
        EXPECT_EQ(IsAlphaNumericWithUnderscore(text), underscore) << text;
    }
}

TEST_F(Texts, PackedTextsComeBack)
{
    for (const QString& text : { QString(""), QString("héllo 😀\n"), QString(200000, 'x') })
        EXPECT_EQ(DecompressGZIP(CompressGZIP(text)), text);
    // Null stands for a failure, so an empty text has to come back empty but not null.
    EXPECT_FALSE(DecompressGZIP(CompressGZIP("")).isNull());
}

TEST_F(Texts, DamagedPackedTextsGiveNothing)
{
    // A packed text is Base64 over four bytes of length, the lowest first, and the gzip stream.
    // For hello the length is 5.
    const auto packed = [](const QByteArray& length, const QByteArray& rest) {
        return QString::fromLatin1((length + rest).toBase64());
    };
    const QByteArray stream = gzip("hello");
    EXPECT_EQ(DecompressGZIP(packed(QByteArray("\5\0\0\0", 4), stream)), "hello");
    for (const QByteArray& length : { QByteArray("\4\0\0\0", 4), QByteArray("\6\0\0\0", 4),
             QByteArray("\xff\xff\xff\x7f"), QByteArray("\xff\xff\xff\xff"), QByteArray("\5") })
        EXPECT_TRUE(DecompressGZIP(packed(length, stream)).isNull()) << length.toHex().data();
    // A gzip stream ends with 8 bytes of checksum and size; cutting 9 takes a byte of the packed
    // data too.
    EXPECT_TRUE(DecompressGZIP(packed(QByteArray("\5\0\0\0", 4), stream.chopped(9))).isNull());
    EXPECT_TRUE(DecompressGZIP("no base64!").isNull());
    EXPECT_TRUE(DecompressGZIP(CompressGZIP(QString(1001, 'x')), 1000).isNull());
}

TEST_F(Texts, NumbersAndTimesFitTheirLabels)
{
    // The limit counts digits, not separators: 1234 fits into 4, while 12345 with a limit of 3
    // becomes three nines and a plus. Negative numbers and a limit of 0 give the plain number,
    // neither grouped nor cut.
    const std::tuple<int, int, const char*> numbers[] = { { 1234, 4, "1,234" }, { 12345, 3, "999+" }, { 0, 3, "0" },
        { 1000, 5, "1,000" }, { INT_MAX, 10, "2,147,483,647" }, { INT_MAX, 9, "999999999+" }, { -1234, 3, "-1234" },
        { 1234, 0, "1234" } };
    for (const auto& [number, limit, text] : numbers)
        EXPECT_EQ(FormatNum(number, limit), text);
    const std::pair<int, const char*> times[] = { { 59, "00:59" }, { 60, "01:00" }, { 3599, "59:59" },
        { 3600, "01:00:00" }, { 36061, "10:01:01" }, { 360000, "100:00:00" }, { -5, "00:00" } };
    for (const auto& [seconds, text] : times)
        EXPECT_EQ(FormatTime(seconds), text);
    // The three dots count towards the limit, so 5 leaves room for two characters. Below 3 the
    // dots alone remain, even if they are longer than the limit.
    EXPECT_EQ(FormatString("0123456789", 5), "01...");
    EXPECT_EQ(FormatString("0123456789", 2), "...");
    EXPECT_EQ(FormatString("01234", 5), "01234");
    EXPECT_EQ(ProgressString(0.999f), "99%");
}

TEST_F(Texts, CutsFileNames)
{
    const std::pair<const char*, const char*> cases[]
        = { { "a/b/c.txt", "c" }, { "c.tar.gz", "c.tar" }, { "c", "c" }, { "a.b/c", "c" }, { ".x", "" } };
    for (const auto& [path, name] : cases)
        EXPECT_EQ(FileUtil::StripPathAndFileExtension(path), name);
    EXPECT_TRUE(logged.isEmpty());
    // A path that ends in a slash has no file name; it comes back unchanged and leaves a line in
    // the log.
    EXPECT_EQ(FileUtil::StripPathAndFileExtension("a/b/"), "a/b/");
    EXPECT_EQ(logged.size(), 1);
}

TEST_F(Texts, VectorsOfWholeNumbers)
{
    const IntVector2 a(7, -7);
    EXPECT_EQ(a / 2, IntVector2(3, -3));
    EXPECT_EQ(a % 4, IntVector2(3, -3));
    EXPECT_EQ(a / 0, IntVector2());
    EXPECT_EQ(a % 0, a);
    // In C++ this remainder overflows on plain ints, so -1 needs a case of its own.
    EXPECT_EQ(IntVector2(INT_MIN, 1) % -1, IntVector2());
    EXPECT_EQ(IntVector2(1.9f, -1.9f), IntVector2(1, -1));
    EXPECT_EQ(IntVector2(-9, 0).NormalizeCeiled(), IntVector2(-1, 0));
    // Lengths are rounded up: the root of 2 gives 2, while an exact 5 stays 5. The square of
    // 100000 below is beyond 32 bits, so the sum has to be wider than int.
    EXPECT_EQ(IntVector2::Distance({ 0, 0 }, { 1, 1 }), 2);
    EXPECT_EQ(IntVector2::Distance({ 0, 0 }, { 3, 4 }), 5);
    EXPECT_EQ(IntVector2(100000, 0).Length(), 100000);
    EXPECT_EQ(a.ToString(), "[7,-7]");
}
