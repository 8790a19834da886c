// Documents in the cloud. Each account has one in every collection and reaches no other; those with a name are for
// everybody, and phones only read them.
#include "native/Cloud.h"
#include "native/NativeFamily.h"
#include "native/Records.h"

namespace {
struct Documents {
    LocalNative& phone;
    struct Seen { // a watched document as the game knows it; the key says of which account
        QString key;
        Json document;
        bool operator==(const Seen&) const = default;
    };
    QHash<QString, Seen> watched {}; // by collection

    explicit Documents(LocalNative& phone) : phone(phone)
    {
        FollowCloud(phone, [this] {
            for (const auto& collection : watched.keys())
                Look(collection);
        });
    }

    QString KeyOf(const QString& collection)
    {
        const QString user = UserOf(phone);
        if (!IsPlainName(collection))
            throw std::runtime_error("there can be no such collection");
        return user + '/' + collection;
    }
    Json Get(const QString& key) { return phone.cloud.Get("documents", key); }

    static QString About(const QString& what, const Json& document)
    {
        return what + '|' + (document.isNull() ? "{}" : QString::fromStdString(document.write()));
    }

    void Read(const QString& collection)
    {
        ReadAs(collection, collection, [&] { return Get(KeyOf(collection)); });
    }
    void ReadShared(const QString& collection, const QString& name)
    {
        ReadAs(collection, collection + '|' + name, [&] { return phone.cloud.Get("shared", collection + '/' + name); });
    }
    void ReadAs(const QString& collection, const QString& what, const std::function<Json()>& get)
    {
        AnswerFromCloud(
            phone, { "readFirestore", collection }, { "onFirestoreReadData", "onFirestoreReadFail" },
            [&] { return About(what, get()); }, [&](const QString& why) { return what + '|' + why; });
    }

    // Both callbacks get the same `answer`, which only says what was to be written.
    void Write(const CloudCall& call, CloudCallbacks callbacks, const QString& answer, const QString& text, bool merges)
    {
        AnswerFromCloud(
            phone, call, callbacks,
            [&] {
                Change(call.about, text, merges);
                return answer;
            },
            [&](const QString&) { return answer; });
    }
    void Change(const QString& collection, const QString& text, bool merges)
    {
        const QString key = KeyOf(collection);
        const Json fields = Json::parse(text.toUtf8());
        if (!fields.isObject())
            throw std::runtime_error("this is no document");
        Json before, after;
        phone.cloud.Together([&] {
            after = merges ? Merged(before = Get(key), fields) : fields;
            phone.cloud.Set("documents", key, after);
        });
        // The game's own changes are not told back to it, or it would answer itself for ever.
        if (const auto seen = watched.find(collection); seen != watched.end() && (!merges || seen->document == before))
            *seen = { key, after };
    }
    void Set(const QString& collection, const QString& text)
    {
        Write(
            { "setFirestore", collection }, { "onFirestoreSetSuccess", "onFirestoreSetFail" }, collection, text, false);
    }
    void Merge(const QString& collection, const QString& text)
    {
        Write({ "mergeFirestore", collection }, { "onFirestoreMergeSuccess", "onFirestoreMergeFail" }, collection, text,
            true);
    }
    void Update(const QString& collection, const QString& operation, const QString& text)
    {
        Write({ "updateFirestore", collection }, { "onFirestoreUpdateSuccess", "onFirestoreUpdateFail" },
            collection + '|' + operation, text, true);
    }

    void Delete(const QString& collection)
    {
        guard("deleteFirestore", [&] {
            if (GetsThere(phone, { "deleteFirestore", collection }))
                phone.cloud.Set("documents", KeyOf(collection), {});
        });
    }

    void Watch(const QString& collection) // a collection that is watched already is told once more
    {
        watched[collection] = {};
        Look(collection);
    }
    void Look(const QString& collection)
    {
        const QString user = phone.CallStatic("getFirebaseUserId", {}).toString();
        if (user.isEmpty() || !GetsThere(phone, { "snapshotFirestore", collection }))
            return;
        guard("snapshotFirestore", [&] {
            const QString key = KeyOf(collection);
            const Seen now { key, Get(key) };
            if (std::exchange(watched[collection], now) != now)
                phone.SendCallback("onFirestoreSnapshot", About(collection, now.document));
        });
    }
};
}

static const NativeFamily<Documents> documentsFamily { {
    { "readFirestore", &Documents::Read },
    { "readFirestore", &Documents::ReadShared },
    { "setFirestore", &Documents::Set },
    { "mergeFirestore", &Documents::Merge },
    { "updateFirestore", &Documents::Update },
    { "deleteFirestore", &Documents::Delete },
    { "snapshotFirestore", &Documents::Watch },
} };
