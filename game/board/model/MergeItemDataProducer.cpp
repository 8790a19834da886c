/*
 * Works out what a producer can give, when it has to wait, and how food, buffs and boosters change
 * that. Taps are paid for in SpawnOneItem and items given without a tap in SpawnOneItem_Auto; the
 * stocks they draw on are refilled by Tick through RefreshCharge. RunningClock picks the one date
 * an item waits for, and the code that shows, prices, shortens or ends a wait works on that date.
 * Callers should ask CanSpawnItem first, because SpawnOneItem reports a change even if the charge
 * was empty.
 */
#include "base/TimeManager.h"
#include "game/board/model/MergeItemData.h"
#include "game/board/model/MergeMapData.h"
#include "game/items/MergeRewardItemPool.h"
#include "game/shell/player/PlayerData.h"

using Item = MergeItemDefinition;

static bool hasPassed(const QDateTime& date) { return date.isValid() && date <= TimeManager::UtcNow(); }

static bool hasNoCDBuff()
{
    const auto* board = MergeMapData::Open();
    return board && board->HasNoCDBuff();
}

// ---- Charges

bool MergeItemData::CanSpawnItem() const
{
    switch (Definition.CategoryType) {
    case Item::container:
    case Item::boxed:
        return charge.HasUse() || hasNoCDBuff();
    case Item::finiteContainer:
    case Item::taskBox:
        return charge.HasUse() && !CanStartOpenDelay() && !IsInOpenDelay();
    case Item::wake:
        return charge.HasUse() && !IsInCD();
    case Item::dualSkills:
        return charge.HasUse();
    case Item::modelSwitch:
        return !IsSpawnFinish();
    case Item::swallowC:
    case Item::swallowF:
        return charge.HasUse() && !canSwallow;
    default:
        return false;
    }
}

bool MergeItemData::CanSpawnItem_Auto() const
{
    const auto kind = Definition.CategoryType;
    const bool works = kind == Item::produced || kind == Item::dualSkills || (kind == Item::swallowZ && !canSwallow);
    return works && charge_Auto.HasUse();
}

int MergeItemData::LeftSpawnCount() const
{
    return charge.remainUseTimes + charge.totalChargedCount * Definition.CanSpawnCountByOneCharge;
}

bool MergeItemData::Refills() const
{
    const auto kind = Definition.CategoryType;
    return kind == Item::container || kind == Item::dualSkills
        || (kind == Item::boxed && Definition.ChargeLoopCDSecond > 0);
}

static void takeOne(MergeItemData::Charge& from, int perCharge)
{
    if (!from.HasUse())
        return;
    // A new charge is begun only when the last one is used up: with 2 in stock and 5 items a
    // charge, this call leaves 1 in stock and 4 items.
    if (from.remainUseTimes < 1) {
        --from.totalChargedCount;
        from.remainUseTimes += perCharge;
    }
    --from.remainUseTimes;
}

// The clock starts when the first charge leaves a full stock.
static void takeOneOfMany(MergeItemData::Charge& from, int perCharge, int most, int seconds)
{
    const bool wasFull = from.totalChargedCount >= most;
    takeOne(from, perCharge);
    // A clock that runs already is left alone, or each new charge would put off the next one. From
    // a full stock it starts afresh even if a date is there, because ClearCD can fill the stock
    // and leave a date that has passed, which would bring a charge at once.
    if (seconds > 0 && from.totalChargedCount < most && (wasFull || !from.finishDate.isValid()))
        from.finishDate = TimeManager::UtcNow().addSecs(seconds);
}

void MergeItemData::SpawnOneItem()
{
    const auto kind = Definition.CategoryType;
    const int perCharge = Definition.CanSpawnCountByOneCharge, seconds = Definition.ChargeLoopCDSecond;
    if (kind == Item::modelSwitch)
        ++spawnCount;
    else if (!Refills())
        takeOne(charge, perCharge);
    else if (!hasNoCDBuff())
        takeOneOfMany(charge, perCharge, Definition.TotalChargeCount, seconds);
    if (kind == Item::swallowC && !charge.HasUse())
        canSwallow = true; // the producer wants to be fed again
    Changed();
}

void MergeItemData::SpawnOneItem_Auto()
{
    if (!charge_Auto.HasUse())
        return;
    takeOneOfMany(charge_Auto, Definition.CanSpawnCountByOneCharge_Auto, Definition.TotalChargeCount_Auto,
        Definition.ChargeLoopCDSecond_Auto);
    // IsSpawnFinish reads this count for a swallowZ, whose clock would otherwise go on refilling
    // it.
    ++autoSpawnCount;
    Changed();
}

bool MergeItemData::IsSpawnFinish() const
{
    switch (Definition.CategoryType) {
    case Item::finiteContainer:
    case Item::taskBox:
    case Item::wake:
    case Item::swallowF:
        return !charge.HasUse();
    case Item::boxed:
        return Definition.ChargeLoopCDSecond <= 0 && !charge.HasUse();
    case Item::modelSwitch:
        return spawnCount
            >= (modelSwitchChanged ? Definition.ModelSwitchSpawnCount2 : Definition.ModelSwitchSpawnCount1);
    case Item::swallowZ:
        return autoSpawnCount >= Definition.CanSpawnCountByOneCharge_Auto * Definition.TotalChargeCount_Auto;
    default:
        return false;
    }
}

// Adds the charges that are due, even several: the game may have been closed meanwhile.
void MergeItemData::RefreshCharge(Charge& of, int most, int seconds)
{
    if (seconds <= 0 || of.totalChargedCount >= most || !hasPassed(of.finishDate))
        return;
    // Must be asked before the stock grows: once there is a charge, the item no longer waits and
    // RunningClock gives null.
    if (RunningClock() == &of.finishDate)
        ISReduceCD = false; // no booster has halved the next cool-down yet
    // Whole periods missed, plus the one that ended at finishDate: 130 s late with 60 s a charge
    // gives 130 / 60 + 1 = 3, and the date moves on by 180 s to 50 s from now, so no waiting time
    // is lost.
    const qint64 came = of.finishDate.secsTo(TimeManager::UtcNow()) / seconds + 1;
    of.totalChargedCount = int(std::min<qint64>(of.totalChargedCount + came, most));
    if (of.totalChargedCount < most)
        of.finishDate = of.finishDate.addSecs(came * seconds);
    else {
        of.remainUseTimes = 0;
        of.finishDate = {};
    }
    Changed();
}

QString MergeItemData::PondId() const
{
    switch (Definition.CategoryType) {
    case Item::taskBox:
        return firstOpenTaskBoxPond;
    case Item::modelSwitch:
        return modelSwitchChanged ? Definition.ModelSwitchPondID2 : Definition.ModelSwitchPondID1;
    default:
        return Definition.PondId;
    }
}

// ---- Waiting

bool MergeItemData::IsInCD() const
{
    // For kinds that refill, a clock that tops up a stock still in use is no cool-down. A wake
    // waits for its date even with charges in hand.
    switch (Definition.CategoryType) {
    case Item::container:
    case Item::dualSkills:
        return !charge.HasUse() && !hasNoCDBuff();
    case Item::boxed:
        return !charge.HasUse() && Definition.ChargeLoopCDSecond > 0;
    case Item::wake:
        return charge.finishDate > TimeManager::UtcNow();
    case Item::finiteContainer:
    case Item::taskBox:
        return IsInOpenDelay();
    case Item::produced:
        return !charge_Auto.HasUse();
    case Item::swallowZ:
        return !charge_Auto.HasUse() && !canSwallow;
    default:
        return false;
    }
}

QDateTime* MergeItemData::RunningClock()
{
    // The pointer leads into this item, so callers can write a new end through it and tell by its
    // address which clock it is. The date behind it may be empty, hence their isValid checks.
    if (!IsInCD())
        return nullptr;
    switch (Definition.CategoryType) {
    case Item::finiteContainer:
    case Item::taskBox:
        return &boxOpenDelayEndTime;
    case Item::produced:
    case Item::swallowZ:
        return &charge_Auto.finishDate;
    default:
        return &charge.finishDate;
    }
}

std::optional<MergeItemData::CoolDown> MergeItemData::GetCoolDown() const
{
    if (const auto* end = const_cast<MergeItemData*>(this)->RunningClock())
        return CoolDown { *end,
            end == &boxOpenDelayEndTime          ? Definition.BoxOpenTime
                : end == &charge_Auto.finishDate ? Definition.ChargeLoopCDSecond_Auto
                                                 : Definition.ChargeLoopCDSecond };
    return {};
}

void MergeItemData::ClearCD()
{
    auto* end = RunningClock();
    if (!end)
        return;
    if (end == &boxOpenDelayEndTime)
        *end = {};
    else if (end == &charge_Auto.finishDate)
        ++charge_Auto.totalChargedCount;
    else {
        // A wake gets no charge, as it waits for a date and not for stock; setting the date to now
        // is enough. The other kinds that come here wait because they have run out, so they get
        // one.
        charge.totalChargedCount += Definition.CategoryType != Item::wake;
        *end = TimeManager::UtcNow();
    }
    // If this stayed set, CheckAffectByBooster could take the next cool-down for a halved one and
    // double it.
    ISReduceCD = false;
    Changed(ClearedCD);
}

bool MergeItemData::ClearCD(double seconds)
{
    auto* end = RunningClock();
    if (!end || !end->isValid() || hasPassed(*end))
        return false;
    *end = std::max(end->addMSecs(-qRound64(seconds * 1000)), TimeManager::UtcNow());
    if (end == &boxOpenDelayEndTime && hasPassed(*end))
        *end = {}; // no date: the box is open
    Changed();
    return true;
}

int MergeItemData::GetClearCDCost() const
{
    const auto coolDown = GetCoolDown();
    if (!coolDown || !coolDown->end.isValid() || coolDown->seconds <= 0)
        return 0;
    const qint64 left = std::min<qint64>(TimeManager::UtcNow().secsTo(coolDown->end), coolDown->seconds);
    // Rounded up, so a begun part costs a whole gem: at a full price of 10 for 100 s, 25 s left
    // come to 2.5, hence 3.
    return left < 1 ? 0 : int(std::ceil(double(Definition.FinishChargeCost) * left / coolDown->seconds));
}

bool MergeItemData::CanStartOpenDelay() const
{
    const auto kind = Definition.CategoryType;
    return (kind == Item::finiteContainer || kind == Item::taskBox) && Definition.BoxOpenTime > 0 && !boxOpenDelayStart;
}

void MergeItemData::StartOpenDelay()
{
    if (!CanStartOpenDelay())
        return;
    CheckFirstOpenTaskBoxPond();
    boxOpenDelayStart = true;
    boxOpenDelayEndTime = TimeManager::UtcNow().addSecs(Definition.BoxOpenTime);
    Changed(BeganToOpen);
}

void MergeItemData::CheckFirstOpenTaskBoxPond()
{
    // Takes the first key that is not below the level: with keys 10, 20 and 30, level 12 gets the
    // pool of 20, while level 31 finds none and keeps the pool it had.
    const auto pond = Definition.taskBoxPondDict.lowerBound(PlayerData::Instance().curLevelIndex);
    if (pond != Definition.taskBoxPondDict.end())
        firstOpenTaskBoxPond = *pond;
}

// ---- Feeding

void MergeItemData::ResetSwallowItem()
{
    const auto kind = Definition.CategoryType;
    if (kind != Item::swallowC && kind != Item::swallowZ && kind != Item::swallowF)
        return;
    curSwallowItemDic.clear();
    swallowedItemDic.clear();
    for (qsizetype i = 0; i < Definition.swallowPondIdList.size(); ++i) {
        const auto food = MergeRewardItemPool::GetRandomRewardItemFromPool(Definition.swallowPondIdList[i]);
        if (food.IsValidReward())
            curSwallowItemDic[food.name] = Definition.swallowCountList.value(i);
    }
}

bool MergeItemData::IsFullSwallow() const
{
    const auto wanted = curSwallowItemDic.asKeyValueRange();
    return std::all_of(wanted.begin(), wanted.end(),
        [this](const auto& one) { return swallowedItemDic.value(one.first) >= one.second; });
}

bool MergeItemData::SwallowMergeItem(const QString& name)
{
    if (!canSwallow || swallowedItemDic.value(name) >= curSwallowItemDic.value(name))
        return false;
    ++swallowedItemDic[name];
    if (IsFullSwallow()) {
        canSwallow = false;
        // A fed swallowZ counts its items from 0 again and starts with one charge while the clock
        // brings the next. A swallowC gets its whole stock at once and no clock.
        if (Definition.CategoryType == Item::swallowZ) {
            autoSpawnCount = 0;
            charge_Auto = { 0, 1, TimeManager::UtcNow().addSecs(Definition.ChargeLoopCDSecond_Auto) };
        } else if (Definition.CategoryType == Item::swallowC)
            charge = { 0, Definition.TotalChargeCount, {} };
        if (Definition.CategoryType != Item::swallowF) // a swallowF eats only once
            ResetSwallowItem();
    }
    Changed();
    return true;
}

// ---- Boosters

void MergeItemData::StartUpBooster()
{
    boosterDieTime = TimeManager::ServerUtcNow().addSecs(Definition.SpeedUpSenconds);
    Changed();
}

void MergeItemData::StartUpBuff()
{
    buffDieTime = TimeManager::ServerUtcNow().addSecs(Definition.BuffSeconds);
    Changed();
}

bool MergeItemData::IsWornOut() const
{
    const auto isOver = [](const QDateTime& end) { return end.isValid() && end <= TimeManager::ServerUtcNow(); };
    return IsInBubble ? isOver(bubbleDieTime) : IsFree() && (isOver(boosterDieTime) || isOver(buffDieTime));
}

// When a booster begins to work beside a producer, the rest of the cool-down is halved, and its clock runs one and a
// half times as fast. When the booster stops, what is left is doubled again.
void MergeItemData::CheckAffectByBooster()
{
    const bool wasAffected = IsAffectedByBooster();
    // The members are emptied here and filled again below if a booster is still near, so one that
    // was moved away or ran out stops counting.
    const QDateTime now = TimeManager::ServerUtcNow(), before = std::exchange(boosterAffectLastCheckTime, {}),
                    until = std::exchange(boosterAffectEndTime, {}); // server's clock; cool-downs go by the phone's
    auto* end = RunningClock();
    if (end && hasPassed(*end)) // a cool-down that is over is left to RefreshCharge
        end = nullptr;
    const auto stretch = [end, phones = TimeManager::UtcNow()](
                             double factor) { *end = phones.addMSecs(qRound64(phones.msecsTo(*end) * factor)); };
    // The clock itself has run for this time, and half as much is taken off on top: 1000 ms / 2000
    // is 0.5 s for each second. Time after the booster's end doesn't count: 10 minutes away with 2
    // minutes of booster left takes off 60 s.
    if (wasAffected && end)
        ClearCD(std::max<qint64>(before.msecsTo(std::min(now, until)), 0) / 2000.);
    // ISReduceCD remembers the last state, so the rest is stretched only when the effect begins or
    // ends. wasAffected comes from the previous call, so halving follows one call after the
    // booster is found: 80 s left become 40, and 10 s left at the end become 20.
    if (!end || !end->isValid())
        ISReduceCD = false;
    else if (wasAffected != std::exchange(ISReduceCD, wasAffected))
        stretch(wasAffected ? .5 : 2);
    // Of several boosters only the one that ends last counts: they can lengthen the effect but
    // don't add to its speed.
    if (end && end->isValid())
        for (const auto& other : MergeMapData::Open()->ItemsAround(GridPos))
            if (other->boosterDieTime > std::max(now, boosterAffectEndTime)) {
                boosterAffectEndTime = other->boosterDieTime;
                boosterAffectLastCheckTime = now;
            }
    if (wasAffected || IsAffectedByBooster())
        Changed();
}

void MergeItemData::CheckModelSwitch()
{
    if (Definition.CategoryType != Item::modelSwitch || modelSwitchChanged)
        return;
    // The first call only starts the time. A later one moves to the second stage, where
    // IsSpawnFinish and PondId use the second count and pool, so the count has to begin at 0.
    if (!modelSwitchStartTime.isValid())
        modelSwitchStartTime = TimeManager::UtcNow();
    else if (hasPassed(modelSwitchStartTime.addSecs(Definition.ModelSwitchCDTime))) {
        modelSwitchChanged = true;
        spawnCount = 0;
    } else
        return;
    Changed();
}

void MergeItemData::Tick()
{
    if (!IsFree())
        return;
    if (const auto coolDown = GetCoolDown())
        if (const auto latest = TimeManager::UtcNow().addSecs(coolDown->seconds); coolDown->end > latest)
            *RunningClock() = latest; // the device's clock was set back
    // Comes before the refills, so that a wait which a booster brings to its end is paid out in
    // this same call.
    CheckAffectByBooster();
    if (hasPassed(boxOpenDelayEndTime))
        ClearCD();
    // A wake keeps its waiting date in charge too; unguarded, that date could be taken for a
    // refill.
    if (Refills())
        RefreshCharge(charge, Definition.TotalChargeCount, Definition.ChargeLoopCDSecond);
    RefreshCharge(charge_Auto, Definition.TotalChargeCount_Auto, Definition.ChargeLoopCDSecond_Auto);
    CheckModelSwitch();
}
