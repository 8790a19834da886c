// Documents in the cloud. Each account has one in every collection and reaches no other; those that are for everybody
// stand in the settings.
#include "native/Bars.h"
#include "native/Cloud.h"
#include "native/NativeFamily.h"
#include "native/Records.h"

namespace {
struct Documents {
    LocalNative& phone;
    Records documents { phone.store, "documents" }; // by user and collection
    QSet<QString> watched {};

    QString KeyOf(const QString& collection)
    {
        const QString user = phone.CallStatic("getFirebaseUserId", {}).toString();
        if (user.isEmpty())
            throw std::runtime_error("nobody is signed in");
        if (!IsPlainName(collection))
            throw std::runtime_error("there can be no such collection");
        return user + '/' + collection;
    }

    static QString About(const QString& collection, const Json& document)
    {
        return collection + '|' + (document.isNull() ? "{}" : WithoutBars(document));
    }

    void Read(const QString& collection)
    {
        AnswerFromCloud(
            phone, { "onFirestoreReadData", "onFirestoreReadFail" },
            [&] { return About(collection, documents.Get(KeyOf(collection))); },
            [&](const QString& why) { return collection + '|' + why; });
    }

    void ReadShared(const QString& collection, const QString& name)
    {
        const QString about = collection + '|' + name;
        AnswerFromCloud(
            phone, { "onFirestoreReadData", "onFirestoreReadFail" },
            [&] {
                const Json& shared = phone.settings["sharedDocuments"][collection.toStdString()];
                return About(about, shared[name.toStdString()]);
            },
            [&](const QString& why) { // only before a bracket is a document's name taken for one
                return about + '|' + QString::fromStdString(Json(Json::Object { { "error", why } }).write());
            });
    }

    void Save(const QString& key, const Json& document)
    {
        if (!documents.Set(key, document))
            throw std::runtime_error("the document can't be saved");
    }

    static Json Parse(const QString& text)
    {
        Json fields = Json::parse(text.toUtf8());
        if (!fields.isObject())
            throw std::runtime_error("this is no document");
        return fields;
    }

    void Change(const QString& collection, const QString& text)
    {
        const QString key = KeyOf(collection);
        Save(key, Merged(documents.Get(key), Parse(text)));
    }

    // Done or not, the answer says only what it is about.
    void Write(CloudCallbacks callbacks, const QString& about, const std::function<void()>& write)
    {
        AnswerFromCloud(
            phone, callbacks,
            [&] {
                write();
                return about;
            },
            [&](const QString&) { return about; });
    }
    void Set(const QString& collection, const QString& text)
    {
        Write({ "onFirestoreSetSuccess", "onFirestoreSetFail" }, collection,
            [&] { Save(KeyOf(collection), Parse(text)); });
    }
    void Merge(const QString& collection, const QString& text)
    {
        Write({ "onFirestoreMergeSuccess", "onFirestoreMergeFail" }, collection, [&] { Change(collection, text); });
    }
    void Update(const QString& collection, const QString& operation, const QString& text)
    {
        Write({ "onFirestoreUpdateSuccess", "onFirestoreUpdateFail" }, collection + '|' + operation,
            [&] { Change(collection, text); });
    }

    void Delete(const QString& collection)
    {
        guard("deleteFirestore", [&] {
            if (IsCloudThere(phone))
                documents.Remove(KeyOf(collection));
        });
    }

    void Watch(const QString& collection)
    {
        watched << collection;
        Show(collection);
    }
    void Show(const QString& collection)
    {
        guard("snapshotFirestore", [&] {
            if (IsCloudThere(phone))
                phone.SendCallback("onFirestoreSnapshot", About(collection, documents.Get(KeyOf(collection))));
        });
    }

    // As the server would, from outside: who watches the document hears of it. The game's own changes are not told back
    // to it, or it would answer itself for ever.
    void ChangeFromOutside(const QString& collection, const QString& text)
    {
        Change(collection, text);
        if (watched.contains(collection))
            Show(collection);
    }
};
}

static const NativeFamily<Documents> family {
    {
        { "readFirestore", &Documents::Read },
        { "readFirestore", &Documents::ReadShared },
        { "setFirestore", &Documents::Set },
        { "mergeFirestore", &Documents::Merge },
        { "updateFirestore", &Documents::Update },
        { "deleteFirestore", &Documents::Delete },
        { "snapshotFirestore", &Documents::Watch },
        { "changeFromOutside", &Documents::ChangeFromOutside },
    },
    { { "sharedDocuments", Json::Object(), "Documents for everybody, like { global_notify: { mails: {} } }." } },
};
