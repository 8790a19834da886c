#include "minigame/package/state/GameManager.h"
#include "base/ExtensionTool.h"
#include "base/TimeManager.h"
#include "engine/wiring/Upstairs.h"
#include "minigame/package/levels/GlobalGameConfig.h"
#include "minigame/package/state/GameSaver.h"
#include "minigame/package/state/PackageAPI.h"

namespace Match {

static const CommonConfig& common() { return GlobalGameConfig::GetConfig().mCommonConfig_; }

GameManager& GameManager::Instance() { return single<GameManager>(); }

int GameManager::PowerMaxValue() const { return common().mPowerMaxValue_ + upstairs<PackageAPI>().GetExPower(); }

int* GameManager::Counter(GamePropType type)
{
    static constexpr int GameManager::*counters[] { &GameManager::mGold_, &GameManager::mPower_,
        &GameManager::mPowerUnlimitSecond_, &GameManager::mMatchProp_Recycle_Count_,
        &GameManager::mMatchProp_RollBack_Count_, &GameManager::mMatchProp_Shuffle_Count_ };
    return type == GamePropType::eNone ? nullptr : &(this->*counters[int(type)]);
}

int GameManager::GetGamePropCount(GamePropType type)
{
    if (LetTimePass())
        GameSaver::SaveGame();
    const int* count = Counter(type);
    return count ? *count : 0;
}

void GameManager::ChangeGamePropCount(GamePropType type, int value)
{
    LetTimePass();
    int* count = Counter(type);
    if (!count || !value)
        return;
    *count = std::max(0, ExtensionTool::SumInRange(*count, value));
    CountRecovery();
    GameSaver::SaveGame();
    changed();
}

void GameManager::ChangePower(int v, bool allowOutOfMax)
{
    const int room = std::max(0, PowerMaxValue() - Power());
    ChangeGamePropCount(GamePropType::ePowerProp, allowOutOfMax ? v : std::min(v, room));
}

int GameManager::PowerRecoverySecond()
{
    Power(); // lets time pass first: a life may have grown since
    return mPowerRecoverySecond_;
}

// Sets the time until the next life: there is one to wait for whenever lives are missing, even if only because the
// player may have more than before.
void GameManager::CountRecovery()
{
    const int each = int(common().mPowerRecoveryTime_.count());
    if (mPower_ >= PowerMaxValue())
        mPowerRecoverySecond_ = 0;
    else if (mPowerRecoverySecond_ <= 0 || mPowerRecoverySecond_ > each)
        mPowerRecoverySecond_ = each;
}

bool GameManager::LetTimePass()
{
    const qint64 now = TimeManager::ServerUtcNow().toSecsSinceEpoch(), last = std::exchange(mCurrentTotalSecond_, now);
    const qint64 passed = std::max<qint64>(0, now - last); // 0 if the clock was set back
    const int lives = mPower_;
    const bool wasUnlimit = mPowerUnlimitSecond_ > 0, wasGrowing = mPowerRecoverySecond_ > 0;

    mPowerUnlimitSecond_ = int(std::max<qint64>(0, mPowerUnlimitSecond_ - passed));
    if (mPowerRecoverySecond_ > passed)
        mPowerRecoverySecond_ -= int(passed);
    else if (mPowerRecoverySecond_ > 0) {
        const qint64 late = passed - mPowerRecoverySecond_, each = common().mPowerRecoveryTime_.count();
        mPower_ = int(std::max<qint64>(mPower_, std::min<qint64>(mPower_ + 1 + late / each, PowerMaxValue())));
        mPowerRecoverySecond_ = int(each - late % each);
    }
    CountRecovery();

    const bool isOther = mPower_ != lives || wasUnlimit != (mPowerUnlimitSecond_ > 0);
    if (isOther)
        changed();
    // Saved when a life begins to grow, as that would begin anew after a restart; and once a minute while time counts,
    // as a restart with the clock set back would give the same time again.
    const bool isGrowing = mPowerRecoverySecond_ > 0, isCounting = isGrowing || mPowerUnlimitSecond_ > 0;
    return isOther || (isGrowing && !wasGrowing) || (isCounting && now / 60 != last / 60);
}

}
