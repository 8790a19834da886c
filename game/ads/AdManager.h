// Adverts that the player watches for a reward. How many an hour may be watched, all together and for each purpose, is
// counted here. A button for them is made by OfferAd, in AdOffer.h.
#pragma once
#include "engine/run/Steps.h"
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include "game/ads/AdLimits.h"
#include "sdk/bridge/BraxoSdk.h"
#include <QObject>
#include <QPointF>

class AdManager : public QObject {
    Q_OBJECT
public:
    // What an advert is watched for. The phone and remote values know them by name.
    enum class ADTag {
        None,
        ChestRoom,
        Energy,
        RefreshDiscount,
        ShopDaily,
        TaskDoubleReward,
        DoubleStarReward,
        DoubleLevelReward,
        ClearItemCD,
        app_open,
        enter_level,
        exit_level,
        exit_active,
        finish_orders,
        finish_level,
        finish_chapter,
        merge_heightLv,
        wait_merge,
        dailydeals_EnergyChest,
        dailydeals_coin,
        dailydeals_gem,
        dailydeals_needle,
        InAppMessage,
        cycle_gift,
        InterstitialAD,
        matchGame_RePlay,
        matchGame_GetEnergy,
        specialOrderRefresh
    };
    Q_ENUM(ADTag)

    static AdManager& Instance();
    AdManager();

    bool CanShowAD_Normal(ADTag tag) const;
    int LeftWatchADTime() const { return m_limits.LeftWatchADTime(); } // seconds until there are new adverts

    // `from`: the button's place on the canvas, where a refusal is told. Exactly one of the two callbacks follows, even
    // if the screen that asked has gone: `failCB` also when the player closes the advert early. `saveAdKey`: adverts
    // with this key are counted by themselves. If the phone had no advert, AdRetry offers it again within minutes, as
    // long as `can` is true; then `completedCB` follows after all.
    void PlayAd(QPointF from, ADTag tag, std::function<void()> completedCB, const QString& saveAdKey = {},
        std::function<void()> failCB = {}, std::function<bool()> can = {});
    bool IsCalm() const; // no advert plays or is looked for, no lesson runs and no reward flies

    // Plays an advert that comes by itself and pays nothing. InterstitialADManager says when.
    void PlayInterstitial(ADTag tag);
    static QString NameOf(ADTag tag); // the tag's name, as the phone knows it

    // Seconds after which an advert counts as over once the game is touched, even if the phone never told its end.
    static constexpr double surelyLost = 10;

    Signal<> playAdEvent; // an advert was watched, and is about to pay

private:
    struct Request {
        ADTag tag;
        QPointF from;
        QString saveAdKey;
        std::function<void()> completedCB, failCB;
        std::function<bool()> can;
        double begun = 0; // when the request began, in the loop's unscaled time
        bool isShown = false, isEarned = false, isOver = false;
        bool hasFailed = false; // the phone had no advert
    };
    Steps Show(QString tag);
    void OnAdEvent(Quelto::BraxoSdk::AdEventType type, int rewardId, const QString& tag, int kind);
    void Answer(const QString& tag);
    void Silence(const QString& tag);
    Steps PlayMusicAfter(double opened);
    void PlayMusicAgain();
    void Pay(const QString& tag, const Request& request);

    AdLimits m_limits;
    QMap<QString, Request> m_requests; // requests without an answer, by tag
    QString m_onScreen;                // tag of the advert that is open: music waits until it is closed
    double m_openSince = 0;
    QString m_paidFor; // tag of the last advert that paid; m_paidAt: when
    double m_paidAt = 0;
};
using ADTag = AdManager::ADTag;
