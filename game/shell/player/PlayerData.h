// Who plays: experience and level, name and picture, switches, and since when and how often. Every field is saved as soon
// as it is set.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"
#include "game/shell/player/PaidDays.h"

class PlayerData {
public:
    static PlayerData& Instance();
    PlayerData();

    // Of the player's level. `curLevelIndex` is that of the main line, which sets it.
    Saved<int> Experience { "PlayerData_Exp" };
    Saved<int> curLevelIndex { "SaveKey_curLV", 1 };
    int CurExpLevel() const;
    int NextExpLevelNeedExp() const; // what the level takes, and how much of it is there
    int UnCollectedExp() const;
    void AddExperience(int delta);
    std::function<bool()> hasLevelReward
        = [] { return false; }; // the growth fund has something for one that was reached

    // Energy that members of his team have sent him waits. Once he has seen it, nothing calls him that day.
    std::function<bool()> hasTeamEnergy = [] { return false; };
    Saved<QDateTime> teamEnergySeen { "IsShowLeagueEnergyRedPiont" };
    bool IsTeamEnergyNew() const;

    QString GetLocalPlayerID(); // of this phone, made at the first start
    QString GetLocalPlayerName();
    void SetPlayerName(const QString& name); // in one line; others see it, too
    void TrySetLoginpLatformDefaultName();   // that of the account, if the player has chosen none
    QString GetLocalPlayerHeadIcon() const;
    void SetLocalPlayerHeadIcon(const QString& name);
    QString GetLocalPlayerHeadIconWithAtlas(const QString& name = {}) const; // its address; no name: the player's own

    bool IsMusicOn() const { return m_isMusicOn; }
    bool IsEffectOn() const { return m_isEffectOn; }
    void SetMusicOn(bool on);
    void SetEffectOn(bool on);
    void TellAudio() const; // once, at the start
    Saved<bool> IsHapticOn { "PlayerData_Haptic", true };

    Saved<int> Pay_Orders { "player_pay_order" };
    Saved<float> Pay_Totals { "player_pay_total" };
    Saved<int> Total_Active_Days { "total_active_days" }, Total_App_Open_Count { "user_total_app_open" },
        Total_Full_Ads { "total_full_ads" }, Total_Reward_Ads { "total_reward_ads" };
    Saved<QDateTime> Last_Active_Day { "Last_Active_Day" };
    Saved<int> CurrentPlayLevel { "current_play_level" }; // of the main line, whose start was last reported
    QDateTime firstPlayDate() const;
    void SetFirstPlayDate(const QDateTime& date);

    // Energy for gems: dearer with each time, anew every day.
    Saved<int> EnergyCost { "PlayerEnergyCost" };
    Saved<QDateTime> BuyEnergyTime { "BuyEnergyTime" };
    void TryRefreshBuyEnergyData();
    Saved<int> BuyDailyEnergyCount { "BuyDailyEneryCount" };
    Saved<QDateTime> BuyDailyEnergyTime { "BuyDailyEneryTime" };
    struct DailyEnergy {
        int step; // its price, from 1 to 4; 0: never bought
        bool soldOut;
        bool operator==(const DailyEnergy&) const = default;
    };
    DailyEnergy BuyEnergyDailyCurrentDayWithLevel() const;

    Saved<QDateTime> SpinWheelFreeTime { "FreeSpinWheel" }, BuyMonthlyCardTime { "BuyMonthlyCardTime" },
        ReceiveRewardsTime { "ReceiveRewardTime" }, BuyWeeklyCardTime { "BuyWeeklyCardTime" },
        ReceiveWeekRewardsTime { "ReceiveWeekRewardTime" }, buyADTime { "BuyADTime" };
    Saved<int> MonthlyCardLeft { "MonthlyCardLeft" }, WeeklyCardLeft { "WeeklyCardLeft" }, ADLeft { "ADLeft" },
        MonthlyCardSeen { "MonthlyCardSeen" }, WeeklyCardSeen { "WeeklyCardSeen" }, ADSeen { "ADSeen" };
    bool IsBuyADGift() const;    // no adverts for 30 days
    QDateTime ADGiftEnd() const; // no date: never bought
    void AddADGift();            // 30 days more
    void CountADGift() const { m_adGift.Count(); }
    bool IsShowADGift() const;
    bool IsSparedAdverts() const; // those that come by themselves: he has paid for something, or holds that pass

private:
    const PaidDays m_adGift { 30, buyADTime, ADLeft, ADSeen };
    Saved<bool> m_isMusicOn { "PlayerData_Music", true }, m_isEffectOn { "PlayerData_Effect", true };
    Saved<QString> m_id { "playerid" }, m_name { "playerName" }, m_headIcon { "playerHeadIcon" };
};
