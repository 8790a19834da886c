// The tile game's place in the town: the way from Benjamin's easel to the picnic and back, what its levels and the chests of
// the collection bring, and his paint box, the pass of seven days. It answers what the package asks of the game.
//
// Its concerns stand in files of their own: MatchGameManager, MatchGameManagerLoading, -Rewards and -Pass.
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
    void Init();      // loads all of it, and the package with it; once the main line stands
    Signal<> changed; // the pass, a chest, a piece that was paid for, a new picture that was looked at

    int curLevel() const override;
    int GetExPower() const override; // of who has bought the pass
    void DONewTurn(bool isOfBefore) override;

    // ---- There and back. Each puts the curtain down at once; on the way a second tap does nothing
    static int PriceOfPiece();                      // coins, for its first game in a turn
    bool ChickLvUnlock(int group, int index) const; // paid for
    // The player has asked to play it. False: he can't, and was told why, or gets more lives first.
    bool StartGame(int group, int index, bool isGift = false);
    void RetryGame();                           // begins anew, and costs a life
    void LeaveGame();                           // to the easel, and costs a life
    void BackToEasel(const QString& word = {}); // which is said there

    // ---- What a level brings. It is drawn once, and stays until the level is won
    const Rewards& SetCurLvReward();
    const Rewards& curMatchLvReward() const { return m_levelReward; } // also after the win: for who shows it
    static constexpr int energyForRepeat = 100; // for a picture that was in the collection already
    void WinLevel();                            // the piece, and all that it brings, is the player's from this call on

    // ---- The chests of the collection, by group and by how many of its pictures each takes
    enum class Chest { Shut, Ready, Claimed };
    Chest ChestState(const QString& id, int pos) const;
    Rewards GetGroupChestReward(const QString& id, int pos) const;
    bool TryClaimChest(const QString& id, int pos); // false: it isn't ready

    // ---- The pass. Each day on which the game was begun counts, up to seven; then the next one begins
    static constexpr int passDays = 7;
    static constexpr int passLives = 2; // that its buyer has more
    RewardLadder Pass() const;          // by day, with the prizes as they are paid now
    bool isbuypass() const { return m_isPassBought; }
    int signinDay() const { return m_passDay; } // 0: there was none yet
    PayPackDefinition GetBuyPayBack() const;    // what is sold
    void BuyMatchPass();                        // it was delivered
    Signal<> passBought;                        // a lost level goes on
    bool ChickPassRewardCanClaim() const;
    bool TryClaimPassReward(int day, QPointF from); // on both sides; false: there was nothing to take
    void ChickLastRewardClaim();                    // what a buyer has left in those before

    // ---- For the cloud copy, as it is saved
    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& data);

private:
    // A piece by its picture, a chest by its group: "0_13", "Seasons_2"
    static QString NameOf(const auto& whole, int part) { return QString("%1_%2").arg(whole).arg(part); }
    static bool IsOnTheWay();                                                        // there or back
    bool DOLoading(int group, int index, const std::function<void()>& thereCB = {}); // false: there is no such level

    void InitPassData();
    void LoadPassData();
    void SavePassData() const;
    void ChickPassRemoteData();
    void ChickPassSignDay();
    void RestartPass();

    static constexpr auto chestsKey = "match_collectClaim", unlockedKey = "matchunlocklvlist",
                          passKey = "match_PassData";
    Rewards m_levelReward;
    Saved<QString> m_drawn { "matchGame_curLvRandomReward" }; // one of them; empty: none yet
    Saved<QStringList> m_chests { chestsKey };                // that were claimed: "Seasons_2"
    Saved<QStringList> m_unlocked { unlockedKey };            // "0_13"; of the last turn "last_0_13"

    RewardLadder m_pass;
    bool m_isPassBought = false;
    int m_passDay = 0, m_passPayId = 17;
    QDateTime m_lastPassDay;
    QStringList m_owed; // "free_4"
};
