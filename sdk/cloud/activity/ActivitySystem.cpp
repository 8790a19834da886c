/*
 * Opens the registered activities and exchanges their saved data with the cloud, one document for
 * each collection. A download is kept apart in the saved settings until the next InitSystemAsync
 * hands its blocks to the activities. The state ties this together: uploads and downloads need
 * Success, and a finished download sets NeedRefresh, which bars both until it is applied or
 * forgotten.
 */
#include "sdk/cloud/activity/ActivitySystem.h"
#include "engine/run/Loop.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/saving/SaveUtils.h"
#include "sdk/core/time/TimerSystem.h"

namespace Quelto::Activity {
static const QString savedNames = "ACTIVITY_FIRESTORE_COLLECTIONS", savedDocument = "ACTIVITY_FIRESTORE_DOWNLOAD_";

static void tell(const ActivitySystem::CallBack& call)
{
    if (call)
        call();
}

ActivitySystem& ActivitySystem::Instance() { return service<ActivitySystem>(); }

void ActivitySystem::InitSystemAsync(const QList<ActivityConfigKey>& configs, CallBack success, CallBack failure)
{
    m_kinds.clear();
    for (const auto& kind : configs)
        m_kinds[kind.activityType] = kind;
    // Must come before the activities are opened, because opening one loads its saved data, and
    // that should already be the downloaded one.
    ApplyDownload();
    TimerSystem::Instance().InitSystem();
    // On a first start the state turns to Success only after the activities were opened; until
    // then each of them reports the system's state instead of its own.
    const auto open = [this, success] {
        RefreshActivity(true);
        m_state = ActivityModuleState::Success;
        tell(success);
    };
    // A first failure isn't reported: a timer starts a second try, and only that one can call
    // `failure`.
    TimerSystem::TryExcuteWithServerUtc(open, [=, this] {
        TimerSystem::Instance().AddTimer(30, this, [=] { TimerSystem::TryExcuteWithServerUtc(open, failure); });
    });
}

void ActivitySystem::RefreshActivity(bool isInit)
{
    // The guard is around each activity, so that a faulty one doesn't keep the others from
    // opening.
    for (const auto& kind : m_kinds)
        if (isInit || kind.activity->InitState() == ActivityModuleState::NeedRefresh)
            guard("an activity", [&] {
                const bool hasOwnConfig = kind.activityType == ActivityType::CycleGift; // from an in-app message
                auto& remote = RemoteConfigSystem::Instance();
                kind.activity->InitActivity(hasOwnConfig ? "" : remote.GetRemoteConfig_String(kind.remoteConfigKey));
            });
}

QSet<QString> ActivitySystem::Collections() const
{
    QSet<QString> names;
    // Activities may share a collection; the set names it once, so it is one document and one
    // request.
    for (const auto& kind : m_kinds)
        if (!kind.cloudDataCollection.isEmpty())
            names << kind.cloudDataCollection;
    return names;
}

// An upload or download of one document for each collection. Answers that come too late find nobody waiting.
struct ActivitySystem::Exchange {
    // Each answer takes its own name out. With no names at all the exchange is over and good at
    // once.
    QSet<QString> waitsFor;
    bool hasFailed = false;
    // Kept from the start, since an answer for one account must not be used after a change to
    // another.
    const QString account = FirebaseSystem::Instance().FirebaseID();
    const double giveUp = loop().unscaledTime + 30;

    bool IsOver() const { return hasFailed || waitsFor.isEmpty() || loop().unscaledTime > giveUp; }
    bool IsGood() const
    {
        // Silence counts as failure: after the 30 s names are still waiting, so the exchange is
        // over but not good.
        return !hasFailed && waitsFor.isEmpty() && account == FirebaseSystem::Instance().FirebaseID();
    }
};

void ActivitySystem::DownloadCloudDataToLocalAsync(CallBack success, CallBack failure)
{
    loop().startSteps(this, [=, this]() -> Steps {
        const double giveUp = loop().unscaledTime + 10;
        co_await WaitUntil { [this, giveUp] {
            return m_state == ActivityModuleState::Success || loop().unscaledTime > giveUp;
        } };
        auto& cloud = FirebaseSystem::Instance();
        if (m_state != ActivityModuleState::Success || !cloud.IsFirebaseLinked())
            co_return tell(failure);

        // All names are entered before the first request, so an early answer can't make the
        // exchange look finished.
        const auto exchange = std::make_shared<Exchange>(Collections());
        const auto documents = std::make_shared<QMap<QString, QString>>();
        for (const QString& name : Collections())
            cloud.ReadFirestoreAsync(
                name,
                [=](const QString& text) {
                    const Json document = Json::parse(text.toUtf8());
                    // A player without a document is no failure: "", "[]" and "{}" are all kept as
                    // "". Other text that is no JSON object fails the whole download.
                    const bool isEmpty = text.isEmpty() || text == "[]" || text == "{}";
                    exchange->hasFailed |= !isEmpty && !document.isObject();
                    exchange->waitsFor.remove(name);
                    (*documents)[name] = isEmpty ? "" : text;
                },
                [=](const QString&) { exchange->hasFailed = true; });
        co_await WaitUntil { [&exchange] { return exchange->IsOver(); } };
        if (!exchange->IsGood())
            co_return tell(failure);

        // Nothing is saved before all documents have come, so a failed download leaves the saved
        // settings untouched.
        for (auto document = documents->begin(); document != documents->end(); ++document)
            SaveUtils::SetString(savedDocument + document.key(), document.value());
        // Written after the documents, because ApplyDownload takes this key as the sign that there
        // is a download.
        SaveUtils::SetString(savedNames, JsonUtil::Serialize(documents->keys()));
        // From here on the activities no longer count as open, and an upload can't replace the
        // cloud's data with the older state of this phone.
        m_state = ActivityModuleState::NeedRefresh;
        tell(success);
    });
}

void ActivitySystem::ForgetDownload()
{
    // Without the names the saved documents are no longer read, so they can stay.
    SaveUtils::DeleteKey(savedNames);
    if (m_state == ActivityModuleState::NeedRefresh)
        m_state = ActivityModuleState::Success;
}

void ActivitySystem::ApplyDownload()
{
    if (!SaveUtils::HasKey(savedNames))
        return;
    for (const QString& name : JsonUtil::Deserialize<QStringList>(SaveUtils::GetString(savedNames))) {
        const Json document = Json::parse(SaveUtils::GetString(savedDocument + name).toUtf8());
        // An activity whose block isn't in the document of its own collection keeps what it has on
        // the phone.
        for (const auto& kind : m_kinds)
            if (const Json* block = document.find(kind.cloudDataKey.toStdString());
                block && kind.cloudDataCollection == name)
                guard("an activity from the cloud", [&] { kind.activity->SetCloudDataToLocalData(*block); });
    }
    // Deleted so that the next start doesn't apply the same download over newer progress.
    SaveUtils::DeleteKey(savedNames);
    m_state = ActivityModuleState::None;
}

void ActivitySystem::UploadLocalDataToCloudAsync(CallBack success, CallBack failure)
{
    auto& cloud = FirebaseSystem::Instance();
    if (m_state != ActivityModuleState::Success || !cloud.CanUploadCloudData())
        return tell(failure);
    QMap<QString, Json> documents;
    const bool isWhole = guard("an activity for the cloud", [&] {
        // Two activities in "activities" with the keys "a" and "b" give one document, {"a": {…},
        // "b": {…}}.
        for (const auto& kind : m_kinds)
            if (!kind.cloudDataCollection.isEmpty())
                documents[kind.cloudDataCollection].set(
                    kind.cloudDataKey.toStdString(), kind.activity->GetLocalDataForCloudData());
    });
    if (!isWhole) // the copy in the cloud is better than half a new one
        return tell(failure);

    const auto exchange = std::make_shared<Exchange>(Collections());
    for (const QString& name : Collections())
        cloud.SetFirestoreAsync(
            name, QString::fromStdString(documents[name].write()), [=] { exchange->waitsFor.remove(name); },
            [=] { exchange->hasFailed = true; });
    loop().startSteps(this, [=]() -> Steps {
        co_await WaitUntil { [&exchange] { return exchange->IsOver(); } };
        tell(exchange->IsGood() ? success : failure);
    });
}
}
