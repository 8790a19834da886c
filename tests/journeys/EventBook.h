// What the town's events and its album have paid, by the marks that they have saved. It holds for the first week of March.
#pragma once
#include "engine/data/Json.h"
#include <functional>
#include <map>

struct Money {
    int coins = 0, gems = 0;
    int cards = 0; // of the album; a joker and each one in a pack, too
    bool operator==(const Money&) const = default;
    void add(const Money& other, int times = 1)
    {
        coins += times * other.coins;
        gems += times * other.gems;
        cards += times * other.cards;
    }
};
void PrintTo(const Money& money, std::ostream* to);
Money moneyIn(const QString& text); // as tables, the cloud and saved lists write it
Money moneyIn(const Json& row);

class EventBook {
public:
    // Changes what is set from afar: three chains of gifts at once, so long that none begins again, and a star shop where a
    // card and a gem cost ten stars.
    void Open(const QString& settings);

    using Saved = std::function<QString(const QString& key)>;
    Money Paid(const Saved& saved);       // so far; asked at least once a day
    void NoteGoals(const QString& saved); // right before and after a midnight in play

    Json album;    // as it was last seen; who writes another one tells it here
    int pages = 0; // of it that have paid

private:
    void NoteAlbum(const Json& record);
    Money OfBoards(const Saved& saved);
    Money OfChain(const QString& chain, const Saved& saved) const;

    Json remote;
    std::map<QString, Money> days; // what goals and weeks have paid
    QString day;
    Money kept, stillKept;            // of goals that nobody had collected at midnight
    std::map<int64_t, Money> reached; // boards, and what they pay
    Money ofAlbum;
};
