// The root of the game: gives rewards, lets energy grow, answers the back key, and saves when the player puts the game
// away.
//
//   GameManager::Instance().GiveRewardItem({ "coins", 50 }, "SignIn", stage().center());
//
// Its sources: GameManager.cpp, GameManagerServices.cpp, rewards/GameManagerRewards.cpp and GameManagerFlights.cpp.
#pragma once
#include "engine/run/Service.h"
#include "engine/wiring/Signal.h"
#include "game/items/MergeLevelType.h"
#include "game/shell/rewards/OwedRewards.h"
#include "game/shell/rewards/RewardRoute.h"

class Item_Reward;
class Picture;
enum class CurrencyID;

struct RewardPopup { // how GiveRewardItem shows rewards in a popup, before they fly
    MergeLevelType levelType = MergeLevelType::mainLine;
    bool isDouble = false;       // the rewards were doubled: each is marked "x2"
    std::function<void()> cb {}; // called once the rewards are flying, or when there is nothing to show
    bool skipHide = false;
    bool isAddWait = false; // the popup waits until nothing else is open
    QString desc {};
    double stays = 0; // seconds until the rewards fly by themselves; 0: only when the player taps
    double delay = 0; // seconds until the popup opens; the rewards are owed to the player at once
};

class GameManager : public Service {
    Q_OBJECT
public:
    static GameManager& Instance();
    void onCreated() override;
    void onLate(double seconds) override;
    bool eventFilter(QObject* window, QEvent* event) override;

    // True: the player leaves, maybe for good, so listeners save at once. False: the player is back.
    Signal<bool> paused;
    Signal<> UpdateEnergyCountDownEvent; // raised every second
    qint64 GetOnlineSeconds();           // how long the player has played since the first start, without pauses

    // ---- Rewards. Each is the player's from this call on, whatever happens on the screen, which only shows it.
    void GiveRewardItem(MergeRewardItem reward, const QString& season, QPointF from, const RewardFlight& flight = {});
    // The rewards fly one after the other.
    void GiveRewardItem(const Rewards& rewards, const QString& season, QPointF from, const RewardFlight& flight = {});
    void GiveRewardItem(const Rewards& rewards, const QString& season, const RewardPopup& popup = {});
    QList<RewardRoute> rewardRoutes;
    // Ask this before you offer anything: a newer table, or another player's game, may name what isn't known here.
    bool CanGive(const MergeRewardItem& reward) const { return RouteOf(reward); }
    bool CanGive(const Rewards& rewards) const; // true: all of them can be given

    // Only shows the flight of what was given already.
    void GiveRewardItem_anim(const MergeRewardItem& reward, QPointF from, double delay = 0);
    void GiveRewardItem_anim(const Rewards& rewards, QPointF from); // one after the other
    // Lets `count` pictures fly, and calls `oneFinishCB` as each arrives.
    void PlayTweenRewardFly(const QString& prefabName, int count, QPointF to, QPointF from,
        const std::function<void()>& oneFinishCB, double delay = 0);
    static int FlyingIcons(int num);     // how many pictures fly for `num` of a reward
    static void ShowArrival(QPointF at); // sparks and a sound where something good arrives

    // The popup's cells fly off, and each reward is given as it lands.
    void GiveRewardByPopup(
        const OwedRewards::Ticket& parcel, const QList<Item_Reward*>& cells, std::function<void()> action);

    Signal<const MergeRewardItem&, MergeLevelType> rewardLanded; // raised for all but currencies

    // ---- Small services.
    bool IsShowBannerAD(); // an advert at the foot of the home screen; decided once, when first asked
    static QString GetDiscountTxt(double ratio);        // `ratio`: the price divided by the full one; .2 gives "80%"
    static QString GetDiscountStr(double ratio);        // "80% off"
    static QString GetDiscountStrWhith_N(double ratio); // the same in two lines

    // Gives the callback the address of a picture: of the file from the picture server, once it has come, or of the
    // game's own. The callback isn't called if there is no such picture, or if `host` has gone.
    static void LoadSpriteFormCDNFirst(
        const QString& id, QObject* host, std::function<void(const QString& picture)> callback);
    // Shows the game's own picture, if there is one, until the picture server's has come.
    static void ShowPicture(Picture* on, const QString& id);
    static MergeRewardItem GetCurrencyChestReward(const QString& pondID); // no name; count 0: no such chest

private:
    void Pause(bool pause);
    static void AskToLeave();
    // Infinite energy counts as energy; a reward that is no currency gives Exp.
    static CurrencyID GetRewardCurrencyID(const MergeRewardItem& reward);
    const RewardRoute* RouteOf(const MergeRewardItem& reward) const; // null: this version can't give the reward
    void Refresh(const MergeRewardItem& reward, MergeLevelType levelType);
    void Fly(const MergeRewardItem& reward, QPointF from, const RewardFlight& flight);

    double m_sinceTick = 0;
    double m_countedUntil = 0; // the loop's unscaledTime up to which GetOnlineSeconds has counted
    std::optional<bool> m_showsBanner;
};
