// Cuts file names. No feature uses it yet. Only '/' separates folders.
#pragma once
#include <QString>

namespace Quelto::FileUtil {

QString StripExtensionFromFilename(const QString& name);
QString StripPathToFilename(const QString& path); // a path that ends with '/' stays as it is
QString StripPathAndFileExtension(const QString& path);

}
