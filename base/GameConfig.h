// The one way to the game's tables.
#pragma once
#include "base/GameTable.h"

namespace GameConfig {

// A member of the net-config document; null and a line in the error log where there is none, or one that can't be read.
// A text with a malformed number throws.
std::shared_ptr<const Json> GetConfig(const QString& name);
inline GameTable GetTable(const QString& name) { return GameTable(GetConfig(name)); } // empty where there is none

// What the game's makers have set from afar under this key: a list or an object, as GameTable and TableRow read them.
// Null where nothing is set; one line in the error log where it is damaged.
std::shared_ptr<const Json> GetRemote(const QString& key);

// Writes into the error log that several rows have this key. The first one counts; the others do no harm.
void ReportRepeatedKey(const QString& table, const QString& key);

}
