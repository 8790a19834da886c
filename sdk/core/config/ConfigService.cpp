/*
 * Serves the net-config, a JSON document of tables. Initialize loads the one built into the game,
 * puts a newer saved copy in its place and then asks the server for a newer one still. Whatever
 * the server answers, LoadComplete ends the request and tells the listeners. All state is in one
 * ConfigModel. Once a table has been taken, a document from the server is only saved and waits for
 * the next start, so that readers don't get tables from different versions.
 */
#include "sdk/core/config/ConfigService.h"
#include "engine/data/Gzip.h"
#include "engine/data/Http.h"
#include "engine/wiring/Single.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/config/ServedContent.h"
#include "sdk/core/config/WebAddresses.h"
#include "sdk/core/content/AssetLoaderService.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/saving/SaveUtils.h"
#include "sdk/core/time/TimerSystem.h"

namespace Quelto {

static constexpr auto saveVersion = "net_config_lastversion", saveFirstEnter = "net_config_firstenter";
// Limits both the download and what gunzip may make of it.
static constexpr qint64 longestDocument = 64'000'000; // unpacked bytes

static QString saveDocument(qint64 version) { return QString("net_config_%1").arg(version); }
static QString saveETag(qint64 version) { return QString("net_config_t%1").arg(version); }

namespace {
struct ConfigModel {
    // Replaced as a whole and not changed in place, because values handed out point into it.
    ConfigService::Value document; // the document in use
    qint64 version = 0;            // the version of `document`
    QString remoteUrl;             // where newer documents come from, as the built-in one says
    QString eTag;                  // of the server's document, if that equals the one in use
    bool isRead = false;           // somebody has taken a table
    // Makes the first start do without the server.
    bool firstUnRequest = false;

    bool MayChange() const { return !isRead && !ServedContent::Instance().IsLeftOut(); }

    Signal<const Json&> downLoadSuccess;
    Signal<> downloadError;

    void Use(Json newer);
    void LoadSaveData();
    void RequestNetConfigJson();
    void Ask(HttpRequest::Method method, double timeout, const std::function<void(const HttpAnswer&)>& answered);
    void GetNetConfigHead();
    void GetNetConfigFromCDN();
    void Accept(const HttpAnswer& answer);
    void LoadComplete();
};
}

static ConfigModel& model() { return single<ConfigModel>(); }

static qint64 versionOf(const Json& document) { return ConvertExtensions::Int(document["version"]); }

static bool isUsable(const Json& document) { return document.find("version") && document.find("remoteUrl"); }

// The promise doesn't wait for the server's answer; the two events tell of that.
Promise<> ConfigService::Initialize(bool firstUnRequest)
{
    Promise<> started;
    model().firstUnRequest = firstUnRequest;
    AssetLoaderService::Instance()
        .LoadAssetAsync("net_config", Asset::TextAsset)
        .Then(
            [started](const Asset& asset) {
                Json builtIn = Json::parse(asset.Bytes());
                if (!isUsable(builtIn)) {
                    // If there is no document yet, this raises DownloadError.
                    model().LoadComplete();
                    started.Reject(Error("[ConfigService] net_config.json unuse,it's bad!"));
                    return;
                }
                const QString& named = WebAddresses::Instance().netConfig;
                // Has to be read before the document is moved away. Saved and downloaded documents
                // don't change this address.
                model().remoteUrl = named.isEmpty() ? builtIn["remoteUrl"].toQString() : named;
                model().Use(std::move(builtIn));
                LoadNetConfig();
                started.Resolve();
            },
            [started](const Error& error) {
                model().LoadComplete();
                started.Reject(Error("[ConfigService] load net_config.json error!" + error.Message()));
            });
    return started;
}

void ConfigService::LoadNetConfig()
{
    // Comes first because it sets the eTag, by which the request chooses between asking for the
    // head and fetching the document.
    model().LoadSaveData();
    model().RequestNetConfigJson();
}

void ConfigModel::Use(Json newer)
{
    version = versionOf(newer);
    document = std::make_shared<const Json>(std::move(newer));
}

void ConfigModel::LoadSaveData()
{
    eTag.clear();
    if (!SaveUtils::HasKey(saveVersion))
        return;
    const qint64 saved = SaveUtils::GetLong(saveVersion);
    // With 12 built in and 10 saved, the saved copy goes, and so does the mark of the first start,
    // which then counts as new. With 10 built in and 12 saved, the copy is used. With equal
    // versions the built-in one stays and only the eTag is taken.
    if (version > saved) { // the game itself was updated since
        for (const QString& key :
            { QString(saveVersion), saveDocument(saved), saveETag(saved), QString(saveFirstEnter) })
            SaveUtils::DeleteKey(key);
        return;
    }
    if (version < saved) {
        Json copy = Json::parse(SaveUtils::GetString(saveDocument(saved), "{}").toUtf8());
        if (!isUsable(copy)) {
            qWarning("the saved net-config %lld is damaged; the built-in one serves until it comes anew", saved);
            return; // eTag stays empty, or the server would say "unchanged"
        }
        if (MayChange())
            Use(std::move(copy));
    }
    eTag = SaveUtils::GetString(saveETag(saved));
}

void ConfigModel::RequestNetConfigJson()
{
    if (!document)
        return;
    if (remoteUrl.isEmpty())
        LoadComplete();
    else if (firstUnRequest && !SaveUtils::HasKey(saveFirstEnter)) {
        LoadComplete();
        // Only the key's presence counts, so the value false is enough to let the next start ask
        // the server.
        SaveUtils::SetBool(saveFirstEnter, false);
    } else if (eTag.isEmpty())
        GetNetConfigFromCDN();
    else
        GetNetConfigHead();
}

void ConfigModel::Ask(
    HttpRequest::Method method, double timeout, const std::function<void(const HttpAnswer&)>& answered)
{
    const qint64 now = TimerSystem::ServerUtcNow().toSecsSinceEpoch(); // in the address, so that no cache answers
    sendRequest({ .url = QString("%1?t=%2").arg(remoteUrl).arg(now),
                    .method = method,
                    .timeout = timeout,
                    .largest = longestDocument },
        nullptr, [answered](const HttpAnswer& answer) {
            if (!answer.isGood())
                qWarning("the content server gives no net-config: %s", qPrintable(answer.whyNot()));
            // Called after a failure too, so that the caller can finish with the document it has.
            answered(answer);
        });
}

void ConfigModel::GetNetConfigHead()
{
    Ask(HttpRequest::Head, 20, [this](const HttpAnswer& answer) {
        // A different or absent eTag leads to the full download, which calls LoadComplete itself.
        if (answer.isGood() && answer.headers.value("etag") != eTag.toUtf8())
            GetNetConfigFromCDN();
        else
            LoadComplete();
    });
}

void ConfigModel::GetNetConfigFromCDN()
{
    Ask(HttpRequest::Get, 50, [this](const HttpAnswer& answer) {
        if (answer.isGood())
            Accept(answer);
        // Runs after a failed or refused download as well; the listeners then get the document
        // already in use.
        LoadComplete();
    });
}

void ConfigModel::Accept(const HttpAnswer& answer)
{
    // If the server announces gzip, the body comes unpacked.
    const bool isPacked = answer.body.startsWith("\x1f\x8b");
    const auto text = isPacked ? gunzip(answer.body, longestDocument) : answer.body;
    // If unpacking gives nothing, the empty Json fails the next test.
    Json newer = text ? Json::parse(*text) : Json();
    if (!newer.find("version")) {
        qWarning("the content server sent no net-config");
        return;
    }
    const qint64 was = SaveUtils::GetLong(saveVersion), now = versionOf(newer);
    // An equal version passes, so a document that changed under the same number is saved again.
    if (now < version) {
        qWarning("the content server's net-config %lld is older than %lld, which is in use", now, version);
        return;
    }
    // In this order, a process that is killed in between finds a whole copy.
    SaveUtils::SetString(saveDocument(now), QString::fromUtf8(*text));
    SaveUtils::SetString(saveETag(now), QString::fromUtf8(answer.headers.value("etag")));
    SaveUtils::SetLong(saveVersion, now);
    // With equal versions the keys are the same, and deleting would remove what was just written.
    if (was != now) {
        SaveUtils::DeleteKey(saveDocument(was));
        SaveUtils::DeleteKey(saveETag(was));
    }
    if (MayChange())
        Use(std::move(newer));
}

void ConfigModel::LoadComplete()
{
    if (document)
        downLoadSuccess(*document);
    else
        downloadError();
}

static ConfigService::Value memberOf(const ConfigService::Value& object, const QString& name)
{
    // A missing object, a missing member and a JSON null all give nullptr, so lookups can be
    // chained without checks in between.
    const Json* member = object ? object->find(name.toStdString()) : nullptr;
    if (!member || member->isNull())
        return nullptr;
    return { object, member }; // the member keeps the whole document alive
}

ConfigService::Value ConfigService::TryGetValue(const QString& key)
{
    // Set even if the key isn't found: from the first question on, the document must stay the
    // same.
    model().isRead = true;
    const auto& document = model().document;
    // The lower-case name is tried first: for "Shop" a member "shop" wins over "Shop".
    const Value found = memberOf(document, key.toLower());
    return found ? found : memberOf(document, key);
}

QString ConfigService::GetJson(const QString& key)
{
    const Value found = TryGetValue(key);
    return found ? ConvertExtensions::Text(*found) : QString();
}

void ConfigService::RemoveKey(const QString& key)
{
    if (!memberOf(model().document, key.toLower()))
        return;
    Json::Object members = model().document->object();
    std::erase_if(members, [name = key.toLower().toStdString()](const auto& member) { return member.first == name; });
    // A new document is built, so values taken earlier stay valid. The saved copy isn't touched.
    model().document = std::make_shared<const Json>(std::move(members));
}

ConfigService::Value ConfigService::TryGetProductSegmentValue(const QString& key)
{
    const Value segments = TryGetValue("prod_segment");
    const QString own = BraxoSdk::Instance().GetProductSegment();
    // A key that the player's own segment lacks is looked up in "default". A segment that is no
    // object ends the search with nullptr.
    for (const QString& name : { own, QString("default") })
        if (const Value segment = memberOf(segments, name)) {
            const Value found = memberOf(segment, key);
            if (found || !segment->isObject())
                return found;
        }
    return nullptr;
}

// Listeners should be added before Initialize, since the events can be raised before its promise
// is settled.
Signal<const Json&>& ConfigService::DownLoadSuccess() { return model().downLoadSuccess; }
Signal<>& ConfigService::DownloadError() { return model().downloadError; }

}
