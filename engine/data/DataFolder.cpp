#include "engine/data/DataFolder.h"

static QString& folder()
{
    static QString one = "."; // tools and benches
    return one;
}

const QString& dataFolder() { return folder(); }
void setDataFolder(const QString& now) { folder() = now; }
