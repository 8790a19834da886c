// Chats between players, in a database that tells at once what changed. A chat has the path "chats/ID", one message of
// it "chats/ID/MESSAGE". Which database the game names makes no difference.
#include "engine/Clock.h"
#include "native/Cloud.h"
#include "native/NativeFamily.h"
#include "native/Records.h"
#include "native/TeamStore.h"

namespace {
struct Chat {
    LocalNative& phone;
    QMap<QString, Json> heard {}; // by path: the messages that the game knows, by id

    explicit Chat(LocalNative& phone) : phone(phone)
    {
        FollowCloud(phone, [this] {
            for (const auto& path : heard.keys())
                Look(path);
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

    void Listen(const QString&, const QString& path)
    {
        if (CheckedPath(path, 2).isEmpty())
            return;
        heard[path] = {}; // all is told again: the game begins with an empty list
        Look(path);
    }
    void Unlisten(const QString&, const QString& path) { heard.remove(path); }

    // Tells what has changed since the last time, whoever changed it.
    void Look(const QString& path)
    {
        const auto chat = heard.find(path);
        if (chat == heard.end() || !GetsThere(phone, { "listen" }))
            return;
        guard("a chat", [&] {
            const Json now = phone.cloud.Get("chats", path);
            if (now == *chat)
                return;
            const Json before = std::exchange(*chat, now);
            const auto tell = [&](const char* callback, const Json& message) {
                phone.SendCallback(callback, QString::fromStdString(With(message, "path", path).write()));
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

    void Change(const QString& path, const std::function<void(Json::Object& messages)>& change)
    {
        guard("a chat", [&] {
            phone.cloud.Together([&] {
                Json::Object messages = phone.cloud.Get("chats", path).object();
                change(messages);
                phone.cloud.Set("chats", path, messages);
            });
        });
        Look(path);
    }

    void Send(const QString&, const QString& path, const QString& text)
    {
        Json message = Json::parse(text.toUtf8());
        if (CheckedPath(path, 2).isEmpty() || !message.isObject() || !GetsThere(phone, { "sendChat" }))
            return;
        Change(path, [&](Json::Object& messages) { TeamStore::AddMessage(messages, message, clocks().server.now()); });
    }

    void Delete(const QString&, const QString& path) // a message, or all of them
    {
        const bool isOne = path.count('/') == 2;
        if (CheckedPath(path, isOne ? 3 : 2).isEmpty() || !GetsThere(phone, { "deleteFirebaseDatabasePath" }))
            return;
        Change(path.section('/', 0, 1), [&](Json::Object& messages) {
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
