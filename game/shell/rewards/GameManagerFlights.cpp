// How rewards fly: pictures burst out of a place and curve to where they are counted. All figures are canvas units.
#include "base/AnimTools.h"
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "engine/drawing/Burst.h"
#include "engine/run/Loop.h"
#include "engine/run/Random.h"
#include "engine/run/Tween.h"
#include "engine/scene/Stage.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/rewards/Item_Reward.h"
#include "game/shell/wallet/Currencies.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/Nudge.h"

using Landed = std::function<void()>;

static constexpr int all = std::numeric_limits<int>::max();

CurrencyID GameManager::GetRewardCurrencyID(const MergeRewardItem& reward)
{
    if (reward.IsRewardCoins())
        return CurrencyID::Coins;
    if (reward.IsRewardGems())
        return CurrencyID::Gems;
    if (reward.IsRewardEnergy() || reward.IsInfiniteEnergyTime())
        return CurrencyID::Energy;
    return reward.IsNeedle() ? CurrencyID::Needle : CurrencyID::Exp;
}

int GameManager::FlyingIcons(int num) { return num > 9999 ? 10 : num > 4999 ? 8 : num > 299 ? 7 : num < 5 ? num : 5; }

static int splitNum(const MergeRewardItem& reward) // how many icons fly out of a popup's cell
{
    return reward.IsInfiniteEnergyTime() ? 1
        : reward.num > 9999              ? 11
        : reward.num > 4999              ? 9
                                         : GameManager::FlyingIcons(reward.num);
}

// ---- Places.

static void putMiddle(QQuickItem* item, QPointF at) { item->setPosition(at - item->boundingRect().center()); }

static QQuickItem* counterOf(CurrencyID currency) // null: the counter isn't on the screen
{
    const auto& targets = FlyTargets::Instance();
    return currency == CurrencyID::Coins ? targets.coins
        : currency == CurrencyID::Gems   ? targets.gems
        : currency == CurrencyID::Energy ? targets.energy
                                         : targets.exp;
}

static QPointF homeOf(const QQuickItem* place) // without a place: the home page's button that leads to the board
{
    const auto& play = FlyTargets::Instance().play;
    return place ? FlyTargets::MiddleOf(place) : play ? FlyTargets::MiddleOf(play) : stage().center();
}

static QPointF goodsTarget(MergeLevelType levelType)
{
    const auto& targets = FlyTargets::Instance();
    return homeOf(levelType == targets.board ? targets.boardGoods : targets.otherBoard);
}

// ---- What happens where a reward lands.

static void boom(const char* effect, UIShowLayer layer, QPointF at)
{
    auto* burst
        = qobject_cast<Burst*>(AssetSystem::Instance().SpawnUI(effect, UISystem::Instance().GetUIParent(layer)));
    if (!burst)
        return;
    burst->setPosition(at);
    burst->play(8);
    loop().after(2, burst, [burst] { AssetSystem::Instance().UnspawnUI(burst); });
}

void GameManager::ShowArrival(QPointF at)
{
    AudioManager::PlayEffect(&AudioClipSO::Get_Good);
    boom("Effect_Boom", UIShowLayer::Top, at);
}

static void smallBurst(QPointF at) { boom("Effect_Boom_Small", UIShowLayer::Loading, at); }

static void playSound(CurrencyID currency)
{
    AudioManager::PlayEffect(currency == CurrencyID::Coins ? &AudioClipSO::Get_Coins
            : currency == CurrencyID::Gems                 ? &AudioClipSO::Get_Gems
            : currency == CurrencyID::Energy               ? &AudioClipSO::Get_Energy
                                                           : &AudioClipSO::Get_EXP);
}

static void setNudge(QQuickItem* item, double scale)
{
    auto* nudge = Nudge::Of(item);
    nudge->scale = scale;
    nudge->update();
}

// `counter` is null if its screen has closed meanwhile.
static void shake(QQuickItem* counter, double seconds, const Landed& then)
{
    if (!counter)
        return then();
    tw::kill(counter, true);
    const auto story = tw::sequence();
    story->append(tw::value(
        seconds, [=](double t) { setNudge(counter, 1 + .15 * (1 - t) * std::cos(5 * M_PI * t)); },
        QEasingCurve::Linear));
    tw::play(story, counter)->completed = [=] {
        setNudge(counter, 1);
        then();
    };
}

static void beat(QQuickItem* heart, const Landed& then)
{
    if (!heart)
        return then();
    tw::kill(heart, true);
    const auto story = tw::sequence();
    story
        ->append(tw::value(
            .2, [=](double t) { setNudge(heart, 1 + .2 * t); }, QEasingCurve::InQuad))
        .call(then)
        .interval(.1)
        .append(tw::value(.2, [=](double t) { setNudge(heart, 1.2 - .2 * t); }));
    tw::play(story, heart);
}

// ---- Icons: each bursts out, rests a little and curves to its target.

static double startScale(const MergeRewardItem& reward)
{
    return reward.IsRewardCoins() || reward.IsRewardGems() || reward.IsRewardEnergy() ? .8 : 1;
}

static QQuickItem* spawnIcon(const QString& prefabName, QPointF from, double scale)
{
    auto* icon = AssetSystem::Instance().SpawnUI(prefabName, UISystem::Instance().GetUIParent(UIShowLayer::Top));
    if (icon) {
        icon->setScale(scale);
        putMiddle(icon, from);
    }
    return icon;
}

static tw::ClipPtr curve(QQuickItem* item, QPointF from, QPointF to, double seconds, QEasingCurve ease)
{
    const QPointF over(from.x(), (from.y() + to.y()) / 2);
    return tw::value(
        seconds, [=](double t) { putMiddle(item, AnimTools::Bezier(from, over, to, t)); }, ease);
}

struct Flight {
    QPointF from, to;
    double burst, leaves, seconds;
    QEasingCurve ease;
};
static tw::SequencePtr flyIcon(QQuickItem* icon, const Flight& flight)
{
    const double way = chance().between(0, 2 * M_PI), far = Stage::unit / 2 * std::sqrt(chance().unit());
    const QPointF from = flight.from, out = from + far * QPointF(std::cos(way), std::sin(way));
    const auto story = tw::sequence();
    story->append(tw::value(flight.burst, [=](double t) { putMiddle(icon, from + t * (out - from)); }))
        .insert(flight.leaves, curve(icon, out, flight.to, flight.seconds, flight.ease));
    return story;
}

static void show(const QString& prefabName, int count, double scale, QPointF to, QPointF from,
    const Landed& oneFinishCB, double delay)
{
    const double far = QLineF(from, to).length() / Stage::unit;
    for (int i = 0; i < count; ++i) {
        auto* icon = spawnIcon(prefabName, from, scale);
        if (!icon)
            return oneFinishCB();
        const auto story
            = flyIcon(icon, { from, to, .5, .5 + delay + .07 * i, .05 + .05 * far, QEasingCurve::InQuart });
        tw::play(story, icon)->completed = [=] {
            AssetSystem::Instance().DestoryGameObject(icon);
            GameManager::ShowArrival(to);
            oneFinishCB();
        };
    }
}

void GameManager::PlayTweenRewardFly(
    const QString& prefabName, int count, QPointF to, QPointF from, const Landed& oneFinishCB, double delay)
{
    show(
        prefabName, count, 1, to, from, oneFinishCB ? oneFinishCB : [] {}, delay);
}

void GameManager::Fly(const MergeRewardItem& reward, QPointF from, const RewardFlight& flight)
{
    const auto& targets = FlyTargets::Instance();
    const auto currency = GetRewardCurrencyID(reward);
    const auto flyTo = [&](QPointF to, const Landed& landed) {
        show(reward.ShowRewardPrefabName(), FlyingIcons(reward.num), startScale(reward), to, from, landed,
            reward.IsAvatarItem() ? 0 : flight.delay);
    };
    const auto refresh = [=, this] { Refresh(reward, flight.levelType); };

    if (reward.IsCurrency()) {
        if (const QPointer<QQuickItem> counter = counterOf(currency))
            flyTo(FlyTargets::MiddleOf(counter), [=] {
                shake(counter, .07, [=] {
                    refresh();
                    playSound(currency);
                });
            });
        else if (flight.needRefresh)
            refresh();
    } else if (reward.IsNeedle()) {
        const QPointer<QQuickItem> count = targets.needles;
        flyTo(homeOf(count), [=] { shake(count, .1, refresh); });
    } else if (reward.IsRewardLove() || reward.IsRewardSubEXP()) {
        if (const QPointer<QQuickItem> heart = reward.IsRewardLove() ? targets.love : targets.branchPoints)
            flyTo(FlyTargets::MiddleOf(heart), [=] { beat(heart, refresh); });
    } else
        flyTo(goodsTarget(flight.levelType), refresh);
}

void GameManager::GiveRewardItem_anim(const MergeRewardItem& reward, QPointF from, double delay)
{
    if (const auto* route = RouteOf(reward); route && route->fly)
        guard("a reward's flight", [&] { route->fly(reward, from, delay); });
    else if (reward.IsValidReward())
        Fly(reward, from, { .levelType = FlyTargets::Instance().board, .delay = delay });
}

// ---- Cells of the popup: what they hold is given as it lands.

static void flyGoods(
    const OwedRewards::Ticket& parcel, const QString& name, Item_Reward* cell, QPointF to, double delay)
{
    const double seconds = delay + .35, scale = cell->scale();
    const auto story = tw::sequence();
    story->append(curve(cell, FlyTargets::MiddleOf(cell), to, seconds, QEasingCurve::InBack))
        .insert(delay, tw::scale(cell, .7 * scale, seconds - .05, QEasingCurve::InQuart))
        .insert(seconds - .2, tw::scale(cell, .5 * scale, .2, QEasingCurve::InQuad))
        .insert(seconds - .2, tw::fade(cell, 0, .2, QEasingCurve::InQuad))
        .callAt(seconds - .07, [=] { GameManager::ShowArrival(to); })
        .callAt(seconds + .05, [=] {
            OwedRewards::Instance().Give(*parcel, name, all);
            AssetSystem::Instance().DestoryGameObject(cell);
        });
    tw::play(story, cell);
}

static bool flyCurrency(
    const OwedRewards::Ticket& parcel, const MergeRewardItem& reward, QPointF from, const QPointer<QQuickItem>& counter)
{
    const QPointF to = FlyTargets::MiddleOf(counter);
    const int count = splitNum(reward);
    for (int i = 0; i < count; ++i) {
        auto* icon = spawnIcon(reward.ShowRewardPrefabName(), from, startScale(reward));
        if (!icon)
            return false;
        const double seconds = .35 + .15 * i;
        const auto story = flyIcon(icon, { from, to, .7, .7, seconds, QEasingCurve::InQuad });
        story->insert(.7, tw::scale(icon, .8, seconds - .05, QEasingCurve::InQuart))
            .insert(.6 + seconds, tw::fade(icon, 0, .1, QEasingCurve::InQuad))
            .callAt(.68 + seconds, [=] { smallBurst(to); });
        const int share = i + 1 < count ? reward.num / count : all; // the last icon brings the rest
        tw::play(story, icon)->completed = [=] {
            AssetSystem::Instance().DestoryGameObject(icon);
            shake(counter, .07, [] {});
            OwedRewards::Instance().Give(*parcel, reward.name, share);
        };
    }
    return true;
}

void GameManager::GiveRewardByPopup(const OwedRewards::Ticket& parcel, const QList<Item_Reward*>& cells, Landed action)
{
    const auto* content = OwedRewards::Instance().Find(*parcel);
    if (!content)
        return;
    const auto [id, rewards, season, levelType, desc] = *content;
    double goodsDelay = 0, currencyDelay = 0;
    for (int i = 0; i < rewards.size(); ++i)
        if (const auto& reward = rewards[i]; !reward.IsCurrency())
            flyGoods(parcel, reward.name, cells[i], goodsTarget(levelType), goodsDelay += .2);
        else
            loop().after(currencyDelay += .2, cells[i], [=, cell = cells[i]] {
                const QPointF from = FlyTargets::MiddleOf(cell);
                AssetSystem::Instance().DestoryGameObject(cell);
                auto* const counter = counterOf(GetRewardCurrencyID(reward));
                if (!counter || !flyCurrency(parcel, reward, from, counter))
                    OwedRewards::Instance().Give(*parcel, reward.name, all);
            });
    if (action)
        loop().after(.2 * rewards.size() + (currencyDelay ? .7 : .5), this, action);
}
