/*
 * Keeps two funds of free and paid rewards, and what was bought and taken of them. Init fills both
 * ladders from the tables and loads the saved lists last, because the repair of a damaged save
 * goes through the steps. A purchase opens a group, and from then on the paid side of its passed
 * levels can be taken. A claim is saved before its rewards are handed out.
 */
#include "game/offers/funds/GrowthFundManager.h"
#include "base/GameConfig.h"
#include "base/Localization.h"
#include "base/SaveUtils.h"
#include "engine/wiring/Guard.h"
#include "game/items/RewardText.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/MergeLevelDefinition.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/tips/UIPanel_ShowText.h"
#include "game/shop/purchase/OrderBook.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/run/EventManager.h"
#include "ui/panels/UISystem.h"
#include <QRegularExpression>

using enum RewardLadder::Side;
using Localization::Translate;

static constexpr auto saveKey = "GrowthFundData";
static constexpr int highestStar = 100; // the last star level that the fund pays for

// ---- One fund

void GrowthFund::Begin(const char* saveId, bool (*isPassed)(int level))
{
    *this = {};
    m_saveId = saveId;
    // The function holds this, so the fund must stay at its place in memory once it has begun. For
    // a passed level, the paid side needs one that is a step, as GroupOf gives null for others.
    m_ladder.isOpen = [this, isPassed](int level, auto side) {
        return isPassed(level) && (side == Free || IsBought(GroupOf(level)->group));
    };
}

void GrowthFund::Add(const RewardLadder::Step& step, int group, const QString& payId)
{
    // Asked before the loop below clears what can't be given. One such step is enough to take its
    // whole group off sale.
    const bool isWhole = GameManager::Instance().CanGive(step.rewards[Paid]);
    m_ladder.steps << step;
    for (auto& rewards : m_ladder.steps.last().rewards)
        if (!GameManager::Instance().CanGive(rewards)) // a newer table's reward: the leaf waits for a newer game
            rewards.clear();
    // Groups keep the order of their first rows, which GetCPCurGroup relies on. The pay id comes
    // from that first row, too.
    auto info = std::ranges::find(m_groups, group, &GrowthFundGroupInfo::group);
    if (info == m_groups.end())
        info = m_groups.insert(info, { group, {}, payId });
    info->defList << step.key;
    info->isWhole &= isWhole;
}

bool GrowthFund::IsReady(int level) const
{
    return Of(level, Free) == RewardLadder::Ready || Of(level, Paid) == RewardLadder::Ready;
}

const GrowthFundGroupInfo* GrowthFund::GroupOf(int level) const
{
    const auto info = std::ranges::find_if(m_groups, [&](auto& one) { return one.defList.contains(level); });
    return info == m_groups.end() ? nullptr : &*info;
}

// A group that is unknown, not whole or without paid rewards gives an empty pack. Bought finds the
// group again by the number after the colon, as in "levelGrowthfund group:3".
PayPackDefinition GrowthFund::Pack(int group) const
{
    const auto info = std::ranges::find(m_groups, group, &GrowthFundGroupInfo::group);
    if (info == m_groups.end() || !info->isWhole || AllPaid(group).isEmpty())
        return {};
    return { .SaveID = m_saveId + QString::number(group), .PayIdText = info->PayIdText, .Cost = 1.99f };
}

bool GrowthFund::Open(int group)
{
    auto info = std::ranges::find(m_groups, group, &GrowthFundGroupInfo::group);
    // With groups 1, 2 and 3, of which 1 is bought, another purchase of 1 opens 2, and so does one
    // of an unknown group 7.
    if (info == m_groups.end() || IsBought(group))
        info = std::ranges::find_if(m_groups, [this](auto& one) { return !IsBought(one.group); });
    if (info == m_groups.end())
        return false;
    m_bought << info->group;
    return true;
}

Rewards GrowthFund::AllPaid(int group) const
{
    Rewards all;
    for (const auto& step : m_ladder.steps)
        if (GroupOf(step.key)->group == group)
            all << step.rewards[Paid];
    return all;
}

// Marks the rewards as taken but saves nothing: the caller has to Save before it gives them.
Rewards GrowthFund::TakeAll(const GrowthFundGroupInfo& group)
{
    Rewards all;
    for (const auto side : { Free, Paid })
        for (const int level : group.defList)
            all << m_ladder.Take(level, side);
    return all;
}

bool GrowthFund::HasReady() const { return !m_ladder.AllReady(Free).isEmpty() || !m_ladder.AllReady(Paid).isEmpty(); }

// ---- Both funds

static bool isStarPassed(int level)
{
    const auto& all = MergeLevelDefinition::All();
    const auto row = std::ranges::find(all, level, &MergeLevelDefinition::level);
    // Compared by experience, so that the last level can be passed, too.
    return row != all.end() && row->AllExp <= PlayerData::Instance().Experience;
}

static int passedTowns()
{
    const auto& line = TaskGoalsManager::Instance();
    // At index 5, four levels are passed while the line goes on; once all chapters are complete,
    // nothing is subtracted and the fifth counts, too.
    return line.curLevelIndex() - !line.IsCompleteAllChapter();
}
static bool isTownPassed(int level) { return level <= passedTowns(); }

GrowthFundManager& GrowthFundManager::Instance() { return single<GrowthFundManager>(); }

void GrowthFundManager::Init()
{
    m_levelFund.Begin("levelGrowthfund group:", isStarPassed);
    for (const auto& row : MergeLevelDefinition::All())
        if (row.level <= highestStar)
            m_levelFund.Add({ row.level, { row.levelRewardList, row.levelVipRewardList } }, row.group, row.PayIdText);

    m_checkPointFund.Begin("CheckPointGrowthfund group:", isTownPassed);
    for (const TableRow row : GameConfig::GetTable("LevelBattlepass")) {
        int level = 0, group = 0;
        if (!row.Read("level", level))
            continue;
        // GroupOf stops at the first group that has the level, so a level may stand in one group
        // only: its first row wins.
        if (m_checkPointFund.GroupOf(level)) {
            GameConfig::ReportRepeatedKey("LevelBattlepass", row.Text("level"));
            continue;
        }
        row.Read("group", group);
        const Rewards free = RewardText::ParseList(row.Text("reward"));
        const Rewards paid = RewardText::ParseList(row.Text("reward_vip"));
        m_checkPointFund.Add({ level, { free, paid } }, group, row.Text("VessinID"));
    }
    Load();
}

void GrowthFundManager::Bought(const PayPackDefinition& pack)
{
    const bool isLevelFund = pack.SaveID.startsWith(m_levelFund.m_saveId);
    auto& fund = isLevelFund ? m_levelFund : m_checkPointFund;
    if (fund.Groups().isEmpty())
        throw Quelto::Error("a fund without a table"); // makes the store deliver the purchase again
    const int group = pack.SaveID.section(':', 1).toInt();
    // All groups are open already, so rewards are given outright: those of the group that was paid
    // for, or of the last group if that one has left the table.
    if (!fund.Open(group)) {
        const Rewards gold = fund.AllPaid(group), another = fund.AllPaid(fund.Groups().last().group);
        return GameManager::Instance().GiveRewardItem(gold.isEmpty() ? another : gold, "Billing",
            RewardPopup { .isAddWait = true, .desc = Translate("Shop/CameLater") });
    }
    // Comes before the messages, so that the open group is on record even if one of them fails.
    Save();
    Quelto::EventManager::ExecuteEvent(isLevelFund ? "LevelGFRedTipRefresh" : "CheckPointGrowthFundBuyRefresh");

    guard("what is told of gold leaves", [&] {
        // A group that the town has already passed pays out at once, with a popup of its own. The
        // other text is for when nothing was paid out and the fund's panel isn't open.
        const bool isPast
            = !isLevelFund && SettlePastGroups({ .isAddWait = true, .desc = Translate("Shop/CameLater") });
        auto& panels = UISystem::Instance();
        if (!isPast
            && !panels.TryGetUIOnlyOpen(isLevelFund ? "UIPanel_LevelGrowthFund" : "UIPanel_CheckPointGrowthFund"))
            panels.AddToWaitShowList(UIPanelData_ShowText(Translate("GrowthFund/CameLater"), UIShowLayer::Popup));
    });
}

// ---- Star levels

int GrowthFundManager::LevelHasReward() const
{
    const auto& ladder = m_levelFund.m_ladder;
    // Free levels stand before paid ones: with 5 ready on the free side and 2 on the paid side,
    // the result is 5.
    return (ladder.AllReady(Free) + ladder.AllReady(Paid)).value(0);
}

bool GrowthFundManager::TryClaimLevelReward(int level, RewardLadder::Side side, QPointF from)
{
    const Rewards rewards = m_levelFund.m_ladder.Take(level, side);
    if (rewards.isEmpty())
        return false;
    // Saved before it is given: if the game stops in between, the same reward can't be taken a
    // second time.
    Save();
    GameManager::Instance().GiveRewardItem(rewards, "levelReward", from);
    Quelto::EventManager::ExecuteEvent("LevelGFRedTipRefresh");
    return true;
}

// ---- Levels of the town

bool GrowthFundManager::TryChickCanClaimCheckPoint() const { return m_checkPointFund.HasReady(); }

int GrowthFundManager::GetCPCurGroup() const
{
    // If the town has passed all groups, the last one stays current, so SettlePastGroups never
    // reaches it.
    const auto& groups = m_checkPointFund.Groups();
    for (const auto& group : groups)
        if (!std::ranges::all_of(group.defList, isTownPassed))
            return group.group;
    return groups.isEmpty() ? 1 : groups.last().group;
}

double GrowthFundManager::GetCheckPointProgressValue(int level) const
{
    // With steps 2 and 5 and three levels passed, level 5 stands at (3 - 2) / (5 - 2), a third.
    // The first step is measured from 0, so its level must be above 0.
    int before = 0;
    for (const auto& step : m_checkPointFund.Steps())
        if (step.key < level)
            before = std::max(before, step.key);
    return std::clamp((passedTowns() - before) / double(level - before), 0., 1.);
}

bool GrowthFundManager::TryClaimCheckPointReward(int level, QPointF free, QPointF paid)
{
    auto& ladder = m_checkPointFund.m_ladder;
    const Rewards forAll = ladder.Take(level, Free), forBuyers = ladder.Take(level, Paid);
    if (forAll.isEmpty() && forBuyers.isEmpty())
        return false;
    Save();
    GameManager::Instance().GiveRewardItem(forAll, "CheckPointReward", free);
    GameManager::Instance().GiveRewardItem(forBuyers, "CheckPointReward", paid);
    return true;
}

bool GrowthFundManager::SettlePastGroups(const RewardPopup& popup)
{
    // With groups of the levels 2, 4 and 6, 8 and six levels passed, the second group is current
    // and the first is emptied, its paid side only if it was bought.
    const int current = GetCPCurGroup();
    Rewards left;
    for (const auto& group : m_checkPointFund.Groups()) {
        if (group.group == current)
            break;
        left << m_checkPointFund.TakeAll(group);
    }
    if (left.isEmpty())
        return false;
    Save();
    GameManager::Instance().GiveRewardItem(left, "CheckPointReward", popup);
    return true;
}

// ---- Saving. The lists travel as texts: {"CPClaim_F":"[2,4]","CPClaim_V":"[]",…}

QList<std::pair<const char*, QList<int>*>> GrowthFundManager::Saved()
{
    // Load and Save both go by these names. If one is changed, Load no longer counts the list in
    // older texts, and takes them for damaged.
    auto &town = m_checkPointFund, &stars = m_levelFund;
    return {
        { "CPClaim_F", &town.m_ladder.taken[Free] },
        { "CPClaim_V", &town.m_ladder.taken[Paid] },
        { "CPBuyGroup", &town.m_bought },
        { "LvClaim_F", &stars.m_ladder.taken[Free] },
        { "LvClaim_V", &stars.m_ladder.taken[Paid] },
        { "LvBuyGroup", &stars.m_bought },
    };
}

void GrowthFundManager::Load()
{
    const QString text = SaveUtils::GetString(saveKey);
    QMap<QString, QList<int>> lists;
    // Also finds the lists that are whole in a damaged text.
    static const QRegularExpression whole(R"re("(\w+)"\s*:\s*"\[((?:\d+, ?)*\d+|)\]")re");
    for (const auto& one : whole.globalMatch(text)) {
        auto& numbers = lists[one.captured(1)];
        for (const QString& number : one.captured(2).split(',', Qt::SkipEmptyParts))
            numbers << number.toInt();
    }
    int known = lists.contains("CPClaimedGroup"); // older games saved this list, too
    for (const auto& [name, list] : Saved()) {
        *list = lists.value(name);
        known += lists.contains(name);
    }
    const Json all = Json::parse(text.toUtf8());
    // Each member must be a known list that was found whole: six members, one of them "[2,x]",
    // make 5 against 6. A text that merely lacks a list isn't damaged.
    const bool isDamaged = !text.isEmpty() && (!all.isObject() || int(all.object().size()) != known);
    if (!isDamaged)
        return;
    SaveUtils::SetAside(saveKey);
    Repair(text, lists.keys());
    Save(); // a damaged text is set aside once, not at every start
}

// The order book knows, too, which groups were bought. What the player could have taken counts as taken.
void GrowthFundManager::Repair(const QString& text, const QStringList& whole)
{
    for (const auto& [name, fund] : { std::pair(QString("CP"), &m_checkPointFund), { "Lv", &m_levelFund } }) {
        // Purchases are restored before the claims below, because isOpen asks for them on the paid
        // side.
        if (const QString bought = name + "BuyGroup"; !whole.contains(bought)) {
            // Goes through Open as Bought does, so a pack that stands in the order book twice
            // opens another group here, too.
            for (const QString& pack : OrderBook::Instance().GivenPacks())
                if (pack.startsWith(fund->m_saveId))
                    fund->Open(pack.section(':', 1).toInt());
            // Reads up to the next name, and only numbers with a bracket or comma on both sides:
            // in "[1,2,1" the last 1 may be the start of a longer number and is left out.
            static const QRegularExpression nextName("[A-Za-z]{2}"), number(R"((?<=[\[,])\d+(?=[,\]]))");
            const QString list = text.section(bought, 1, 1).section(nextName, 0, 0);
            for (const auto& one : number.globalMatch(list))
                if (const int group = one.captured().toInt(); !fund->IsBought(group))
                    fund->m_bought << group;
        }
        // A list that was lost starts empty, and would offer every open reward a second time.
        for (const auto side : { Free, Paid })
            if (!whole.contains(name + (side == Free ? "Claim_F" : "Claim_V")))
                for (const auto& step : fund->Steps())
                    if (fund->m_ladder.isOpen(step.key, side))
                        fund->m_ladder.taken[side] << step.key;
    }
}

void GrowthFundManager::Save()
{
    Json all = Json::Object();
    for (const auto& [name, list] : Saved())
        all.set(name, Quelto::JsonUtil::Serialize(*list));
    SaveUtils::SetString(saveKey, QString::fromStdString(all.write()));
}

Json GrowthFundManager::GetSaveDataToFirestore() const { return SaveUtils::GetString(saveKey); }

// Changes only the stored text: the lists in memory stay as they are until Init loads again.
void GrowthFundManager::SetSaveDataFromFirestore(const Json& data) { SaveUtils::SetString(saveKey, data.toQString()); }
