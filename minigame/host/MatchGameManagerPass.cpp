#include "base/ExtensionTool.h"
#include "base/GameConfig.h"
#include "base/Localization.h"
#include "base/SaveUtils.h"
#include "base/SavedTexts.h"
#include "base/TimeManager.h"
#include "engine/wiring/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/RewardText.h"
#include "game/shell/GameManager.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/package/state/GameManager.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "sdk/core/data/JsonConverters.h"
#include <QRegularExpression>

using enum RewardLadder::Side;
using DateText = Quelto::DateTimeOffsetString2JsonConverter;
using namespace Quelto::ConvertExtensions;

static constexpr const char* sideNames[] { "free", "vip" };

// ---- What the days bring

// With two lives more for a week the paid side is worth 720 gems, what the shop gives for its price.
static constexpr const char* passPrizes[MatchGameManager::passDays][2] {
    { "coins,50", "gems,50;energy,100" },
    { "Undo,1", "InfiniteLife,3600;energy,100" },
    { "energy,20", "gems,75;Random,2" },
    { "coins,80", "Season_Pack3,1;energy,200" },
    { "Remove,1", "gems,100;InfiniteLife,3600" },
    { "energy,30", "coins,1000;Remove,3" },
    { "gems,5", "gems,200;Joker_Card,1" },
};

void MatchGameManager::InitPassData()
{
    LoadPassData();
    m_passPayId = 17;
    m_pass.steps.clear();
    for (const auto& [free, paid] : passPrizes)
        m_pass.steps << RewardLadder::Step { int(m_pass.steps.size()) + 1,
            { RewardText::ParseList(free), RewardText::ParseList(paid) } };
    m_pass.isOpen = [this](int day, auto side) { return day <= m_passDay && (side == Free || m_isPassBought); };
    ChickPassRemoteData();
}

// An album may begin or end while the game runs. Without one nobody can open card packs: gems come instead.
static Rewards asPaidNow(Rewards rewards)
{
    for (auto& reward : rewards)
        if (const auto* item = MergeItemDefinition::Find(reward.name);
            item && reward.IsCollectCardItem() && !upstairs<CardSeason>().CanOpen(reward.name))
            reward = { "gems", item->PriceGems * reward.num };
    return rewards;
}

RewardLadder MatchGameManager::Pass() const
{
    RewardLadder pass = m_pass;
    for (auto& step : pass.steps)
        for (auto& rewards : step.rewards)
            rewards = asPaidNow(rewards);
    return pass;
}

// {"payid":"17","rewardict":{"3":{"free":"energy,20","vip":"gems,75;Random,2"},…}}, where each object may also be a
// text with JSON in it. Where this game can't give the prizes of a day, the built-in ones stay.
void MatchGameManager::ChickPassRemoteData()
{
    const auto remote = GameConfig::GetRemote("match_passreward");
    if (!remote)
        return;
    const auto objectIn
        = [](const Json& cells, const std::string& name) { return Json::parse(TableRow(cells).Text(name).toUtf8()); };
    TableRow(*remote).Read("payid", m_passPayId);
    const Json days = objectIn(*remote, "rewardict");
    for (auto& step : m_pass.steps) {
        const Json day = objectIn(days, std::to_string(step.key));
        for (const auto side : { Free, Paid }) {
            const Rewards rewards = RewardText::ParseList(TableRow(day).Text(sideNames[side]));
            if (!rewards.isEmpty() && GameManager::Instance().CanGive(rewards))
                step.rewards[side] = rewards;
        }
    }
}

// ---- The days

// A clock that was set back brings no new day, but doesn't keep the next ones away either.
void MatchGameManager::ChickPassSignDay()
{
    const QDateTime now = TimeManager::ServerUtcNow();
    if (!Match::JigsawActiveManager::Instance().ChickActive_Jigsaw() || ExtensionTool::IsDateToday(m_lastPassDay, now))
        return;
    if (!m_lastPassDay.isValid() || m_lastPassDay < now)
        ++m_passDay;
    m_lastPassDay = now;
    if (m_passDay > passDays)
        RestartPass();
    SavePassData();
}

void MatchGameManager::RestartPass()
{
    if (m_isPassBought)
        for (const auto side : { Free, Paid })
            for (const auto& step : m_pass.steps)
                if (!m_pass.taken[side].contains(step.key))
                    m_owed << QString("%1_%2").arg(sideNames[side]).arg(step.key);
    m_isPassBought = false;
    m_pass.taken = {};
    m_passDay = 1;
}

// ---- Claims

bool MatchGameManager::ChickPassRewardCanClaim() const
{
    return !m_pass.AllReady(Free).isEmpty() || !m_pass.AllReady(Paid).isEmpty();
}

bool MatchGameManager::TryClaimPassReward(int day, QPointF from)
{
    const Rewards rewards = asPaidNow(m_pass.Take(day, Free) + m_pass.Take(day, Paid));
    if (!rewards.isEmpty()) {
        SavePassData();
        GameManager::Instance().GiveRewardItem(rewards, "matchPass", from);
    }
    changed(); // even if nothing was paid: a panel may still show the prizes as ready
    return !rewards.isEmpty();
}

void MatchGameManager::ChickLastRewardClaim()
{
    Rewards rewards;
    const auto steps = Pass().steps;
    for (const QString& owed : std::exchange(m_owed, {}))
        rewards << steps.value(owed.section('_', 1).toInt() - 1).rewards[owed.startsWith("vip") ? Paid : Free];
    if (rewards.isEmpty())
        return;
    SavePassData();
    GameManager::Instance().GiveRewardItem(rewards, "matchPassReward",
        RewardPopup { .skipHide = true, .desc = Localization::Translate("Match/Pass/LeftOver") });
}

// ---- What is sold

PayPackDefinition MatchGameManager::GetBuyPayBack() const
{
    return { .SaveID = "matchpassbuy", .PayIdText = QString::number(m_passPayId), .Cost = 9.99f };
}

void MatchGameManager::BuyMatchPass()
{
    if (m_isPassBought) // the player has paid twice: all prizes of the second pass come at once
        GameManager::Instance().GiveRewardItem(Pass().All(Paid), "matchPassReward",
            RewardPopup { .isAddWait = true, .desc = Localization::Translate("Shop/CameLater") });
    m_isPassBought = true;
    SavePassData();
    Match::GameManager::Instance().Power(); // the pass allows more lives, and the next one begins to grow now
    changed();
    passBought();
}

// ---- Saving. All members are texts: {"isbuy":"True","freeClaim":"[1,2]",…,"lastSignTime":"3/7/2026 9:05:00 PM +00:00"}

void MatchGameManager::LoadPassData()
{
    QMap<QString, QString> saved;
    const bool isWhole = SavedTexts::Read(passKey, saved);
    const auto all = [&](const char* member, const char* kind) { // finds the whole entries of a damaged list, too
        QStringList found;
        for (const auto& one : QRegularExpression(kind).globalMatch(saved[member]))
            found << one.captured();
        return found;
    };
    m_isPassBought = Bool(saved["isbuy"]);
    m_pass.taken = { ToIntArray(all("freeClaim", "[1-7]")), ToIntArray(all("vipClaim", "[1-7]")) };
    m_owed = all("lastReward", "(free|vip)_[1-7]");
    m_passDay = std::clamp(Int(saved["signinDay"]), 0, passDays);
    m_lastPassDay = DateText::Read(saved["lastSignTime"]);
    if (!isWhole)
        SavePassData(); // replaces the damaged record
}

void MatchGameManager::SavePassData() const
{
    const auto list = [](const auto& values) { return Json(Json::Array(values.begin(), values.end())).write(); };
    const Json all = Json::Object {
        { "isbuy", Text(m_isPassBought) },
        { "freeClaim", list(m_pass.taken[Free]) },
        { "vipClaim", list(m_pass.taken[Paid]) },
        { "lastReward", list(m_owed) },
        { "signinDay", Text(m_passDay) },
        { "lastSignTime", DateText::Write(m_lastPassDay) },
    };
    SaveUtils::SetString(passKey, QString::fromStdString(all.write()));
}
