// The five festivals, fifteen days a year each: orders on a board of their own pay points, which open a free and a
// luxury side of gifts. When a festival ends, gifts that were reached but not claimed are given at the next start. The
// festival's record and board stay until it has a date in another year.
//
//   auto& festivals = FestivalSystem::Instance();
//   FestivalSystem::OpenFestivalRedeem(festivals.OpenFestival());
#pragma once
#include "engine/data/Json.h"
#include "game/seasons/boards/PointsBoard.h"

class FestivalSystem : public PointsBoard {
public:
    static FestivalSystem& Instance();
    void InitSystem();    // at the start; gives what festivals that are over still owe
    void BeginNextYear(); // after InitSystem(): a festival whose first day is in another year now begins anew
    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& data);

    // A day in another year begins a festival anew for every player. Only tests change this while the game runs.
    static QMap<MergeLevelType, QDate> firstDays;

    static const QList<MergeLevelType>& All();            // in the order of MergeLevelType
    bool IsOver(MergeLevelType board) const;              // the festival in which the player won the points has ended
    MergeLevelType OpenFestival() const;                  // the festival that runs; none: there is none
    static void OpenFestivalRedeem(MergeLevelType board); // shows the festival's gifts, if it runs

    // ---- The luxury side
    bool ChickGemBuy(MergeLevelType board) const;    // the player has bought the luxury side
    bool IsLuxuryOnSale(MergeLevelType board) const; // not yet bought, and this game can give all of it
    static int GemCost();                            // in gems, as it is set from afar
    // False: it wasn't bought. If gems were missing, the player has been told.
    bool BuyGemReward(MergeLevelType board, int cost = GemCost());

    // ---- A festival's board
    bool Serves(MergeLevelType type) const override { return IsFestivalBranch(type); }
    bool IsOpen(MergeLevelType type) const override; // the festival can be played, and has an order or a gift left
    QString Title(MergeLevelType type) const override;
    QDateTime End(MergeLevelType type) const override;
    QList<BoardOrder> Open(MergeLevelType type) const override;
    std::optional<Delivered> CompleteTask(MergeLevelType type, const QString& id) override;
    void AddScore(MergeLevelType board, int points) override;
    void ShowPanel(MergeLevelType type) override; // the list of the festival's orders

    bool IsRunning(MergeLevelType board) const override;
    int OpenLevel() const override { return 6; }
    int ReturnCurScore(MergeLevelType board) const override;
    const RewardLadder& Track(MergeLevelType board) const override { return Ladder(board); }
    bool ClaimReward(MergeLevelType board, int goalPoint, Side side, QPointF from) override;

private:
    struct Festival {
        int scorePoint = 0;
        bool gemBuy = false;       // the luxury side was bought
        QStringList curTaskIdList; // the orders that are open
        RewardLadder track;
        QString firstDay; // "2027-10-20"; empty: the record of an older game

        void Members(auto& member)
        {
            member("score", scorePoint);
            member("gemBuy", gemBuy);
            member("taskIds", curTaskIdList);
            member("claimIndexs", track.taken[RewardLadder::Free]);
            member("gemClaimIndexs", track.taken[RewardLadder::Paid]);
            member("firstDay", firstDay);
        }
    };

    static Festival NewFestival(MergeLevelType board);
    static Festival ReadDamaged(const QString& text, MergeLevelType board);
    void Save() const;
    void GiveLeft(MergeLevelType board);              // gives what was reached but not claimed
    RewardLadder& Ladder(MergeLevelType board) const; // filled when it is first asked for

    mutable std::map<MergeLevelType, Festival> m_festivals;
};
