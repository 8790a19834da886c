/*
 * Makes the list of ways in which the tours run: three special ones, and one for each language
 * that has texts.
 */
#include "tests/app/tours/Languages.h"
#include "base/Localization.h"

static QList<Tour::Way> ways()
{
    QList<Tour::Way> all { { "long", "long" }, { "tablet", "en", { 768, 1024 } },
        { "notch", "en", { 540, 1200 }, 40 } };
    // Names of GoogleTest's parameters may not hold a hyphen, so a code like pt-BR becomes pt_BR
    // in the name, while the code itself stays as it is.
    for (const auto& [name, code] : Localization::Languages())
        if (Localization::HasTexts(code))
            all << Tour::Way { QString(code).replace('-', '_'), code };
    return all;
}
INSTANTIATE_TEST_SUITE_P(
    , Languages, testing::ValuesIn(ways()), [](const auto& info) { return info.param.name.toStdString(); });
