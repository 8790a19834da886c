/*
 * Checks how loosely typed values become numbers, truths, enum values and text, and how lists
 * serve as queues and stacks. Most tests are about what happens to unreadable input, because the
 * helpers differ: some give the caller's fallback, some zero or the first enum value, and some
 * throw. Where an enum name can't be read, the messages gathered in logged are checked as well.
 */
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/DataExtensions.h"
#include "tests/support/Game.h"

using namespace Quelto;

struct Convert : GameTest {};

TEST_F(Convert, ReadsNumbersAndTruthsOfAnyKind)
{
    struct Case {
        Json value;
        int whole; // -7 and -0.5 are the fallbacks
        double number;
        bool truth, truthOrTrue;
    };
    // Blanks around a number and a plus sign are accepted, a thousands comma is not. Int takes 3.0
    // but not 2.5, and 2147483648 is one too many for it while Double reads it. A JSON true is no
    // number. With true as its second argument, Bool gives true in each row, even for "false".
    const Case cases[] = {
        { 12, 12, 12, false, true },
        { " -3 ", -3, -3, false, true },
        { "+4", 4, 4, false, true },
        { "1", 1, 1, true, true },
        { 1, 1, 1, true, true },
        { 2.5, -7, 2.5, false, true },
        { 3.0, 3, 3, false, true },
        { 100000.0, 100000, 100000, false, true },
        { "1,000", -7, -0.5, false, true },
        { "12a", -7, -0.5, false, true },
        { "", -7, -0.5, false, true },
        { nullptr, -7, -0.5, false, true },
        { "2147483648", -7, 2147483648., false, true },
        { "nan", -7, -0.5, false, true },
        { true, -7, -0.5, true, true },
        { "false", -7, -0.5, false, true },
        { "X", -7, -0.5, true, true },
        { "T", -7, -0.5, true, true },
        { "TRUE", -7, -0.5, true, true },
        { Json::Array { 1 }, -7, -0.5, false, true },
    };
    for (const auto& [value, whole, number, truth, truthOrTrue] : cases) {
        EXPECT_EQ(ConvertExtensions::Int(value, -7), whole) << value.write();
        EXPECT_EQ(ConvertExtensions::Double(value, -0.5), number) << value.write();
        EXPECT_EQ(ConvertExtensions::Bool(value), truth) << value.write();
        EXPECT_EQ(ConvertExtensions::Bool(value, true), truthOrTrue) << value.write();
    }
    EXPECT_EQ(ConvertExtensions::ULong("18446744073709551615"), 18446744073709551615u);
    EXPECT_EQ(ConvertExtensions::UInt("-1", 5), 5u);
    // An entry that can't be read becomes 0 and keeps its place, so the positions still match the
    // input.
    EXPECT_EQ(ConvertExtensions::ToIntArray({ "1", "x", "3" }), QList<int>({ 1, 0, 3 }));
}

TEST_F(Convert, MembersThatCantBeReadAreZeroAndAbsentOnesTheFallback)
{
    const Json values = Json::parse(R"({"n": "7", "bad": "abc", "null": null, "no": "false", "f": 1.5})");
    using namespace DataExtensions;
    EXPECT_EQ(GetInt(values, "n", 3), 7);
    // The fallback 3 is for absent members and for values that are no object. A member that is
    // there but unreadable gives 0.
    EXPECT_EQ(GetInt(values, "bad", 3), 0);
    EXPECT_EQ(GetInt(values, "none", 3), 3);
    EXPECT_EQ(GetInt(nullptr, "n", 3), 3);
    EXPECT_EQ(GetFloat(values, "f", 3), 1.5f);
    // Unlike ConvertExtensions::Bool with true, a "false" that is present wins over the fallback
    // true.
    EXPECT_FALSE(GetBool(values, "no", true));
    EXPECT_TRUE(GetBool(values, "none", true));
    EXPECT_EQ(GetString(values, "f"), "1.5");
    // A null member counts as absent here and gives the fallback.
    EXPECT_EQ(GetString(values, "null", "x"), "x");
}

TEST_F(Convert, FindsKindsByNameOrNumber)
{
    using namespace ConvertExtensions;
    EXPECT_EQ(GetEnumValue<Qt::PenStyle>("DashLine"), Qt::DashLine);
    EXPECT_EQ(GetEnumValue<Qt::PenStyle>("3"), Qt::DotLine);
    // The second argument lets the case of letters differ. Without it, the same name is logged
    // below and gives NoPen, the value 0.
    EXPECT_EQ(GetEnumValue<Qt::PenStyle>("dashline", true), Qt::DashLine);
    EXPECT_EQ(GetEnumValue<Qt::PenStyle>(""), Qt::NoPen);
    EXPECT_TRUE(logged.isEmpty());
    EXPECT_EQ(GetEnumValue<Qt::PenStyle>("dashline"), Qt::NoPen);
    // A number must belong to a named value: 3 is DotLine, but 99 is refused and logged.
    EXPECT_EQ(GetEnumValue<Qt::PenStyle>("99"), Qt::NoPen) << "somebody may look it up in a list";
    ASSERT_EQ(logged.size(), 2);
    EXPECT_TRUE(logged[0].contains("from string [dashline] with enum type [PenStyle]"));
}

TEST_F(Convert, IndentsJson)
{
    EXPECT_EQ(ConvertExtensions::ConvertJsonString(R"({"a":[1]})"), "{\n    \"a\": [\n        1\n    ]\n}");
    // Blank text comes back unchanged, while broken JSON throws.
    EXPECT_EQ(ConvertExtensions::ConvertJsonString(" "), " ");
    EXPECT_THROW(ConvertExtensions::ConvertJsonString("{"), Error);
}

TEST_F(Convert, ListsServeAsQueuesAndStacks)
{
    using namespace DataExtensions;
    QList<int> numbers { 1, 2, 3 };
    // Dequeue takes from the front, Pop and PopLast from the back. On an empty list Pop gives 0,
    // but the other two throw.
    EXPECT_EQ(Dequeue(numbers), 1);
    EXPECT_EQ(Pop(numbers), 3);
    EXPECT_EQ(PopLast(numbers), 2);
    EXPECT_EQ(Pop(numbers), 0);
    EXPECT_THROW(PopLast(numbers), Error);
    EXPECT_THROW(Dequeue(numbers), Error);

    QList<const char*> texts { nullptr, "a", nullptr };
    // A null at the front throws too, and the list keeps all three entries.
    EXPECT_THROW(Dequeue(texts), Error);
    EXPECT_EQ(texts.size(), 3);
    EXPECT_EQ(RemoveEmptyItem(texts).size(), 1);
}

TEST_F(Convert, MakesFingerprintsAndPercents)
{
    EXPECT_EQ(DataExtensions::CalculateMD5Hash("é"), "66ddcd97cfdeabb2f6fb8a999b4bc76f");
    EXPECT_EQ(DataExtensions::FloatToPercent(0.12345f), "12.35%");
    // The value is multiplied by 100, then written with two decimals and a comma between
    // thousands: 12.5 gives 1250.
    EXPECT_EQ(DataExtensions::FloatToPercent(12.5f), "1,250.00%");
}
