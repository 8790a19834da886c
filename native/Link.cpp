#include "native/Link.h"
#include <QUrl>

bool MayOpen(const QString& address)
{
    const QUrl url(address);
    const QString scheme = url.scheme();
    const bool isKnown = scheme == "https" || scheme == "http" || scheme == "market"; // market: the phone's store
    if (isKnown && url.isValid() && !url.host().isEmpty())
        return true;
    qWarning("a link of the kind '%s' is not opened", qPrintable(scheme)); // the rest of a link may be private
    return false;
}
