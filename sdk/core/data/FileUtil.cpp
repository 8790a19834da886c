/*
 * Cuts at the last '.' or '/'. Where there is none, the index -1 makes left() and mid() return the
 * whole text. "a/b.tar.gz" becomes "b.tar.gz" and then "b.tar".
 */
#include "sdk/core/data/FileUtil.h"
#include "sdk/core/reports/LogUtils.h"

namespace Quelto::FileUtil {

QString StripExtensionFromFilename(const QString& name) { return name.left(name.lastIndexOf('.')); }

QString StripPathToFilename(const QString& path)
{
    if (!path.endsWith('/'))
        return path.mid(path.lastIndexOf('/') + 1);
    LogUtils::ErrorMessage(
        "Trying to use StripPathToFilename() on a string where the last character is a '/', which is "
        "awkward. I choose not to make this string a part of my reality: "
        + path);
    return path;
}

QString StripPathAndFileExtension(const QString& path) { return StripExtensionFromFilename(StripPathToFilename(path)); }

}
