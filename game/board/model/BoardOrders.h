// Who asks for items on a board: the main line, a season, an expedition, … Features add themselves in app/start.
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

    // Leaves out items that the game doesn't know, since nobody could bring them. Where none is left, the order wants one
    // of the best items that lie on a new board: no order pays for nothing.
    static Rewards Servable(MergeLevelType board, Rewards wanted);

    static QString HeadOf(const QString& characterPic) { return "HeadIconAtlas[" + characterPic + "_Round]"; }
    static QString FigureOf(const QString& pictureName) // wears the outfit that the player has chosen
    {
        return QString("Figures[%1_%2]").arg(pictureName).arg(WornOutfits().value(pictureName));
    }
    static QHash<QString, int>& WornOutfits() { return single<Outfits>(); } // by figure; DressNpcManager fills it

private:
    struct Outfits : QHash<QString, int> {};
};

struct BoardScore {           // hearts, or a season's points
    int have = 0, target = 0; // hearts or points, and how many the next prize needs; target 0: this board has no score
    bool claimedAll = false;
    bool isFull = false; // more points would win nothing, though a gift may still wait
};

class BoardOrders {
public:
    virtual ~BoardOrders() = default;
    virtual bool Serves(MergeLevelType type) const = 0;
    // Boards with one aim have one order, boards with a score none.
    virtual QList<BoardOrder> Open(MergeLevelType type) const = 0;

    struct Delivered {
        QList<MergeItemPtr> items; // taken from the board and the storage
        // What the player has been given; GameManager::GiveRewardItem_anim makes it fly. Empty if the event shows its
        // prizes in a popup.
        Rewards rewards;
    };
    // No value: the order can't be delivered.
    virtual std::optional<Delivered> CompleteTask(MergeLevelType, const QString&) { return {}; }

    virtual void ShowPanel(MergeLevelType) {} // the list of orders, or the event's panel, where prizes are handed over

    // ---- For events
    virtual bool IsOpen(MergeLevelType) const { return true; } // the event runs, and there is still something to win
    virtual QString Title(MergeLevelType) const { return {}; } // the event's name, as a key of the texts
    virtual QString Story(MergeLevelType) const { return {}; } // why the hosts need help, as a key of the texts
    virtual QDateTime End(MergeLevelType) const { return {}; } // no date: the event has no end
    virtual QDateTime Now(MergeLevelType) const { return TimeManager::ServerUtcNow(); } // by the clock of End()
    virtual bool CanEnter(MergeLevelType type) const { return IsOpen(type); }           // true even if all is won
    virtual BoardScore Score(MergeLevelType) const { return {}; }
    virtual void AddScore(MergeLevelType, int) {}               // adds rewards "love", "SubEXP" or "points"
    virtual void TargetReached(MergeLevelType) {}               // called by each screen that sees the target reached
    virtual Rewards Prizes(MergeLevelType) const { return {}; } // for reaching the event's aim
    // Called by the event's panel: gives the prizes, and shows them in a popup after so many seconds. Items stay on the
    // board. False: the aim isn't reached.
    virtual bool HandIn(MergeLevelType, double) { return false; }

    static QList<BoardOrders*>& All() { return single<List>(); }
    // The first in All() that serves this board: its orders are the cards there. Null: nobody serves it.
    static BoardOrders* Of(MergeLevelType type);
    static QSet<QString> WantedItems(MergeLevelType type); // names of all items that anybody asks for there

private:
    struct List : QList<BoardOrders*> {};
};
