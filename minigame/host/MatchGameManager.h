// The tile game's place in the town: the way from Benjamin's easel to the picnic and back, what its levels and the chests of
// the collection bring, and his paint box, the pass of seven days. It answers what minigame/package asks of the game.
//
// Its sources: MatchGameManager.cpp, and MatchGameManagerLoading.cpp, -Rewards.cpp and -Pass.cpp.
#pragma once
#include "base/Saved.h"
#include "engine/data/Json.h"
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include "game/shell/rewards/RewardLadder.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include "minigame/package/state/PackageAPI.h"
#include <QDateTime>

class MatchGameManager : public Match::PackageAPI {
public:
    static MatchGameManager& Instance();
    void Init();      // loads the pass and the tile game; call it once the main line is loaded
    Signal<> changed; // the pass or a chest has changed, a piece was paid for, or a new picture was looked at

    int curLevel() const override;
    int GetExPower() const override; // more lives for who has bought the pass
    void DONewTurn(bool isOfBefore) override;

    // ---- The way to the picnic and back. Each call brings the curtain down at once, and does nothing while it is down
    static int PriceOfPiece();                      // coins, for a piece's first game in a turn
    bool ChickLvUnlock(int group, int index) const; // the player has paid for the piece
    // The player wants to play a piece. False: they can't, and were told why, or can get more lives first.
    bool StartGame(int group, int index, bool isGift = false);
    void RetryGame();                           // begins the level anew, for a life
    void LeaveGame();                           // goes back to the easel, for a life
    void BackToEasel(const QString& word = {}); // `word` is shown at the easel

    // ---- What a level brings. It is drawn once, and stays until the level is won
    const Rewards& SetCurLvReward();
    const Rewards& curMatchLvReward() const { return m_levelReward; } // kept after the win, for the panel that shows it
    static constexpr int energyForRepeat = 100; // paid if the finished picture was in the collection already
    void WinLevel();                            // the piece, and all that it brings, is the player's from this call on

    // ---- The chests of the collection, by group and by how many of its pictures each takes
    enum class Chest { Shut, Ready, Claimed };
    Chest ChestState(const QString& id, int pos) const;
    Rewards GetGroupChestReward(const QString& id, int pos) const;
    bool TryClaimChest(const QString& id, int pos); // false: the chest isn't ready

    // ---- The pass. Each day on which the game was begun counts, up to seven; then the next pass begins
    static constexpr int passDays = 7;
    static constexpr int passLives = 2; // more lives for who has bought the pass
    RewardLadder Pass() const;          // by day, with the prizes as they are paid now
    bool isbuypass() const { return m_isPassBought; }
    int signinDay() const { return m_passDay; } // the pass's day, from 1; 0: no day has counted yet
    void ChickPassRemoteData();                 // reads prizes and price, where they are set from afar
    PayPackDefinition GetBuyPayBack() const;    // the pass, as the store sells it
    void BuyMatchPass();                        // called when the store has delivered the pass
    Signal<> passBought;                        // lets a lost level go on
    bool ChickPassRewardCanClaim() const;
    // Pays the day's free and bought prizes; false: there were none to take.
    bool TryClaimPassReward(int day, QPointF from);
    void ChickLastRewardClaim(); // pays what a buyer has left in earlier passes

    // ---- For the cloud copy, as it is saved
    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& data);

private:
    // A piece by its picture, a chest by its group: "0_13", "Seasons_2"
    static QString NameOf(const auto& whole, int part) { return QString("%1_%2").arg(whole).arg(part); }
    static bool IsOnTheWay(); // on the way to the picnic or back: the curtain is down
    bool DOLoading(int group, int index, const std::function<void()>& thereCB = {}); // false: there is no such level

    void InitPassData();
    void LoadPassData();
    void SavePassData() const;
    void ChickPassSignDay();
    void RestartPass();

    static constexpr auto chestsKey = "match_collectClaim", unlockedKey = "matchunlocklvlist",
                          passKey = "match_PassData";
    Rewards m_levelReward;
    // The prize that was drawn for the next level; empty: none yet.
    Saved<QString> m_drawn { "matchGame_curLvRandomReward" };
    Saved<QStringList> m_chests { chestsKey };     // claimed chests: "Seasons_2"
    Saved<QStringList> m_unlocked { unlockedKey }; // paid pieces: "0_13"; those of the last turn: "last_0_13"

    RewardLadder m_pass;
    bool m_isPassBought = false;
    int m_passDay = 0, m_passPayId = 17;
    QDateTime m_lastPassDay;
    QStringList m_owed; // prizes left in earlier passes: "free_4"
};
