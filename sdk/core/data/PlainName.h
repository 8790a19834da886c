// What players write for others to read. The record that brings such a text may be damaged or forged, so its texts pass
// through one of these:
//
//   member("name", playerName, PlainNameJsonConverter());
//   member("content", content, ShortTextJsonConverter<500>());
#pragma once
#include "sdk/core/data/ConvertExtensions.h"

namespace Quelto {

constexpr int longestName = 20; // letters; an emoji counts for two or more

// The name without letters that break a line, can't be seen, or turn the text around them.
QString PlainName(const QString& name);
QString ShortText(const QString& text, int most); // cut between two letters, as a reader sees them

struct PlainNameJsonConverter {
    static Json Write(const QString& name) { return name; }
    static QString Read(const Json& value) { return PlainName(ConvertExtensions::Text(value)); }
};

template <int most> struct ShortTextJsonConverter {
    static Json Write(const QString& text) { return text; }
    static QString Read(const Json& value) { return ShortText(ConvertExtensions::Text(value), most); }
};

}
