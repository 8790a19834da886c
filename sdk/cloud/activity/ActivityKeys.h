// The keys under which a timed activity saves, for its block in the cloud. The first key is that of the activity's
// version: as long as it isn't there, nothing was saved yet.
#pragma once
#include "engine/data/Json.h"
#include <QList>

namespace Quelto::Activity {
struct ActivityKeys {
    enum Kind { Int, Bool, Text };
    QList<std::pair<QString, Kind>> keys;

    Json Read() const;                           // what is saved; an empty object where nothing is
    void Write(const Json& block) const;         // saves the values of `block` that are of the right kind
    void WriteOrForget(const Json& block) const; // like Write; without a version the activity begins anew
};

// Numbers as one text, "1,4,7". SplitNumbers leaves out what is no number, or comes a second time.
QString JoinNumbers(const QList<int>& numbers);
QList<int> SplitNumbers(const QString& text);
}
