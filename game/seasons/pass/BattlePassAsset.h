// How each month's pass looks and what it is called, from content/settings/BPAssetData.json.
#pragma once
#include "game/seasons/pass/look/MonthLook.h"

struct BattlePassData {
    int Month = 0;
    QString ActiveName; // "SnowGlobe": its picture at the month's end is BP_End_SnowGlobe
    QString Title;      // a text's key
    // Names of templates. Where one is empty, the month has nothing to show.
    QString Str_BPPanel, Str_BPBuyPanel, Str_BPTutorPanel, Str_MainBanner, Str_DressUp;
    MonthLook look;
};

namespace BattlePassAsset {
// The look of a month, 1 to 12, or the usual one if the month has none of its own. Null: there is no usual one either.
const BattlePassData* Find(int month);
}
