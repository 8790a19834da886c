#include "game/shop/purchase/PriceSum.h"
#include "tests/support/Game.h"

TEST(PriceSum, SpeaksAsTheStoreDoes)
{
    const struct {
        const char* price;
        QStringList parts;
        const char* sum;
    } prices[] {
        { "$5.99", { "$1.99", "$2.99", "$4.99" }, "$9.97" },
        { "$5.99", { "$4.99", "$7.99" }, "$12.98" },
        { "5,99 €", { "1,99 €", "4,99 €" }, "6,98 €" },
        { "₩9,900", { "₩3,300", "₩9,900" }, "₩13,200" },
        { "R$ 1.029,90", { "R$ 999,90", "R$ 99,90" }, "R$ 1.099,80" },
        { "$5.99", { "$1.99", "$2.99" }, "" },   // no dearer
        { "$5.99", { "US$1.99", "$4.99" }, "" }, // one hasn't come yet
        { "$5.99", { "$5", "$4.99" }, "" },
        { "???", { "$1.99", "$4.99" }, "" },
        { "", {}, "" },
    };
    for (const auto& [price, parts, sum] : prices)
        EXPECT_EQ(PriceSum::DearerThan(price, parts), sum) << price;
}
