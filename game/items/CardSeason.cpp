/*
 * Holds the pointer behind TheCardSeason(): the caller's season, which must outlive its use, or
 * after null an inert default.
 */
#include "game/items/CardSeason.h"
#include "engine/Single.h"

struct CardSeasonSlot {
    CardSeason none;
    const CardSeason* season = &none;
};

const CardSeason& TheCardSeason() { return *single<CardSeasonSlot>().season; }

void SetCardSeason(const CardSeason* season)
{
    auto& slot = single<CardSeasonSlot>();
    slot.season = season ? season : &slot.none;
}
