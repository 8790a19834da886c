/*
 * Builds an offer of three packs and their sum from the remote config and decides when it is open.
 * Init puts the window and the packs together aside and stores them only at its end, so if it
 * leaves earlier, an offer that was never set up stays closed. IsOpen goes by what was stored, the
 * opening level and the last purchase. Bought records that purchase, which closes the offer for
 * the rest of the round.
 */
#include "game/offers/bundle/CombinatieGiftManager.h"
#include "base/AnalyticsUtil.h"
#include "base/GameConfig.h"
#include "base/TimeManager.h"
#include "game/mainline/orders/Openings.h"
#include "game/shell/GameManager.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/reports/LogUtils.h"

static const std::string saveId = "CombinatieGift"; // the name of a part follows: "CombinatieGift1"

// Stands in the order of the enum Part, which is the index. The name also picks the columns: "1"
// reads "payID1" and "gift1List".
static constexpr std::pair<const char*, float> parts[] { { "All", 5.99f }, { "1", 1.99f }, { "2", 2.99f },
    { "3", 4.99f } };

// A missing column keeps the field's default; one that is there but can't be read throws.
static void read(const TableRow& row, const char* column, auto& field)
{
    if (row.Has(column) && !row.Read(column, field))
        throw Quelto::Error(column);
}

static Rewards rewardsOf(const TableRow& row, const std::string& column)
{
    Rewards rewards;
    const Json list = Quelto::JsonUtil::Parse(row.Text(column));
    for (const Json& one : list.array()) {
        const TableRow cells(one);
        MergeRewardItem reward { cells.Text("name") };
        read(cells, "number", reward.num);
        if (reward.IsValidReward())
            rewards << reward;
    }
    return rewards;
}

CombinatieGiftManager& CombinatieGiftManager::Instance() { return single<CombinatieGiftManager>(); }

void CombinatieGiftManager::Init()
{
    const auto remote = GameConfig::GetRemote("CombiatieGift"); // the remote value is spelled so
    if (!remote || !TableRow(*remote).IsTrue("isOpen"))
        return;
    const TableRow row(*remote);
    const QDateTime now = TimeManager::ServerUtcNow();
    Quelto::TimeWindow window { .start = QDateTime(now.date(), {}, Qt::UTC), .cycleDays = 7 };
    read(row, "openLv", m_openLv);
    read(row, "startTime", window.start);
    // Needs the start that was just read, so it stands between the two reads: without an "endTime"
    // a round lasts three days.
    window.end = window.start.addDays(3);
    read(row, "endTime", window.end);
    read(row, "loopDay", window.cycleDays);
    window = window.At(window.Round(now));

    std::array<PayPackDefinition, 4> packs;
    // All comes last because it holds the sum of the others. By then, parts that the store can't
    // sell have lost their rewards and add nothing.
    for (const Part part : { First, Second, Third, All }) {
        const std::string name = parts[part].first;
        packs[part] = { .SaveID = QString::fromStdString(saveId + name),
            .PayIdText = row.Text("payID" + name),
            .RewardItems = part == All ? packs[All].RewardItems : rewardsOf(row, "gift" + name + "List"),
            .Cost = parts[part].second,
            .refreshTime = window.end.toSecsSinceEpoch() };
        if (!packs[part].PayID()) // the store can't sell it
            packs[part].RewardItems.clear();
        if (part != All)
            packs[All].RewardItems << packs[part].RewardItems;
    }
    // A pack that needs a newer game isn't sold: nobody shall pay for only a part of it.
    if (!GameManager::Instance().CanGive(packs[All].RewardItems))
        return Quelto::LogUtils::LogErrorToSDK("[CombiatieGift] can't be sold");
    m_window = window;
    m_packs = packs;
}

bool CombinatieGiftManager::IsOpen() const
{
    return !Pack(All).RewardItems.isEmpty() && m_window.Holds(TimeManager::ServerUtcNow())
        && Openings::Instance().Has("CombinatieGift", m_openLv) && m_lastBuy.get() != m_window.start;
}

void CombinatieGiftManager::Bought(const PayPackDefinition& pack)
{
    // Cuts off the 14 letters of saveId: "CombinatieGiftAll" is reported as "packall".
    const QString which = pack.SaveID.mid(int(saveId.size())).toLower();
    AnalyticsUtil::trackActivityEvent("combinatiegift", "pack" + which, pack.Cost, true);
    // A pack that was sold in another round came late, and doesn't end this one.
    if (pack.refreshTime == m_window.end.toSecsSinceEpoch())
        m_lastBuy = m_window.start;
}
