// What the town's events and the album have paid, reckoned from what the game has saved. Its figures are those of the
// first week of March.
#pragma once
#include "engine/data/Json.h"
#include <functional>
#include <map>

struct Money {
    int coins = 0, gems = 0;
    int cards = 0; // of the album; jokers and those in packs count, too
    bool operator==(const Money&) const = default;
    void add(const Money& other, int times = 1)
    {
        coins += times * other.coins;
        gems += times * other.gems;
        cards += times * other.cards;
    }
};
void PrintTo(const Money& money, std::ostream* to);
Money moneyIn(const QString& text); // text: a list of rewards, as tables, the cloud or saved games write it
Money moneyIn(const Json& row);

class EventBook {
public:
    // Changes what is set from afar: three chains of gifts at once, so long that none begins again, and a star shop
    // where a card and a gem cost ten stars.
    void Open(const QString& settings);

    using Saved = std::function<QString(const QString& key)>;
    Money Paid(const Saved& saved);       // all that was paid so far; to be asked at least once a day
    void NoteGoals(const QString& saved); // right before and after a midnight in play

    Json album;    // as last seen; a test that changes the saved album sets this, too
    int pages = 0; // pages of the album that have paid

private:
    void NoteAlbum(const Json& record);
    Money OfBoards(const Saved& saved);
    Money OfChain(const QString& chain, const Saved& saved) const;

    Json remote;
    std::map<QString, Money> days; // what each day's and each week's goals have paid
    QString day;
    Money kept, stillKept;            // from goals that weren't collected at midnight
    std::map<int64_t, Money> reached; // what each event's board pays
    Money ofAlbum;
};
