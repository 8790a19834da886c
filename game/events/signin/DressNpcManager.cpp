/*
 * Keeps two maps by figure: the outfit worn and the outfits won. The constructor loads both from
 * one saved text, picking what it can out of a damaged one. Changes go through SetCurNpcSkin and
 * TryAddNewSkin, which save at once; PutOn passes the worn outfit to BoardOrder, and Init does so
 * for the maps just loaded. TryGetNotAcquiredSkin only chooses a prize and records nothing.
 */
#include "game/events/signin/DressNpcManager.h"
#include "base/SaveUtils.h"
#include "base/TimeManager.h"
#include "game/board/model/BoardOrders.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/data/RandomUtil.h"
#include <QRegularExpression>

static constexpr auto dressKey = "DressNpcData";

// ---- Saving: {"useSkin":"{\"Rozez\":1}","mySkinDict":"{\"Rozez\":[0,1]}"}

template <class T> static bool read(const Json& text, QMap<QString, T>& values)
{
    return text.isNull() || Quelto::JsonUtil::TryDeserialize(text.toQString(), values);
}

DressNpcManager::DressNpcManager()
{
    const QString text = SaveUtils::GetString(dressKey);
    const Json saved = Json::parse(text.toUtf8());
    // A single & so that the second map is read even if the first fails; a missing member counts
    // as whole.
    const bool isWhole = read(saved["useSkin"], CurNpcUseSkin) & read(saved["mySkinDict"], MySkinDict);
    if (text.isEmpty() || (saved.isObject() && isWhole))
        return;
    // Of a damaged text: each name that can be read, with the number or the list after it.
    static const QRegularExpression each(R"re((\w+)\\?"\s*:\s*(?:(\d+)|\[([\d,\s]*)))re");
    for (const auto& one : each.globalMatch(text)) {
        const QString name = one.captured(1), worn = one.captured(2);
        if (!worn.isEmpty())
            CurNpcUseSkin[name] = worn.toInt();
        // What is worn counts as won: a worn 1 gives "1,", a list gives ",0,1", and the empty
        // parts are skipped.
        for (const QString& id : (worn + ',' + one.captured(3)).split(',', Qt::SkipEmptyParts))
            if (auto& owned = MySkinDict[name]; !owned.contains(id.toInt()))
                owned << id.toInt();
    }
    // Must come before Save, which writes over the damaged text.
    SaveUtils::SetAside(dressKey);
    Save();
}

DressNpcManager& DressNpcManager::Instance() { return single<DressNpcManager>(); }

void DressNpcManager::Save() const
{
    using Quelto::JsonUtil::Serialize;
    const Json all = Json::Object { { "useSkin", Serialize(CurNpcUseSkin) }, { "mySkinDict", Serialize(MySkinDict) } };
    SaveUtils::SetString(dressKey, QString::fromStdString(all.write()));
}

Json DressNpcManager::GetSaveDataToFirestore() const { return SaveUtils::GetString(dressKey); }

void DressNpcManager::SetSaveDataFromFirestore(const Json& data) { SaveUtils::SetString(dressKey, data.toQString()); }

// ---- What they wear

void DressNpcManager::Init()
{
    for (const QString& name : CurNpcUseSkin.keys())
        PutOn(name);
}

// An outfit that only a newer game knows has no picture: its owner wears outfit 0.
void DressNpcManager::PutOn(const QString& name) const
{
    const int id = GetNpcSkinIndex(name);
    // Only WornOutfits gets the 0; CurNpcUseSkin keeps the number that was saved.
    BoardOrder::WornOutfits()[name] = DressNpcAsset::Instance().Find(QString("%1_%2").arg(name).arg(id)) ? id : 0;
}

QList<int> DressNpcManager::GetNpcGetSkinList(const QString& name) const
{
    QList<int> owned = MySkinDict.value(name);
    if (!owned.contains(0))
        owned << 0;
    return owned;
}

void DressNpcManager::SetCurNpcSkin(const QString& name, int id)
{
    if (id == GetNpcSkinIndex(name) || !GetNpcGetSkinList(name).contains(id))
        return;
    CurNpcUseSkin[name] = id;
    Save();
    // Comes before changed, so that listeners already find the new outfit in WornOutfits.
    PutOn(name);
    changed(name);
}

void DressNpcManager::TryAddNewSkin(const QString& name, int id)
{
    QList<int> owned = GetNpcGetSkinList(name);
    if (owned.contains(id))
        return;
    // The list holds 0 as well, so a first win of outfit 1 is saved as [0,1].
    MySkinDict[name] = owned << id;
    Save();
}

// ---- What can be won

bool DressNpcManager::IsOwned(const NPCDressData& outfit) const
{
    return GetNpcGetSkinList(outfit.name).contains(outfit.id);
}

static bool isItsTime(const NPCDressData& outfit)
{
    // The time runs from seven days before OpenTime until one day after it, both ends excluded.
    const QDateTime now = TimeManager::ServerUtcNow();
    return outfit.IsSpicalSkin && outfit.OpenTime.isValid() && now > outfit.OpenTime.addDays(-7)
        && now < outfit.OpenTime.addDays(1);
}

// A special outfit around its day. On other days the townsfolk take turns, as long as there is an outfit to be won.
QString DressNpcManager::TryGetNotAcquiredSkin(int cycleIndex) const
{
    static constexpr auto first = "Rozez_1";
    if (cycleIndex <= 0)
        return first;
    const auto& all = DressNpcAsset::Instance().defineData;
    const auto special = std::ranges::find_if(all, isItsTime);
    if (special != all.end() && !IsOwned(*special))
        return special->Key();

    QStringList ordinary;
    QList<QStringList> lacking; // outfits to be won, a list for each of the townsfolk
    QString last;
    for (const auto& outfit : all) {
        if (!outfit.id || outfit.IsSpicalSkin)
            continue;
        ordinary << outfit.Key();
        if (IsOwned(outfit))
            continue;
        // Starts a list whenever the name changes, which relies on a figure's outfits standing
        // together in defineData.
        if (std::exchange(last, outfit.name) != outfit.name)
            lacking << QStringList();
        lacking.last() << outfit.Key();
    }
    // With three lists, cycle 5 takes 5 % 3 = 2, the third, and then one outfit of it at random.
    if (!lacking.isEmpty())
        return Quelto::RandomUtil::RandomElement(lacking[cycleIndex % lacking.size()]);
    // Nothing ordinary is left to be won: the special outfit of the time comes again, else the
    // ordinary ones in turn.
    return special != all.end() ? special->Key() : ordinary.isEmpty() ? first : ordinary[cycleIndex % ordinary.size()];
}
