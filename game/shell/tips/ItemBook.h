// The collection book, as far as tips ask for it: they keep secret what the player hasn't found yet.
#pragma once
#include <QString>

struct ItemBook {
    virtual ~ItemBook() = default;
    virtual bool IsDiscovered(const QString&) const { return true; }
};
