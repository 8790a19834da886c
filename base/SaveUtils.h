// Saves the game's values by key, at once and with no cache between: keep what is needed every frame in a field. What
// an older game saved elsewhere moves here when it is first read.
#pragma once
#include "sdk/core/saving/SaveUtils.h"
#include <QDateTime>

class SaveUtils : public Quelto::SaveUtils {
    using Sdk = Quelto::SaveUtils;

public:
    static QString GetString(const QString& key, const QString& fallback = "")
    {
        return Sdk::GetString(key, fallback, true);
    }
    static int GetInt(const QString& key, int fallback = 0) { return Sdk::GetInt(key, fallback, true); }
    static qint64 GetLong(const QString& key, qint64 fallback = 0) { return Sdk::GetLong(key, fallback, true); }
    static bool GetBool(const QString& key, bool fallback = false) { return Sdk::GetBool(key, fallback, true); }
    static float GetFloat(const QString& key, float fallback = 0) { return Sdk::GetFloat(key, fallback, true); }
    static bool HasKey(const QString& key) { return Sdk::HasKey(key, true); }
    static void DeleteKey(const QString& key) { Sdk::DeleteKey(key, true); }

    static void SetDate(const QString& key, const QDateTime& date); // as "3/5/2024 8:00:00 AM +00:00"
    static QDateTime GetDate(const QString& key);                   // no date where there is none

    // Some saved values hold a date as a number: steps of 100 ns since the year 1, in UTC.
    static qint64 Ticks(const QDateTime& date);
    static QDateTime FromTicks(qint64 ticks);
};
