// The root of the game: gives rewards, lets energy grow, answers the back key, and saves when the player puts the game
// away.
//
//   GameManager::Instance().GiveRewardItem({ "coins", 50 }, "SignIn", stage().center());
//
// Its concerns stand in files of their own: GameManagerServices, rewards/GameManagerRewards, rewards/GameManagerFlights.
#pragma once
#include "engine/run/Service.h"
#include "engine/wiring/Signal.h"
#include "game/items/MergeLevelType.h"
#include "game/shell/rewards/OwedRewards.h"
#include "game/shell/rewards/RewardRoute.h"

class Item_Reward;
class Picture;
enum class CurrencyID;

struct RewardPopup { // shows them first
    MergeLevelType levelType = MergeLevelType::mainLine;
    bool isDouble = false;       // they were doubled, and are marked so
    std::function<void()> cb {}; // once they are on their way, or there is nothing to show
    bool skipHide = false;
    bool isAddWait = false; // when nothing else is open
    QString desc {};
    double stays = 0; // seconds, then they fly by themselves. 0: until he collects them
    double delay = 0; // until it opens: something flies there first. What is in it is owed from the start
};

class GameManager : public Service {
    Q_OBJECT
public:
    static GameManager& Instance();
    void onCreated() override;
    void onLate(double seconds) override;
    bool eventFilter(QObject* window, QEvent* event) override;

    Signal<bool> paused; // true: the player leaves, maybe for good; everything that isn't saved yet must be
    Signal<> UpdateEnergyCountDownEvent; // every second
    qint64 GetOnlineSeconds();           // since the first start, without pauses

    // ---- Rewards. Each is the player's from this call on, whatever happens on the screen; it only flies there.
    void GiveRewardItem(MergeRewardItem reward, const QString& season, QPointF from, const RewardFlight& flight = {});
    // One by one.
    void GiveRewardItem(const Rewards& rewards, const QString& season, QPointF from, const RewardFlight& flight = {});
    void GiveRewardItem(const Rewards& rewards, const QString& season, const RewardPopup& popup = {});
    QList<RewardRoute> rewardRoutes;
    // Ask before anything is offered: a newer table, or somebody else's, may name what this game doesn't have.
    bool CanGive(const MergeRewardItem& reward) const { return RouteOf(reward); }
    bool CanGive(const Rewards& rewards) const; // all of them

    // Only the flight, for what was given already.
    void GiveRewardItem_anim(const MergeRewardItem& reward, QPointF from, double delay = 0);
    void GiveRewardItem_anim(const Rewards& rewards, QPointF from); // one by one
    void PlayTweenRewardFly(const QString& prefabName, int count, QPointF to, QPointF from,
        const std::function<void()>& oneFinishCB, double delay = 0); // so many pictures; it is called for each
    static int FlyingIcons(int num);                                 // how many of them show so many of a reward
    static void ShowArrival(QPointF at);                             // sparks and a sound: something good has come here

    // The cells of the popup fly off, and what they hold is given as it lands.
    void GiveRewardByPopup(
        const OwedRewards::Ticket& parcel, const QList<Item_Reward*>& cells, std::function<void()> action);

    Signal<const MergeRewardItem&, MergeLevelType> rewardLanded; // and it isn't a currency

    // ---- Small services.
    bool IsShowBannerAD();                       // an advert at the foot of the home screen; decided once in a run
    static QString GetDiscountTxt(double ratio); // of the price to the full one: .2 is "80%"
    static QString GetDiscountStr(double ratio); // "80% off"
    static QString GetDiscountStrWhith_N(double ratio); // in two lines

    // Gives the address of a picture: on the device, once it has come from the picture server, or in the game itself. It
    // isn't called where there is none, or where the host is gone.
    static void LoadSpriteFormCDNFirst(
        const QString& id, QObject* host, std::function<void(const QString& picture)> callback);
    static void ShowPicture(
        Picture* on, const QString& id); // the game's own, if it has one, until the server's has come
    static MergeRewardItem GetCurrencyChestReward(const QString& pondID); // an amount without a name; 0: no such chest

private:
    void Pause(bool pause);
    static void AskToLeave();
    // Infinite energy is energy; others: experience.
    static CurrencyID GetRewardCurrencyID(const MergeRewardItem& reward);
    const RewardRoute* RouteOf(const MergeRewardItem& reward) const; // null: nobody gives it yet
    void Refresh(const MergeRewardItem& reward, MergeLevelType levelType);
    void Fly(const MergeRewardItem& reward, QPointF from, const RewardFlight& flight);

    double m_sinceTick = 0;
    double m_countedUntil = 0; // of the loop's unscaled time
    std::optional<bool> m_showsBanner;
};
