// Where the services keep and find files. The program says it when it starts, a test names folders of its own.
#pragma once
#include "engine/Single.h"
#include <QString>

namespace Quelto {

struct SdkFolders {
    QString data;        // everything that must be there after a restart
    QString remotePacks; // what a content server would offer: NAME.rcc
};
inline SdkFolders& sdkFolders() { return single<SdkFolders>(); }

}
