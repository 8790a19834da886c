// Who plays: experience and level, name and picture, switches, and since when and how often. Every field is saved as
// soon as it is set.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"
#include "game/shell/player/PaidDays.h"

class PlayerData {
public:
    static PlayerData& Instance();
    PlayerData();

    // Experience decides the player's own level (CurExpLevel). The main line sets `curLevelIndex`, which is its level.
    Saved<int> Experience { "PlayerData_Exp" };
    Saved<int> curLevelIndex { "SaveKey_curLV", 1 };
    int CurExpLevel() const;
    // All the experience that the player's level takes, and how much of it is there.
    int NextExpLevelNeedExp() const;
    int UnCollectedExp() const;
    void AddExperience(int delta);
    // True: the growth fund has a reward for a level that the player has reached.
    std::function<bool()> hasLevelReward = [] { return false; };

    // True: energy from the team waits. Once the player has seen it, no red dot tells of it that day.
    std::function<bool()> hasTeamEnergy = [] { return false; };
    Saved<QDateTime> teamEnergySeen { "IsShowLeagueEnergyRedPiont" };
    bool IsTeamEnergyNew() const;

    QString GetLocalPlayerID(); // made at the first start on this phone; no cloud copy replaces it
    QString GetLocalPlayerName();
    void SetPlayerName(const QString& name); // without letters that would spoil a line: other players see the name, too
    void TrySetLoginpLatformDefaultName();   // takes the account's name if the player has chosen none
    QString GetLocalPlayerHeadIcon() const;
    void SetLocalPlayerHeadIcon(const QString& name);
    // The address of a portrait; without a name, of the player's own.
    QString GetLocalPlayerHeadIconWithAtlas(const QString& name = {}) const;

    bool IsMusicOn() const { return m_isMusicOn; }
    bool IsEffectOn() const { return m_isEffectOn; }
    void SetMusicOn(bool on);
    void SetEffectOn(bool on);
    void TellAudio() const; // hands both switches to AudioManager; called at the start, too
    Saved<bool> IsHapticOn { "PlayerData_Haptic", true };

    Saved<int> Pay_Orders { "player_pay_order" };
    Saved<float> Pay_Totals { "player_pay_total" };
    Saved<int> Total_Active_Days { "total_active_days" }, Total_App_Open_Count { "user_total_app_open" },
        Total_Full_Ads { "total_full_ads" }, Total_Reward_Ads { "total_reward_ads" };
    Saved<QDateTime> Last_Active_Day { "Last_Active_Day" };
    Saved<int> CurrentPlayLevel { "current_play_level" }; // the main line's level whose start was last reported
    QDateTime firstPlayDate() const;
    void SetFirstPlayDate(const QDateTime& date);

    // Energy for gems: the price rises with each purchase, and begins anew every day.
    Saved<int> EnergyCost { "PlayerEnergyCost" };
    Saved<QDateTime> BuyEnergyTime { "BuyEnergyTime" };
    void TryRefreshBuyEnergyData();
    Saved<int> BuyDailyEnergyCount { "BuyDailyEneryCount" };
    Saved<QDateTime> BuyDailyEnergyTime { "BuyDailyEneryTime" };
    struct DailyEnergy {
        int step; // which of the day's packs comes next, from 1 to 4; 0: none was ever bought
        bool soldOut;
        bool operator==(const DailyEnergy&) const = default;
    };
    DailyEnergy BuyEnergyDailyCurrentDayWithLevel() const;

    Saved<QDateTime> SpinWheelFreeTime { "FreeSpinWheel" }, BuyMonthlyCardTime { "BuyMonthlyCardTime" },
        ReceiveRewardsTime { "ReceiveRewardTime" }, BuyWeeklyCardTime { "BuyWeeklyCardTime" },
        ReceiveWeekRewardsTime { "ReceiveWeekRewardTime" }, buyADTime { "BuyADTime" };
    Saved<int> MonthlyCardLeft { "MonthlyCardLeft" }, WeeklyCardLeft { "WeeklyCardLeft" }, ADLeft { "ADLeft" },
        MonthlyCardSeen { "MonthlyCardSeen" }, WeeklyCardSeen { "WeeklyCardSeen" }, ADSeen { "ADSeen" };
    bool IsBuyADGift() const;    // true while the 30 days without adverts run
    QDateTime ADGiftEnd() const; // no date: never bought
    void AddADGift();            // adds 30 days without adverts
    void CountADGift() const { m_adGift.Count(); }
    bool IsShowADGift() const;
    // True: no advert opens by itself, since the player has paid for something or is in the 30 days without adverts.
    bool IsSparedAdverts() const;

private:
    const PaidDays m_adGift { 30, buyADTime, ADLeft, ADSeen };
    Saved<bool> m_isMusicOn { "PlayerData_Music", true }, m_isEffectOn { "PlayerData_Effect", true };
    Saved<QString> m_id { "playerid" }, m_name { "playerName" }, m_headIcon { "playerHeadIcon" };
};
