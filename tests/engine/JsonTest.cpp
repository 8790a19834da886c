/*
 * Checks the JSON reader and writer: what is read, where faults are found, what the lenient mode
 * forgives, and how values are looked up and changed. The tables of cases go through expectAll(),
 * which parses a text and compares either the rewritten value or the fault. Two further tests use
 * random input with fixed seeds, so a failure comes back on the next run.
 */
#include "engine/data/Json.h"
#include <gtest/gtest.h>
#include <random>

struct Case {
    std::string text, expected; // expected: as the writer puts it
};

static void expectAll(const std::vector<Case>& cases, bool lenient)
{
    for (const auto& [text, expected] : cases) {
        Json::Fault fault;
        const Json value = Json::parse(text, &fault, lenient);
        // One field serves both outcomes: after a fault, expected is its message, otherwise the
        // value as written. A faulty text must also give null, not the part read so far.
        EXPECT_EQ(fault.what.empty() ? value.write() : fault.what, expected) << text;
        EXPECT_TRUE(fault.what.empty() || value.isNull()) << text;
    }
}

TEST(Json, ReadsWhatItShould)
{
    // A byte order mark at the start is skipped. Whole numbers stay exact over the signed 64-bit
    // range, and what is too large even for a double becomes the largest double, as JSON has no
    // infinity. Lone surrogates and the four bytes that are no UTF-8 turn into one replacement
    // character each.
    expectAll({ { R"( {"b": [1, -2, true, null], "a": {}, "": []} )", R"({"b":[1,-2,true,null],"a":{},"":[]})" },
                  { "\xef\xbb\xbf[1.5, 2e3, -0.25E-1]", "[1.5,2000,-0.025]" },
                  { R"("\"\\\/\b\f\n\r\t\u0001é")", R"("\"\\/\b\f\n\r\t\u0001é")" },
                  { R"("\u00e9\u20ac\uD83D\uDE00")", R"("é€😀")" },
                  { R"("\ud83d \ud83d\u0041 \ude00")", R"("� �A �")" }, // halves of a character
                  { "\"a\xff\xed\xa0\x80z\"", "\"a����z\"" },           // no UTF-8
                  { "[9223372036854775807, -9223372036854775808]", "[9223372036854775807,-9223372036854775808]" },
                  { "[9223372036854775808, 1e999, -1e999, 1e-999]",
                      "[9223372036854775808,1.7976931348623157e+308,-1.7976931348623157e+308,0]" } },
        false);
}

TEST(Json, TellsWhereAFaultIs)
{
    // The reader gives up at bracket 201, so 200 levels are allowed and a hundred thousand can't
    // lead it any deeper.
    const std::string deep(100000, '[');
    // Columns count characters, not bytes: in ["é" 1] the 1 stands at column 6, though é takes two
    // bytes. A missing comma is reported where the next thing begins, even if that is a line
    // later.
    expectAll(
        { { "", "line 1, column 1: the text ends too early" },
            { "{\n  \"é\": 1\n  \"b\": 2\n}", "line 3, column 3: a comma or } is missing" },
            { "[\"é\" 1]", "line 1, column 6: a comma or ] is missing" },
            { "[1,]", "line 1, column 4: a value is missing" }, { "[1", "line 1, column 3: a comma or ] is missing" },
            { "{a: 1}", "line 1, column 2: a name in quotes is missing" },
            { "{\"a\" 1}", "line 1, column 6: a colon is missing" },
            { "[True]", "line 1, column 2: 'True' is no value" }, { "[-]", "line 1, column 2: '-' is no number" },
            { "[01]", "line 1, column 2: '01' is no number" }, { "[1.]", "line 1, column 2: '1.' is no number" },
            { "1e+", "line 1, column 1: '1e+' is no number" }, { "12abc", "line 1, column 1: '12abc' is no number" },
            { "-inf", "line 1, column 1: '-inf' is no number" },
            { "\"abc", "line 1, column 5: a closing quote is missing" },
            { "\"a\nb\"", "line 1, column 3: a line break or tab inside quotes" },
            { "\"\\x\"", "line 1, column 3: unknown character after \\" },
            { "\"\\u12", "line 1, column 3: \\u needs four hexadecimal digits" },
            { "\"\\u-123\"", "line 1, column 3: \\u needs four hexadecimal digits" },
            { "{} {}", "line 1, column 4: more text follows after the end" },
            { deep, "line 1, column 201: too many brackets inside each other" } },
        false);
}

TEST(Json, LenientTakesHandEditedTables)
{
    // Names may go unquoted, single quotes will do, commas may be missing or doubled, and #, // or
    // even a lone / starts a comment up to the line's end. Unquoted words as values, names without
    // a value and unclosed brackets or comments remain faults.
    expectAll({ { "# head\n{ // one\n a: 1 'b c': 'it\\'s', /* two */ \"d\": [1 2,,3,],, / three\n}",
                    R"({"a":1,"b c":"it's","d":[1,2,3]})" },
                  { "[.5, 007, 5.]#end", "[0.5,7,5]" }, { "'a\tb'", R"("a\tb")" },
                  { "{a: b}", "line 1, column 5: 'b' is no value" }, { "{a:}", "line 1, column 4: a value is missing" },
                  { "{:1}", "line 1, column 2: a name in quotes is missing" },
                  { "[1:2]", "line 1, column 3: a value is missing" },
                  { "[1 /* ]", "line 1, column 4: the comment has no end" },
                  { "[1, 2", "line 1, column 6: a comma or ] is missing" } },
        true);
}

TEST(Json, GivesFallbacksForOtherKinds)
{
    Json value = Json::parse(R"({"n": 2.5, "big": 1e30, "t": "7", "null": null, "twice": 1, "twice": 2})");
    EXPECT_EQ(value["n"].toInt(9), 2); // halves to the even neighbour
    // Too large for an int, so the fallback comes. The text "7" below gives it, too, as text isn't
    // turned into a number.
    EXPECT_EQ(value["big"].toInt(9), 9);
    EXPECT_EQ(value["t"].toInt(9), 9);
    EXPECT_EQ(value["t"].toQString(), "7");
    EXPECT_EQ(value["n"].toText(), "");
    // Of two equal names the last one counts, though both are kept and written out again.
    EXPECT_EQ(value["twice"].toInt(), 2);
    EXPECT_TRUE(value.find("null"));
    EXPECT_FALSE(value.find("none"));
    // Missing names and indexes lead to null instead of failing, so a whole path can be asked for
    // at once. To tell a missing name from one that holds null, use find() as above.
    EXPECT_TRUE(value["none"]["deeper"][3].isNull());

    value.set("n", true);
    // Each call returns the value it has just placed: null becomes a list to take "x", then "x"
    // gives way to an object to take "y".
    value.set("list", nullptr).add("x").set("y", 1);
    EXPECT_EQ(value.write(), R"({"n":true,"big":1e+30,"t":"7","null":null,"twice":1,"twice":2,"list":[{"y":1}]})");
    EXPECT_EQ(Json(Json::Object { { "a", Json::Array { 1, "b" } }, { "c", Json::Array() } }).write(2),
        "{\n  \"a\": [\n    1,\n    \"b\"\n  ],\n  \"c\": []\n}");
}

TEST(Json, EveryDoubleComesBack)
{
    std::mt19937_64 chance(1);
    for (int i = 0; i < 20000; ++i) {
        // Any 64 bits may come up, so there are tiny, huge and negative numbers as well as
        // infinities and NaN, which are to come back as null.
        const double value = std::bit_cast<double>(chance());
        const Json read = Json::parse(Json(value).write());
        EXPECT_EQ(read, std::isfinite(value) ? Json(value) : Json());
    }
}

// Whatever stands in a file, reading it ends, and what it gives can be written and read again.
TEST(Json, SurvivesMutatedDocuments)
{
    // Has comments, single quotes and missing commas, so the lenient mode gets something to do;
    // unchanged, this text is a fault in strict mode.
    const std::string seed
        = R"({"rows": [{"id": 200409, "name": "Pié \ud83d\ude00\n", "pool": "A_1,25;B_2,17", "f": -1.5e-3},
        {"a": [[], {}, [true, false, null]], 'b': 0.5, c: "\\\"" /* note */}, # more
        [1, 2,, 3 4]], "last": 9223372036854775807})";
    const std::string spice = "{}[]\",':\\/#*-+.eEu0919tfn \n\t\0\xff\xc3\xe2";
    std::mt19937 chance(7);
    // end may not be 0. The text can't run empty: six changes delete at most 8 characters each, 48
    // in all, far fewer than the seed holds.
    const auto below = [&](size_t end) { return chance() % end; };
    int good = 0;
    for (int i = 0; i < 30000; ++i) {
        std::string text = seed;
        for (size_t n = 1 + below(6); n; --n) {
            const size_t at = below(text.size());
            switch (below(4)) {
            case 0:
                text[at] = spice[below(spice.size())];
                break;
            case 1:
                text.insert(at, 1, spice[below(spice.size())]);
                break;
            case 2:
                text.erase(at, 1 + below(8));
                break;
            default:
                text.insert(at, text.substr(below(text.size()), below(40)));
            }
        }
        for (const bool lenient : { false, true }) {
            Json::Fault fault;
            const Json value = Json::parse(text, &fault, lenient);
            good += fault.what.empty();
            // After a fault the value is null, which has to survive the round trip, too. Both the
            // tight and the indented layout must lead back to the same value.
            ASSERT_EQ(Json::parse(value.write()), value) << text;
            ASSERT_EQ(Json::parse(value.write(1)), value) << text;
        }
    }
    EXPECT_GT(good, 1000); // enough of the mutated documents could still be read
}
