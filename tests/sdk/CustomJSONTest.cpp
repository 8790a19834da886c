/*
 * Checks a JSON reader that forgives what people write by hand, and the writer and helpers that go
 * with it. Most reading tests go through read, which turns a result or a thrown Error into text,
 * so that strict and silent reading can be compared in one table. A generated test feeds random
 * text to show that reading ends, and round trips show that written text can be read again. The
 * helpers are then checked for conversions and for changes in place.
 */
#include "sdk/core/data/CustomJSON.h"
#include "sdk/core/run/Error.h"
#include <gtest/gtest.h>
#include <random>

using namespace Quelto;

// What a text gives, strict and with errors omitted. A strict fault is the text of the error.
static std::string read(const QString& text, bool omitError)
{
    try {
        return CustomJSON::Deserialize(text, omitError).write();
    } catch (const Error& error) {
        return error.what();
    }
}

TEST(CustomJSON, ReadsHandWrittenTables)
{
    // None of these count as errors, so strict and silent reading agree. Commas may be missing,
    // doubled or left at the end, and a comment runs from # or a slash to the line end, for which
    // \r is enough: in the third text 3 is skipped and 4 is read. The last of equal keys wins, an
    // unknown escape such as \q is dropped, an open string ends with the text, and whatever
    // follows the first value is ignored.
    const std::pair<const char*, const char*> cases[] = {
        { "[1 2 3]", "[1,2,3]" },
        { R"({"a":1,,"b":2,})", R"({"a":1,"b":2})" },
        { "# head\n[1, // 2\n/ 3\r4 # 5\n, null, true]", "[1,4,null,true]" },
        { "[1.5, 15, -.5, 1.5e3]", "[1.5,15,-0.5,1500]" },
        { R"({"a":1,"b":2,"a":3})", R"({"a":3,"b":2})" },
        { R"("\"\\\/\b\f\n\r\t\q\€\u00e9\ud83d\ude00")", R"("\"\\/\b\f\n\r\té😀")" },
        { "\"open\nend", R"("open\nend")" },
        { "{} and more", "{}" },
        { "null", "null" },
    };
    for (const auto& [text, expected] : cases) {
        EXPECT_EQ(read(text, false), expected);
        EXPECT_EQ(read(text, true), expected);
    }
}

TEST(CustomJSON, TellsOrOmitsErrors)
{
    struct Case {
        QString text;
        const char *error, *omitted;
    };
    const Case cases[] = {
        { "", "Invalid JSON: json string is null or empty.", "null" },
        { "[1,", "Invalid JSON: (1:3) 1,", "null" },
        { "[\n  1,\r\n  True, 2, 3, 4, 5\n]", "Invalid JSON: (3:7)   True, 2, 3, 4,", "null" },
        { "[[1, no], 2]", "Invalid JSON: (1:7) [1, no], 2]", "[null]" },
        { R"({"a" 1})", "Invalid JSON: (1:5) \"a\" 1}", "null" },
        { "[1:2]", "Invalid JSON: (1:2) 1:2]", "null" },
        { "[1e5]", "Invalid JSON: '1e5' is no number (1:4) 1e5]", nullptr },
        { "99999999999999999999", "Invalid JSON: '99999999999999999999' is no number (1:20) 9999999999", nullptr },
        { R"(["\u12)", "", nullptr },
        { R"(["\u+123"])", "", nullptr },
        { QString(100000, '['), "", "null" },
        { QString("{\"a\":").repeated(100000), "", "null" },
    };
    for (const auto& [text, error, omitted] : cases) {
        const std::string told = read(text, false), silent = read(text, true);
        EXPECT_TRUE(told.starts_with("Invalid JSON: ")) << told;
        EXPECT_TRUE(told == error || !*error) << told;
        EXPECT_EQ(silent, omitted ? omitted : told); // malformed numbers and escapes are always told
    }
}

TEST(CustomJSON, ReadingAnyTextEnds)
{
    const QString spice = "{}[]\",:\\/#-.eu019 \n\rtruenull";
    // The fixed seed repeats the same 30000 texts in each run. Their letters are those the reader
    // treats specially, so that odd combinations come up often.
    std::mt19937 chance(5);
    for (int i = 0; i < 30000; ++i) {
        QString text = chance() % 2 ? "[" : "{";
        for (int n = chance() % 30; n; --n)
            text += spice[chance() % spice.size()];
        read(text, true);
        read(text, false);
    }
}

TEST(CustomJSON, WritesPlainASCII)
{
    const Json value = Json::Object { { "é", Json::Array { "😀\x7f", nullptr, 1 } } };
    EXPECT_EQ(CustomJSON::Serialize(value), "{\"é\":[\"😀\x7f\",null,1]}");
    const QString plain = CustomJSON::Serialize(value, true);
    EXPECT_EQ(plain, R"({"\u00e9":["\ud83d\ude00\u007f",null,1]})");
    EXPECT_EQ(CustomJSON::Deserialize(plain), value);
    // The writer must therefore avoid forms like 1e5, which the reader refuses in the error cases
    // above.
    const Json numbers = Json::Array { 100000., -2e14, .0001, 0. }; // the reader takes no exponent without a point
    EXPECT_EQ(CustomJSON::Deserialize(CustomJSON::Serialize(numbers)), numbers);
}

TEST(CustomJSON, ConvertsMembers)
{
    const Json row = Json::parse(
        R"({"id": "12", "half": 2.5, "on": " True ", "none": null, "name": "x", "big": 70000, "bigText": "70000"})");
    using namespace CustomJSON;
    EXPECT_EQ(GetInt(row, "id"), 12);
    EXPECT_EQ(GetInt(row, "half"), 2); // halves go to the even neighbour
    // The fallback serves for null and absent members only. Text that is no number throws even
    // when a fallback is given.
    EXPECT_EQ(GetInt(row, "none", 5), 5);
    EXPECT_EQ(GetInt(row, "absent", 5), 5);
    EXPECT_THROW(GetInt(row, "name", 5), Error);
    EXPECT_EQ(si(row["id"]), 12);
    EXPECT_THROW(si(row["big"]), Error);
    EXPECT_THROW(si(row["bigText"]), Error);
    EXPECT_TRUE(GetBool(row, "on"));
    EXPECT_THROW(b("1"), Error);
    EXPECT_EQ(GetString(row, "half"), "2.5");
    EXPECT_EQ(s(true), "True");
    EXPECT_EQ(l(nullptr), 0);
    EXPECT_THROW(l(1e300), Error);
}

TEST(CustomJSON, ChangesListsAndObjects)
{
    Json list = Json::Array { 1 }, object = Json::parse(R"({"a": 1, "b": null})");
    // Setting index 3 fills the gap with nulls: [1,null,null,4]. Index -1 is ignored, removing
    // index 1 gives [1,null,4], and index 9 is out of range and changes nothing.
    CustomJSON::Set(list, 3, 4);
    CustomJSON::Set(list, -1, 5);
    CustomJSON::RemoveAt(list, 1);
    CustomJSON::RemoveAt(list, 9);
    EXPECT_EQ(list.write(), "[1,null,4]");
    CustomJSON::ChangeKeyName(object, "a", "c");
    // A member whose value is null is not renamed, so b stays.
    CustomJSON::ChangeKeyName(object, "b", "d");
    EXPECT_EQ(object.write(), R"({"b":null,"c":1})");
    CustomJSON::Remove(object, "b");
    // An index means nothing to an object, so this leaves it as it is.
    CustomJSON::Set(object, 0, 1);
    EXPECT_EQ(object.write(), R"({"c":1})");
}
