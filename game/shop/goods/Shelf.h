// The goods on a shelf of the shop. They are read at the first look, and saved whenever they change. A damaged record
// costs only itself.
//
//   Shelf<ShopPack> m_box { "Shop_Box" };
//   m_box = { pack };                                   ++pack->todayBuyCount; m_box.Save();
#pragma once
#include "base/SaveUtils.h"
#include "game/shell/GameManager.h"
#include "sdk/core/data/JsonUtil.h"
#include <optional>

template <class Pack> class Shelf {
public:
    explicit Shelf(const char* key) : m_key(key) {}
    Q_DISABLE_COPY_MOVE(Shelf)

    const QList<Pack>& packs() const
    {
        if (!m_packs)
            Read();
        return *m_packs;
    }
    operator const QList<Pack>&() const { return packs(); }
    auto begin() const { return packs().begin(); }
    auto end() const { return packs().end(); }

    void operator=(const QList<Pack>& packs)
    {
        m_packs = packs;
        Save();
    }
    void Remove(const Pack& pack)
    {
        auto left = packs();
        if (left.removeOne(pack))
            *this = left;
    }
    bool exists() const { return SaveUtils::HasKey(m_key); } // the shelf was filled before, maybe with nothing
    void Save() const { SaveUtils::SetString(m_key, Quelto::JsonUtil::Serialize(packs())); }

private:
    static bool IsWhole(const auto& pack) // `pack` is shared, or a plain value
    {
        if constexpr (requires { pack->IsValid(); })
            return pack->IsValid();
        else
            return pack.IsValid() && !pack.RewardItems.isEmpty() && GameManager::Instance().CanGive(pack.RewardItems);
    }

    void Read() const
    {
        m_packs.emplace();
        for (const Json& record : SaveUtils::GetList(m_key))
            if (const auto pack = Quelto::TryFromJson<Pack>(record); pack && IsWhole(*pack))
                *m_packs << *pack;
        if (exists())
            Save(); // saved without the damaged records, so that each is reported once
    }

    const char* const m_key;
    mutable std::optional<QList<Pack>> m_packs;
};
