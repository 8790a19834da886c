#include "native/NativeFamily.h"
#include <QUrl>

// Some links come from outside, in mails and promotions.
static bool mayOpen(const QUrl& url)
{
    return url.isValid() && !url.host().isEmpty()
        && (url.scheme() == "https" || url.scheme() == "http"
            || url.scheme() == "market"); // the last: the phone's store
}

namespace {
// Pages in the browser and in the phone's store.
struct Links {
    LocalNative& phone;

    void Open(const QString& address)
    {
        const QUrl url(address, QUrl::StrictMode);
        if (!mayOpen(url)) {
            qWarning("a link of the kind '%s' is not opened", qPrintable(url.scheme()));
            return;
        }
        phone.Report("link", address);
        if (phone.screen)
            phone.screen->OpenLink(url.toString(QUrl::FullyEncoded));
    }
    void OpenTitled(const QString&, const QString& address) { Open(address); }
    void OpenPromoted(const QString& package, const QString& address)
    {
        if (address.isEmpty())
            OpenStore(package);
        else
            Open(address);
    }
    void OpenStore(const QString& package) { Open("market://details?id=" + QUrl::toPercentEncoding(package)); }
    void OpenOwnStore() { OpenStore(phone.CallStatic("getConfig", { 10 }).toString()); }
    void OpenFanPage(const QString& page, const QString&)
    {
        Open("https://www.facebook.com/" + QUrl::toPercentEncoding(page));
    }
    void Cache(int tag, const QString&) // 1: it was not done
    {
        phone.SendCallback("onCacheUrlResult", QString("%1|1|").arg(tag));
    }
};
}

static const NativeFamily<Links> family { {
    { "openUrl", &Links::Open },
    { "displayUrl", &Links::OpenTitled },
    { "openPromoteUrl", &Links::OpenPromoted },
    { "getApp", &Links::OpenStore },
    { "rate", &Links::OpenOwnStore },
    { "inAppReview", &Links::OpenOwnStore },
    { "openFacebook", &Links::OpenFanPage },
    { "cacheUrl", &Links::Cache },
} };
