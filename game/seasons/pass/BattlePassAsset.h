// How each month's pass looks and what it is called, from content/settings/BPAssetData.json.
#pragma once
#include "game/seasons/pass/look/MonthLook.h"

struct BattlePassData {
    int Month = 0;
    QString ActiveName; // "SnowGlobe": its picture at the month's end is BP_End_SnowGlobe
    QString Title;      // a text's key
    // Templates; whatever has none isn't there.
    QString Str_BPPanel, Str_BPBuyPanel, Str_BPTutorPanel, Str_MainBanner, Str_DressUp;
    MonthLook look;
};

namespace BattlePassAsset {
// Of a month, 1 to 12; without one of its own, the usual look. Null: there is none either.
const BattlePassData* Find(int month);
}
