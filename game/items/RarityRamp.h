// The colour that tells how rare an item is, by its stars; cream: not rare at all.
#pragma once
#include "ui/widgets/paint/UiPalette.h"

inline const UiRamp& RarityRamp(int stars)
{
    const auto& c = palette();
    return stars < 2 ? c.cream : stars == 2 ? c.blue : stars == 3 ? c.berry : stars == 4 ? c.honey : c.coral;
}
