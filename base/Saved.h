// A field that is saved: read when it is first asked for, and then no more; written whenever it is set. Code that
// replaces saved values without this field has to let the game begin anew: see app/start/Start.h.
//
//   Saved<int> level { "SaveKey_curLV", 1 };
//   level = level + 1;
#pragma once
#include "base/SaveUtils.h"
#include "engine/wiring/Single.h"
#include <optional>

template <class T> class Saved {
public:
    explicit Saved(const char* key, T fallback = {}) : m_key(key), m_fallback(std::move(fallback)) {}
    Q_DISABLE_COPY_MOVE(Saved)

    const T& get() const
    {
        if (!m_value || m_game != renewals()) { // a static field outlives the game that read it
            m_value = Read();
            m_game = renewals();
        }
        return *m_value;
    }
    operator const T&() const { return get(); }
    const T* operator->() const { return &get(); }

    void operator=(const T& value)
    {
        m_value = value;
        m_game = renewals();
        Write(value);
    }
    bool exists() const { return SaveUtils::HasKey(m_key); }

private:
    T Read() const
    {
        if constexpr (std::is_same_v<T, int>)
            return SaveUtils::GetInt(m_key, m_fallback);
        else if constexpr (std::is_same_v<T, qint64>)
            return SaveUtils::GetLong(m_key, m_fallback);
        else if constexpr (std::is_same_v<T, bool>)
            return SaveUtils::GetBool(m_key, m_fallback);
        else if constexpr (std::is_same_v<T, float>)
            return SaveUtils::GetFloat(m_key, m_fallback);
        else if constexpr (std::is_same_v<T, QDateTime>)
            return SaveUtils::GetDate(m_key);
        else if constexpr (std::is_same_v<T, QStringList>)
            return SaveUtils::GetNames(m_key);
        else
            return SaveUtils::GetString(m_key, m_fallback);
    }
    void Write(int value) { SaveUtils::SetInt(m_key, value); }
    void Write(qint64 value) { SaveUtils::SetLong(m_key, value); }
    void Write(bool value) { SaveUtils::SetBool(m_key, value); }
    void Write(float value) { SaveUtils::SetFloat(m_key, value); }
    void Write(const QDateTime& value) { SaveUtils::SetDate(m_key, value); }
    void Write(const QString& value) { SaveUtils::SetString(m_key, value); }
    void Write(const QStringList& value) { SaveUtils::SetNames(m_key, value); }

    const char* const m_key;
    const T m_fallback;
    mutable std::optional<T> m_value;
    mutable int m_game = 0; // renewals() when `m_value` was read or set
};
