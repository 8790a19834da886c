// What players write for others to read. Where a record of theirs is read it may be damaged or forged, so its texts pass
// through one of these:
//
//   member("name", playerName, PlainNameJsonConverter());
//   member("content", content, ShortTextJsonConverter<500>());
#pragma once
#include "sdk/core/data/ConvertExtensions.h"

namespace Quelto {

constexpr int longestName = 20; // letters; an emoji counts for two or more

// Without what breaks a line, can't be seen, or turns the text around it.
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
