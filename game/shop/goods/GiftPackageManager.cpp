/*
 * Keeps a queue of package ids and the end time of the one at its head, and saves both together.
 * Finishing a level appends packages; when the head is bought or its time is over, it leaves and
 * the next one's window begins. Only the head has a clock, the others wait without one. GetIsPop
 * moves an expired queue on, so GetGiftPackage alone can still return a package whose time has
 * passed. The definitions must be loaded before ManagerInit, which drops ids they don't know.
 */
#include "game/shop/goods/GiftPackageManager.h"
#include "base/AssetSystem.h"
#include "base/SaveUtils.h"
#include "base/TimeManager.h"
#include "game/shop/goods/SeenOffers.h"
#include "sdk/core/data/JsonUtil.h"
#include "ui/actions/UI_Manager.h"
#include "ui/panels/UISystem.h"

using DateText = Quelto::DateTimeOffsetString2JsonConverter;
using namespace Quelto::JsonUtil;

constexpr auto saveKey = "GiftPackage";

void GiftPackageManager::SaveGiftPackageData::Members(auto& member)
{
    member("GiftIndexList", GiftIndexList);
    member("PushGiftEndTime", PushGiftEndTime, DateText());
}

GiftPackageManager& GiftPackageManager::Instance() { return single<GiftPackageManager>(); }

static bool canBeSold(const GiftPackageDefinition* package)
{
    return package && !package->Pack().RewardItems.isEmpty();
}

void GiftPackageManager::ManagerInit()
{
    const QString saved = SaveUtils::GetString(saveKey);
    // An empty text means that nothing was saved yet, so only a text that is there but can't be
    // read is set aside.
    if (!TryDeserialize(saved, m_state) && !saved.isEmpty())
        SaveUtils::SetAside(saveKey);

    // An empty queue gives 0 here. Example: 7 and 9 are queued, and 7 can't be sold any more. The
    // head changes from 7 to 9, so 9 gets a full window instead of the rest of 7's. If only 9
    // goes, 7's clock runs on, and nothing is written.
    const int first = GiftIndexList().value(0);
    m_state.GiftIndexList.removeIf([](int id) { return !canBeSold(GiftPackageDefinition::Find(id)); });
    if (GiftIndexList().value(0) == first)
        return;
    BeginWindow();
    SaveData();
}

void GiftPackageManager::SaveData() const { SaveUtils::SetString(saveKey, Serialize(m_state)); }

// ---- The queue

bool GiftPackageManager::IsOver() const { return PushGiftEndTime() < TimeManager::UtcNow(); }

void GiftPackageManager::BeginWindow()
{
    const auto* package = GetGiftPackage();
    // Without a package the end is now, so no time is left.
    m_state.PushGiftEndTime = TimeManager::UtcNow().addSecs(package ? package->DisappearTime : 0);
}

void GiftPackageManager::CompleteTaskGift(int level)
{
    GetIsPop(); // a package whose time ended while the player was on the board is over, as its clock said
    auto& queue = m_state.GiftIndexList;
    // Unlock must equal the level: finishing level 12 queues the rows with 12, not those with 11.
    // A package that is waiting already isn't queued twice.
    for (const auto& package : GiftPackageDefinition::All())
        if (package.Unlock == level && !queue.contains(package.GiftId) && canBeSold(&package))
            queue << package.GiftId;
    if (queue.isEmpty())
        return;
    // If the queue was empty until now, its end time is past or invalid, and an invalid QDateTime
    // is less than a valid one, so the new head gets its window. A head that is still on offer
    // keeps its clock.
    if (IsOver())
        BeginWindow();
    SaveData();
}

void GiftPackageManager::PushNextGiftPackage()
{
    auto& queue = m_state.GiftIndexList;
    if (!queue.isEmpty())
        queue.removeFirst();
    if (queue.isEmpty())
        m_state.PushGiftEndTime = {};
    else
        BeginWindow();
    SaveData();
    UI_Manager::InvokeRefreshEvent({}, "refreshBanner");
}

bool GiftPackageManager::GetIsPop()
{
    // One step is enough, however long the player was away: the next package's window begins now,
    // not when the last one ended.
    if (!GiftIndexList().isEmpty() && IsOver())
        PushNextGiftPackage();
    const auto* package = GetGiftPackage();
    // The phone's clock was ahead.
    if (package && PushGiftEndTime() > TimeManager::UtcNow().addSecs(package->DisappearTime)) {
        // BeginWindow never sets an end further off than DisappearTime. With 3600 seconds on offer
        // and an end two hours away, the window is set to end in one hour.
        BeginWindow();
        SaveData();
    }
    return !GiftIndexList().isEmpty();
}

const GiftPackageDefinition* GiftPackageManager::GetGiftPackage() const
{
    return GiftIndexList().isEmpty() ? nullptr : GiftPackageDefinition::Find(GiftIndexList().first());
}

// A package may be delivered late, when another one is on offer.
void GiftPackageManager::Bought(const PayPackDefinition& pack)
{
    const auto* package = GetGiftPackage();
    // SaveID links the delivered pack to its package. The head must leave through
    // PushNextGiftPackage, or its successor would inherit the remaining time.
    if (package && package->SaveID == pack.SaveID)
        return PushNextGiftPackage();
    // A package that was only waiting leaves the queue without touching the head's clock.
    m_state.GiftIndexList.removeIf([&](int id) {
        const auto* waiting = GiftPackageDefinition::Find(id);
        return waiting && waiting->SaveID == pack.SaveID;
    });
    SaveData();
}

// ---- Panels

static std::optional<UIPanelDataBase> panelOf(const GiftPackageDefinition* package)
{
    using T = GiftPackageType;
    static const QMap<T, UIPanelDataBase> panels {
        { T::NovicePackage, { "UIPanel_NovicePackage2", UIShowLayer::Popup } },
        { T::DressUpPackage, { "UIPanel_DressUpPackage", UIShowLayer::TopResouce } },
        { T::GourmetPackage, { "UIPanel_GourmetPackage", UIShowLayer::Popup } },
        { T::General1Package, { "UIPanel_General1Package", UIShowLayer::Popup } },
        { T::General2Package, { "UIPanel_General2Package", UIShowLayer::Popup } },
        { T::General3Package, { "UIPanel_General3Package", UIShowLayer::Popup } },
        { T::General4Package, { "UIPanel_General4Package", UIShowLayer::Popup } },
    };
    // end() stands for both no package and a type without a panel, such as WeeklyCard. A panel
    // whose prefab isn't among the assets counts as missing, too.
    const auto found = package ? panels.find(package->GiftType) : panels.end();
    const bool isThere = found != panels.end() && AssetSystem::Instance().ContainsKey(found->UIPrefabName);
    return isThere ? std::optional(*found) : std::nullopt;
}

bool GiftPackageManager::HasPanel() const { return panelOf(GetGiftPackage()).has_value(); }

void GiftPackageManager::OpenGiftPackageView(bool addToWaitList)
{
    const auto panel = panelOf(GetGiftPackage());
    if (!panel)
        return;
    addToWaitList ? UISystem::Instance().AddToWaitShowList(*panel) : UISystem::Instance().ShowUI(*panel);
}

bool GiftPackageManager::OfferOnce()
{
    // This comes first, since it may replace an expired head, and the panel must belong to the new
    // one.
    if (!GetIsPop())
        return false;
    const auto panel = panelOf(GetGiftPackage());
    // Seen offers are kept by panel name, so two packages with the same panel share one entry.
    if (!panel || SeenOffers::Instance().Has(panel->UIPrefabName))
        return false;
    OpenGiftPackageView(true);
    return true;
}

// ---- The cloud copy

Json GiftPackageManager::GetSaveDataToFirestore() const
{
    return Json::Object { { "indexList", Serialize(GiftIndexList()) },
        { "endTime", DateText::Write(PushGiftEndTime()) } };
}

void GiftPackageManager::SetSaveDataFromFirestore(const Json& data)
{
    if (data.isNull())
        return;
    // "indexList" is a text that holds a serialized list, not a JSON array, hence the second
    // parse.
    m_state.GiftIndexList = Deserialize<QList<int>>(data["indexList"].toQString());
    m_state.PushGiftEndTime = DateText::Read(data["endTime"]);
    SaveData();
}
