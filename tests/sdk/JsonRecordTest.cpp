/*
 * Checks how single values and whole records are turned into JSON and back. Converters handle the
 * values, and `expectBoth` tries them in both directions. `Cook` and `Kitchen` name their fields
 * in `Members`, which serves reading and writing alike, and JsonUtil works on them. Damaged input
 * has to end in a default or a complete fallback, not in a half-read record.
 */
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/data/RewardPack.h"
#include "tests/support/Game.h"

using namespace Quelto;

struct JsonRecord : GameTest {};

static QDateTime ms(qint64 milliseconds) { return QDateTime::fromMSecsSinceEpoch(milliseconds, Qt::UTC); }

// `written` is the raw JSON, quotes included. Reading starts from the converter's own output, so a
// value has to survive the round trip unchanged.
template <class Converter, class T> static void expectBoth(const T& value, const char* written)
{
    EXPECT_EQ(Converter::Write(value).write(), written);
    EXPECT_TRUE(Converter::Read(Converter::Write(value)) == value) << written;
}

TEST_F(JsonRecord, ValuesTravelAsTexts)
{
    expectBoth<DateTimeOffsetStringJsonConverter>(ms(0), R"("0")");
    expectBoth<DateTimeOffsetStringJsonConverter>(ms(-1500), R"("-1500")");
    expectBoth<DateTimeOffsetStringJsonConverter>(QDateTime(), R"("")");
    // Month first, a 12-hour clock and no leading zeros: 17:09:10 UTC becomes 5:09:10 PM.
    expectBoth<DateTimeOffsetString2JsonConverter>(ms(1709658550000), R"("3/5/2024 5:09:10 PM +00:00")");
    expectBoth<DateTimeOffsetString2JsonConverter>(QDateTime(), R"("")");
    expectBoth<LongStringJsonConverter>(std::numeric_limits<qint64>::min(), R"("-9223372036854775808")");
    expectBoth<FloatStringJsonConverter>(0.1f, R"("0.1")");
    // 2^24 - 1 has eight digits, which must all be written, without an exponent.
    expectBoth<FloatStringJsonConverter>(-16777215.f, R"("-16777215")");
    expectBoth<Vector2IntStringJsonConverter>(IntVector2(3, -4), "\"(3,-4)\"");
    expectBoth<Vector2IntStringJsonConverter>(IntVector2(), R"("")");
}

TEST_F(JsonRecord, WhatCantBeReadIsNothing)
{
    EXPECT_EQ(DateTimeOffsetStringJsonConverter::Read(1709658550000), ms(1709658550000));
    EXPECT_EQ(Vector2IntStringJsonConverter::Read(R"({"x": 3, "y": "-4"})"), IntVector2(3, -4));
    // 253402300800000 ms is the first moment of the year 10000, just beyond four-digit years.
    const Json strange[] = { nullptr, "", "12x", "9223372036854775807", "253402300800000", "(1)", "(1,2,3)", "(",
        "{\"x\":1}", "{", true, Json::Array { 1 } };
    for (const Json& value : strange) {
        EXPECT_FALSE(DateTimeOffsetStringJsonConverter::Read(value).isValid()) << value.write();
        EXPECT_FALSE(DateTimeOffsetString2JsonConverter::Read(value).isValid()) << value.write();
        EXPECT_EQ(Vector2IntStringJsonConverter::Read(value), IntVector2()) << value.write();
    }
    for (const Json& value : { Json(), Json("12x"), Json("") }) {
        EXPECT_EQ(LongStringJsonConverter::Read(value), 0) << value.write();
        EXPECT_EQ(FloatStringJsonConverter::Read(value), 0) << value.write();
    }
}

enum class Mood { Calm, Busy };

struct Cook {
    QString name;
    Mood mood = Mood::Calm;
    void Members(auto& member)
    {
        member("name", name);
        member("mood", mood);
    }
};

struct Kitchen {
    int ovens = 2;
    bool open = false;
    double heat = 0;
    QDateTime since;
    qint64 served = 0;
    QList<Cook> cooks;
    QMap<QString, int> stock;
    std::optional<RewardPackContainer> rewards;
    // The order of the calls is the order in the written text, which WholeRecordsComeBack compares
    // literally. A third argument names the converter for that field.
    void Members(auto& member)
    {
        member("ovens", ovens);
        member("open", open);
        member("heat", heat);
        member("since", since);
        member("served", served, LongStringJsonConverter());
        member("cooks", cooks);
        member("stock", stock);
        member("rewards", rewards, RewardPackContainerJsonConverter());
    }
};

TEST_F(JsonRecord, WholeRecordsComeBack)
{
    // `mood` travels as the enum's number, `since` as milliseconds in a text, and `served` as a
    // text through its converter.
    const QString text = R"({"ovens":3,"open":true,"heat":0.5,"since":"1000","served":"12",)"
                         R"("cooks":[{"name":"Ada","mood":1},{"name":"Bo","mood":0}],"stock":{"egg":4},)"
                         R"("rewards":[{"name":"coins","num":5}]})";
    const auto kitchen = JsonUtil::Deserialize<Kitchen>(text);
    EXPECT_EQ(kitchen.cooks.value(0).mood, Mood::Busy);
    QString written;
    EXPECT_TRUE(JsonUtil::TrySerialize(kitchen, written));
    EXPECT_EQ(written, text);
    // A null Json counts as nothing to write: the output is emptied instead of keeping the earlier
    // text.
    EXPECT_FALSE(JsonUtil::TrySerialize(Json(), written));
    EXPECT_EQ(written, "");
    EXPECT_EQ(JsonUtil::Serialize(Json(), "{}"), "{}");
    EXPECT_EQ(JsonUtil::Deserialize<Kitchen>(R"({"open": "true", "new": 1})").ovens, 2);
}

TEST_F(JsonRecord, DamagedTextsGiveTheFallback)
{
    Kitchen fallback, kitchen;
    // 9 differs from the default 2, so finding it proves that the fallback came back. One wrong
    // member spoils the whole record, such as 3000000000, which exceeds the int limit of
    // 2147483647.
    fallback.ovens = 9;
    for (const char* text : { "", "null", "{", "[]", "3", R"({"ovens": null})", R"({"ovens": 3000000000})",
             R"({"cooks": {}})", R"({"cooks": [{"mood": "busy"}]})", R"({"stock": []})", R"({"rewards": 3})" }) {
        EXPECT_EQ(JsonUtil::Deserialize(text, fallback).ovens, 9) << text;
        EXPECT_FALSE(JsonUtil::TryDeserialize(text, kitchen)) << text;
    }
    EXPECT_TRUE(logged.isEmpty());
    // ConvertExtensions takes "null" as a success where JsonUtil refuses it, and it logs a line
    // for broken text but none for an empty one.
    EXPECT_TRUE(ConvertExtensions::TryDeserializeObject("null", kitchen));
    EXPECT_FALSE(ConvertExtensions::TryDeserializeObject("", kitchen));
    EXPECT_TRUE(logged.isEmpty());
    EXPECT_FALSE(ConvertExtensions::TryDeserializeObject("{", kitchen));
    EXPECT_EQ(logged.size(), 1);
}
