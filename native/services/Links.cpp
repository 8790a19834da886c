#include "native/Link.h"
#include "native/NativeFamily.h"
#include <QUrl>

namespace {
// Pages in the browser and in the phone's store.
struct Links {
    LocalNative& phone;

    void Open(const QString& address)
    {
        if (!MayOpen(address))
            return;
        const QUrl url(address);
        phone.Report("link", url.scheme() + "://" + url.host()); // the rest of a link may be private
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
    bool IsInstalled(const QString& package)
    {
        return phone.settings["otherApps"].toQString().split(' ').contains(package);
    }
    QString ForLoadingScreen()
    {
        const Json& game = phone.settings["loadingPromotion"];
        return game.isObject() ? QString::fromStdString(game.write()) : "";
    }
    void Cache(int tag, const QString&) // the answer's 1 says that nothing was cached
    {
        phone.SendCallback("onCacheUrlResult", QString("%1|1|").arg(tag));
    }
};
}

static const NativeFamily<Links> linksFamily {
    {
        { "openUrl", &Links::Open },
        { "displayUrl", &Links::OpenTitled },
        { "openPromoteUrl", &Links::OpenPromoted },
        { "getApp", &Links::OpenStore },
        { "rate", &Links::OpenOwnStore },
        { "inAppReview", &Links::OpenOwnStore },
        { "openFacebook", &Links::OpenFanPage },
        { "cacheUrl", &Links::Cache },
        { "checkAppInstalled", &Links::IsInstalled },
        { "getLoadingPromotion", &Links::ForLoadingScreen },
    },
    {
        { "otherApps", "", "What else is installed: package names with spaces between, like com.vantorel.trams." },
        { "loadingPromotion", nullptr,
            "The game that a loading screen could show, like { icon_path: 'otter.gif', package_name: "
            "'com.vantorel.trams' }." },
    },
};
