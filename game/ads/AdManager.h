// Adverts that the player watches for a reward. How many an hour may be watched, all together and for each purpose, is
// counted here:
//
//   btn_double->SetEnabled(AdManager::Instance().CanShowAD_Normal(ADTag::None));
//   AdManager::Instance().PlayAd(btn_double->canvasCenter(), ADTag::DoubleStarReward, [=] { … });
#pragma once
#include "engine/Single.h"
#include <QPointF>
#include <functional>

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

class AdManager {
public:
    static AdManager& Instance() { return single<AdManager>(); }

    bool CanShowAD_Normal(ADTag tag);
    int LeftWatchADTime() { return 0; }

    // `from`: the button's place on the canvas, where a refusal is told. Exactly one of the two follows, unless the player
    // closes the advert early: then none does. `saveAdKey`: counts by itself what is watched for this.
    void PlayAd(QPointF from, ADTag tag, std::function<void()> completedCB, const QString& saveAdKey = {},
        std::function<void()> failCB = {});
};
