// The collection book, as far as lower floors ask for it: what the player hasn't found yet is kept secret.
#pragma once
#include <QString>

struct ItemBook {
    virtual ~ItemBook() = default;
    virtual bool IsDiscovered(const QString&) const { return true; }
    // Called when an item lies free on a board; true: for the first time.
    virtual bool TryNewDiscoveryItem(const QString&) { return false; }
};
