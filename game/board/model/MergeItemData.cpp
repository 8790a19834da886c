#include "game/board/model/MergeItemData.h"
#include "base/TimeManager.h"
#include "game/board/model/MergeActionSystem.h"
#include "game/board/model/MergeLevelManager.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/JsonConverters.h"
#include "sdk/core/reports/LogUtils.h"

using Quelto::ConvertExtensions::Parse, Quelto::ConvertExtensions::Text;
using DateText = Quelto::DateTimeOffsetString2JsonConverter;

MergeItemPtr MergeItemData::Create(const QString& prefabName)
{
    const auto* definition = MergeItemDefinition::Find(prefabName);
    return definition ? std::make_shared<MergeItemData>(*definition) : nullptr;
}

MergeItemData::MergeItemData(const MergeItemDefinition& definition) : Definition(definition)
{
    using Item = MergeItemDefinition;
    const auto kind = definition.CategoryType;
    charge.totalChargedCount = 1;
    if (kind == Item::wake)
        charge.finishDate = TimeManager::UtcNow().addSecs(definition.ChargeLoopCDSecond);
    charge_Auto.totalChargedCount = definition.TotalChargeCount_Auto > 0;
    canSwallow = kind == Item::swallowC || kind == Item::swallowZ || kind == Item::swallowF;
    ResetSwallowItem();
}

bool MergeItemData::CanMergeWith(const MergeItemData& other) const
{
    return &other != this && other.PrefabName() == PrefabName() && CanMerge() && other.CanMerge();
}

bool MergeItemData::CanMerge() const
{
    return Definition.CanMerge && !IsInOpenDelay() && !IsInBubble && !IsInBox; // an item in a web can merge
}

void MergeItemData::SetData_OpenPack()
{
    IsLocked = false;
    Changed(OpenedPack);
    MergeActionSystem::Instance().MapDataChange();
}

void MergeItemData::SetData_OpenBox()
{
    IsInBox = false;
    Changed(OpenedBox);
    MergeActionSystem::Instance().MapDataChange();
}

void MergeItemData::ResetBubbleEndTime()
{
    bubbleDieTime = TimeManager::ServerUtcNow().addSecs(5 * 60);
    Changed();
}

void MergeItemData::Changed(Change what)
{
    if (auto* board = MergeLevelManager::Instance().BoardOf(*this))
        board->ItemChanged(*this);
    changed(what);
}

// The names and their order are those of saved games. What has its usual value is left out.
template <class Item, class Archive> void MergeItemData::Archived(Item& item, Archive&& archive)
{
    archive("lock", item.IsLocked);
    archive("box", item.IsInBox);
    archive("bubble", item.IsInBubble);
    archive("dieDate", item.bubbleDieTime);
    archive("remainUse", item.charge.remainUseTimes);
    archive("remainTotal", item.charge.totalChargedCount);
    archive("chargeFinish", item.charge.finishDate);
    archive("remainUse_auto", item.charge_Auto.remainUseTimes);
    archive("remainTotal_auto", item.charge_Auto.totalChargedCount);
    archive("chargeFinish_auto", item.charge_Auto.finishDate);
    archive("boxOpen", item.boxOpenDelayStart);
    archive("boxDelay", item.boxOpenDelayEndTime);
    archive("spawnCount", item.spawnCount);
    archive("autoSpawnCount", item.autoSpawnCount);
    archive("poolSpawnCount", item.poolSpawnCount);
    archive("canSwallow", item.canSwallow);
    archive("ISReduceCD", item.ISReduceCD);
    archive("modelSwitchStartTime", item.modelSwitchStartTime);
    archive("modelSwitchChanged", item.modelSwitchChanged);
    archive("boosterDieTime", item.boosterDieTime);
    archive("boosterAffectEndTime", item.boosterAffectEndTime);
    archive("boosterAffectLastCheckTime", item.boosterAffectLastCheckTime);
    archive("curSwallowItemDic", item.curSwallowItemDic);
    archive("swallowedItemDic", item.swallowedItemDic);
    archive("firstOpenTaskBoxPond", item.firstOpenTaskBoxPond);
    archive("buffDieTime", item.buffDieTime);
}

namespace {
struct Writer {
    Json::Object& members;

    void add(const char* name, Json value) { members.emplace_back(name, std::move(value)); }
    void operator()(const char* name, bool value)
    {
        if (value)
            add(name, true);
    }
    void operator()(const char* name, int value)
    {
        if (value)
            add(name, value);
    }
    void operator()(const char* name, const QDateTime& value)
    {
        if (value.isValid())
            add(name, DateText::Write(value));
    }
    void operator()(const char* name, const QString& value)
    {
        if (!value.isEmpty())
            add(name, value);
    }
    void operator()(const char* name, const QMap<QString, int>& counts)
    {
        if (counts.isEmpty())
            return;
        Json::Object inner;
        for (const auto& [item, count] : counts.toStdMap())
            inner.emplace_back(item.toStdString(), count);
        add(name, Json(inner).write()); // saved games have a text inside the text here
    }
};

struct Reader {
    const Json& members;

    void operator()(const char* name, bool& value)
    {
        value = !Text(members[name]).compare(u"true", Qt::CaseInsensitive);
    }
    void operator()(const char* name, int& value) { value = Parse<int>(Text(members[name])).value_or(0); }
    void operator()(const char* name, QDateTime& value) { value = DateText::Read(members[name]); }
    void operator()(const char* name, QString& value) { value = members[name].toQString(); }
    void operator()(const char* name, QMap<QString, int>& counts)
    {
        const Json* text = members.find(name);
        if (!text)
            return; // without saved counts, those drawn for a new item stay
        counts.clear();
        const Json inner = Json::parse(text->toText());
        for (const auto& [item, count] : inner.object())
            counts[QString::fromStdString(item)] = int(count.toInt());
    }
};
}

Json MergeItemData::DataToJson() const
{
    Json::Object members { { "name", PrefabName() }, { "x", GridPos.x }, { "y", GridPos.y } };
    Archived(*this, Writer { members });
    return members;
}

MergeItemPtr MergeItemData::JsonToData(const Json& data)
{
    const auto x = Parse<int>(Text(data["x"])), y = Parse<int>(Text(data["y"]));
    const auto item = x && y ? Create(data["name"].toQString()) : nullptr;
    if (item) {
        item->GridPos = { *x, *y };
        Archived(*item, Reader { data });
    } else
        Quelto::LogUtils::LogErrorToSDK("JsonToData error!----------" + QString::fromStdString(data.write()));
    return item;
}
