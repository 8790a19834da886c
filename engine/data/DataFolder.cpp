#include "engine/data/DataFolder.h"

static QString& folder()
{
    static QString one = "."; // for tools and benches, which set none
    return one;
}

const QString& dataFolder() { return folder(); }
void setDataFolder(const QString& now) { folder() = now; }
