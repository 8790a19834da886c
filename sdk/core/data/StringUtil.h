// Tests of texts, packed texts, and numbers and times as labels show them. No feature uses it yet.
#pragma once
#include <QString>

namespace Quelto::StringUtil {

// These need one character at least. A line break at the end is let through.
bool IsAlpha(const QString& text);
bool IsNumeric(const QString& text);
bool IsAlphaNumeric(const QString& text);
bool IsAlphaNumericWithUnderscore(const QString& text);

QString CompressGZIP(const QString& text);
// Null: `packed` is damaged, or holds more than `largest` bytes.
QString DecompressGZIP(const QString& packed, int largest = 64 << 20);

QString FormatXNum(int number);                       // X5
QString FormatNum(int number, int figureLimit);       // 1,234, and 999+ where it has more than 3 figures
QString FormatString(const QString& text, int limit); // "A long na..."
QString ProgressString(float progress);               // 0.5: 50%
QString FormatTime(int seconds);                      // 59:59, 01:00:00; below 0 as 0

}
