// Chats between players, in a database that tells at once what changed. A chat has the path "chats/ID", one message of
// it "chats/ID/MESSAGE".
#include "engine/Clock.h"
#include "native/Cloud.h"
#include "native/NativeFamily.h"
#include "native/Records.h"

namespace {
struct Chat {
    static constexpr int longest = 200; // messages; the oldest goes first
    LocalNative& phone;
    struct Heard {
        QString path;
        Json messages; // that the game knows, by id
    };
    QMap<QString, Heard> heard {}; // by database and path

    explicit Chat(LocalNative& phone) : phone(phone)
    {
        FollowCloud(phone, [this] {
            for (const auto& key : heard.keys())
                Look(key);
        });
    }

    static QString CheckedPath(const QString& path, int parts)
    {
        const auto names = path.split('/');
        const bool isPath
            = names.size() == parts && names[0] == "chats" && std::all_of(names.begin(), names.end(), IsPlainName);
        if (!isPath)
            qWarning("the chat database has no such path");
        return isPath ? path : QString();
    }
    static QString KeyOf(const QString& database, const QString& path) { return database + ' ' + path; }

    void Listen(const QString& database, const QString& path)
    {
        if (CheckedPath(path, 2).isEmpty())
            return;
        const QString key = KeyOf(database, path);
        heard[key] = { path, {} }; // all is told again: the game begins with an empty list
        Look(key);
    }
    void Unlisten(const QString& database, const QString& path) { heard.remove(KeyOf(database, path)); }

    // Tells what has changed since the last time, whoever changed it.
    void Look(const QString& key)
    {
        const auto chat = heard.find(key);
        if (chat == heard.end() || !GetsThere(phone, { "listen" }))
            return;
        guard("a chat", [&] {
            const Json now = phone.cloud.Get("chats", key);
            if (now == chat->messages)
                return;
            const Json before = std::exchange(chat->messages, now);
            const auto tell = [&](const char* callback, const Json& message) {
                phone.SendCallback(callback, QString::fromStdString(With(message, "path", chat->path).write()));
            };
            for (const auto& [id, message] : before.object())
                if (!now.find(id))
                    tell("onChatMessageRemoved", message);
            for (const auto& [id, message] : now.object())
                if (const Json* known = before.find(id); !known)
                    tell("onChatMessage", message);
                else if (!(*known == message))
                    tell("onChatMessageChanged", message);
        });
    }

    void Change(const QString& key, const std::function<void(Json::Object& messages)>& change)
    {
        guard("a chat", [&] {
            phone.cloud.Together([&] {
                Json::Object messages = phone.cloud.Get("chats", key).object();
                change(messages);
                phone.cloud.Set("chats", key, messages);
            });
        });
        Look(key);
    }

    void Send(const QString& database, const QString& path, const QString& text)
    {
        Json message = Json::parse(text.toUtf8());
        if (CheckedPath(path, 2).isEmpty() || !message.isObject() || !GetsThere(phone, { "sendChat" }))
            return;
        Change(KeyOf(database, path), [&](Json::Object& messages) {
            const qint64 last = messages.empty() ? 0 : QString::fromStdString(messages.back().first).toLongLong();
            const std::string id = std::to_string(std::max(clocks().server.now(), last + 1)); // they sort by it
            message.set("_id", id);
            messages.emplace_back(id, message);
            if (messages.size() > longest)
                messages.erase(messages.begin());
        });
    }

    void Delete(const QString& database, const QString& path) // a message, or all of them
    {
        const bool isOne = path.count('/') == 2;
        if (CheckedPath(path, isOne ? 3 : 2).isEmpty() || !GetsThere(phone, { "deleteFirebaseDatabasePath" }))
            return;
        Change(KeyOf(database, path.section('/', 0, 1)), [&](Json::Object& messages) {
            std::erase_if(
                messages, [&](auto& one) { return !isOne || path.endsWith('/' + QString::fromStdString(one.first)); });
        });
    }
};
}

static const NativeFamily<Chat> chatFamily { {
    { "listen", &Chat::Listen },
    { "unlistenFirebaseDatabase", &Chat::Unlisten },
    { "sendChat", &Chat::Send },
    { "deleteFirebaseDatabasePath", &Chat::Delete },
} };
