// The season of the card album, as far as boards ask for it. game/cards tells it.
#pragma once

struct CardSeason {
    virtual ~CardSeason() = default;
    virtual bool IsRunning() const { return false; } // packs of cards come only then
};
const CardSeason& TheCardSeason(); // never asked in vain: without one, none is running
void SetCardSeason(const CardSeason* season);
