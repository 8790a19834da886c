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
    QSet<QString> heard {}; // database and path of the chats that the game listens to

    static QString CheckedPath(const QString& path, int parts)
    {
        const auto names = path.split('/');
        const bool isPath
            = names.size() == parts && names[0] == "chats" && std::all_of(names.begin(), names.end(), IsPlainName);
        if (!isPath)
            qWarning("the chat database has no such path");
        return isPath ? path : QString();
    }
    Records MessagesOf(const QString& database, const QString& path)
    {
        return { phone.store, "chat " + database + ' ' + path };
    }

    void Tell(const char* callback, const QString& database, const QString& path, const Json& message)
    {
        if (heard.contains(database + ' ' + path) && GetsThere(phone, { "sendChat" }))
            phone.SendCallback(callback, QString::fromStdString(With(message, "path", path).write()));
    }

    void Listen(const QString& database, const QString& path)
    {
        if (CheckedPath(path, 2).isEmpty())
            return;
        heard << database + ' ' + path; // who listens already is told all again: the game begins with an empty list
        const auto messages = MessagesOf(database, path);
        for (const auto& id : messages.Keys())
            guard("a chat message", [&] { Tell("onChatMessage", database, path, messages.Get(id)); });
    }
    void Unlisten(const QString& database, const QString& path) { heard.remove(database + ' ' + path); }

    void Send(const QString& database, const QString& path, const QString& text)
    {
        Json message = Json::parse(text.toUtf8());
        if (CheckedPath(path, 2).isEmpty() || !message.isObject() || !GetsThere(phone, { "sendChat" }))
            return;
        auto messages = MessagesOf(database, path);
        const auto ids = messages.Keys();
        const qint64 last = ids.isEmpty() ? 0 : ids.last().toLongLong();
        const QString id
            = QString("%1").arg(std::max(clocks().server.now(), last + 1), 16, 10, QChar('0')); // they sort by it
        message.set("_id", id);
        if (!messages.Set(id, message))
            return;
        if (ids.size() >= longest)
            messages.Remove(ids.first());
        Tell("onChatMessage", database, path, message);
    }

    // As the server would: it writes into a request for help who has helped.
    void ChangeFromOutside(const QString& database, const QString& path, const QString& changes)
    {
        if (CheckedPath(path, 3).isEmpty())
            return;
        const QString chat = path.section('/', 0, 1), id = path.section('/', 2);
        auto messages = MessagesOf(database, chat);
        const Json old = messages.Get(id), message = Merged(old, Json::parse(changes.toUtf8()));
        if (!old.isNull() && messages.Set(id, message))
            Tell("onChatMessageChanged", database, chat, message);
    }

    void Delete(const QString& database, const QString& path)
    {
        if (!GetsThere(phone, { "sendChat" }))
            return;
        if (path.count('/') == 1 && !CheckedPath(path, 2).isEmpty())
            for (const auto& id : MessagesOf(database, path).Keys())
                DeleteOne(database, path, id);
        else if (!CheckedPath(path, 3).isEmpty())
            DeleteOne(database, path.section('/', 0, 1), path.section('/', 2));
    }
    void DeleteOne(const QString& database, const QString& path, const QString& id)
    {
        auto messages = MessagesOf(database, path);
        const Json message = messages.Get(id);
        if (!message.isNull() && messages.Remove(id))
            Tell("onChatMessageRemoved", database, path, message);
    }
};
}

static const NativeFamily<Chat> family { {
    { "listen", &Chat::Listen },
    { "unlistenFirebaseDatabase", &Chat::Unlisten },
    { "sendChat", &Chat::Send },
    { "deleteFirebaseDatabasePath", &Chat::Delete },
    { "changeFromOutside", &Chat::ChangeFromOutside },
} };
