// Who asks for items on a board: the main line, a season, a dungeon, … Each feature adds itself in app/start/Features.
#pragma once
#include "base/TimeManager.h"
#include "engine/wiring/Single.h"
#include "game/board/model/MergeItemData.h"
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"
#include <QHash>
#include <QSet>
#include <optional>

struct BoardOrder {
    QString id, pictureName, characterPic, text;
    Rewards needItemList, rewardItemList;

    static QString HeadOf(const QString& characterPic) { return "HeadIconAtlas[" + characterPic + "_Round]"; }
    static QString FigureOf(const QString& pictureName) // in the outfit that the player has chosen
    {
        return QString("Figures[%1_%2]").arg(pictureName).arg(WornOutfits().value(pictureName));
    }
    static QHash<QString, int>& WornOutfits() { return single<Outfits>(); } // game/events/signin tells them

private:
    struct Outfits : QHash<QString, int> {};
};

struct BoardScore {           // hearts, or a season's points
    int have = 0, target = 0; // of the step that is next; 0: this board counts none
    bool claimedAll = false;
    bool isFull = false; // more of them would win nothing, though a gift may still wait
};

class BoardOrders {
public:
    virtual ~BoardOrders() = default;
    virtual bool Serves(MergeLevelType type) const = 0;
    virtual QList<BoardOrder> Open(MergeLevelType type) const = 0; // boards with one aim: one order; with a score: none

    struct Delivered {
        QList<MergeItemPtr> items; // from the board and the storage
        // The player's already; GameManager::GiveRewardItem_anim lets them fly. An event that shows its prizes in the popup
        // has none here.
        Rewards rewards;
    };
    virtual std::optional<Delivered> CompleteTask(MergeLevelType, const QString&) { return {}; } // none: it can't

    virtual void ShowPanel(MergeLevelType) {} // behind the order card. It pays where the order itself can't

    // ---- Of an event
    virtual bool IsOpen(MergeLevelType) const { return true; } // it runs, and isn't done yet
    virtual QString Title(MergeLevelType) const { return {}; } // its name, as a key of the texts
    virtual QString Story(MergeLevelType) const { return {}; } // why it wants what it wants, likewise
    virtual QDateTime End(MergeLevelType) const { return {}; } // none: nobody has to hurry
    virtual QDateTime Now(MergeLevelType) const { return TimeManager::ServerUtcNow(); } // by the clock of that end
    virtual bool CanEnter(MergeLevelType type) const { return IsOpen(type); } // also where there is nothing more to win
    virtual BoardScore Score(MergeLevelType) const { return {}; }
    virtual void AddScore(MergeLevelType, int) {}               // rewards "love", "SubEXP" and "points"
    virtual void TargetReached(MergeLevelType) {}               // told as often as it is seen
    virtual Rewards Prizes(MergeLevelType) const { return {}; } // for all that it wants
    // In its panel. It takes no items, pays, and shows the prizes in a popup after so many seconds; false: it can't.
    virtual bool HandIn(MergeLevelType, double) { return false; }

    static QList<BoardOrders*>& All() { return single<List>(); }
    static BoardOrders* Of(MergeLevelType type);           // the first: its orders have cards. Null: there is none
    static QSet<QString> WantedItems(MergeLevelType type); // the keys of what all of them ask for there

private:
    struct List : QList<BoardOrders*> {};
};
