// Chats between players, in a database that tells at once what changed. A chat has the path "chats/ID", one message of
// it "chats/ID/MESSAGE". Which database the game names makes no difference. If a team has that ID, only its members
// read and write there, and nobody deletes.
#include "engine/run/Clock.h"
#include "native/Cloud.h"
#include "native/NativeFamily.h"
#include "native/Records.h"
#include "native/TeamStore.h"
#include "native/TownTeams.h"

static constexpr qint64 minute = 60'000;

// The message as the team gets it: what the player has chosen, and all else as the server knows it. Null: refused.
static Json saidToTeam(const Json& given, const Json& player, qint64 now)
{
    const auto& type = given["type"].toText();
    const auto isNamed = [&](const char* item) { return IsPlainName(given[item].toQString()); };
    const qint64 time = TeamStore::TimeIn(given["timestamp"]);
    // The sender's game finds its own gift by this time.
    const bool isOnTime = time > now - 10 * minute && time < now + 10 * minute;
    const Json message = Json::Object { { "type", type }, { "timestamp", QString::number(isOnTime ? time : now) } };
    if (const QString content = given["content"].toQString().left(500); type == "text" && !content.trimmed().isEmpty())
        return With(message, "content", content);
    if (type == "helps")
        return With(message, "need_helps", 5);
    if (type == "collectcard" && isNamed("need_item"))
        return With(With(message, "need_item", given["need_item"]), "need_helps", 1);
    if (type == "share" && isNamed("share_item") && isOnTime)
        return With(With(message, "share_item", given["share_item"]), "share_count", 1);
    if (type == "bpsend" && TeamStore::TimeIn(player["bp"]) > now && isOnTime)
        return With(With(message, "share_item", "energy"), "share_count", 20);
    return {};
}

// A player can send one request of a type an hour. A minute less will do, since the clocks of phones differ a little.
static bool isTooSoon(const std::string& type, qint64 last, qint64 now)
{
    const auto monthOf = [](qint64 ms) { return QDateTime::fromMSecsSinceEpoch(ms, Qt::UTC).toString("yyyy-MM"); };
    if (type == "bpsend") // one parcel for each month's pass
        return monthOf(last) == monthOf(now);
    return (type == "helps" || type == "collectcard") && std::abs(now - last) < 59 * minute;
}

// The dates of a player's last gifts, by which the player's game knows which cards have gone, even if the chat has
// dropped the message or the player has left the team.
static Json::Array withLatest(Json::Array gifts, const Json& timestamp)
{
    constexpr size_t most = 100;
    if (gifts.size() == most)
        gifts.erase(gifts.begin());
    gifts.push_back(timestamp);
    return gifts;
}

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

    QString User() { return phone.CallStatic("getFirebaseUserId", {}).toString(); }

    bool MayHear(const QString& id)
    {
        TeamStore teams(phone.cloud);
        const Json player = teams.Player(User());
        if (player["league_id"].toQString() != id)
            return !teams.IsTeam(id);
        if (std::abs(teams.now - TeamStore::TimeIn(player["refresh"])) > 5 * minute)
            phone.cloud.Together([&] { teams.Hear(User()); });
        return true;
    }

    // Tells what has changed since the last time, whoever changed it.
    void Look(const QString& path)
    {
        const auto chat = heard.find(path);
        if (chat == heard.end() || !GetsThere(phone, { "listen" }))
            return;
        guard("a chat", [&] {
            if (!MayHear(path.section('/', 1)))
                return;
            const Json now = phone.cloud.GetWhole("chats", path);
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

    void Change(const QString& path, const std::function<void(TeamStore& teams, const QString& id)>& change)
    {
        guard("a chat", [&] {
            phone.cloud.Together([&] {
                TeamStore teams(phone.cloud);
                change(teams, path.section('/', 1, 1));
            });
        });
        Look(path.section('/', 0, 1));
    }

    void Send(const QString&, const QString& path, const QString& text)
    {
        const Json message = Json::parse(text.toUtf8());
        if (CheckedPath(path, 2).isEmpty() || !message.isObject() || !GetsThere(phone, { "sendChat" }))
            return;
        Change(path, [&](TeamStore& teams, const QString& id) {
            if (teams.IsTeam(id))
                return SayToTeam(teams, id, message);
            Json::Object messages = teams.Messages(id).object();
            TeamStore::AddMessage(messages, message, teams.now);
            phone.cloud.Set("chats", path, messages);
        });
    }
    void SayToTeam(TeamStore& teams, const QString& id, const Json& given)
    {
        CatchUpWithTown(phone);
        const QString user = User();
        const Json player = teams.Player(user), message = saidToTeam(given, player, teams.now), asked = player["asked"];
        const auto& type = message["type"].toText();
        if (teams.TeamOf(user) != id || teams.IsBanned(user) || message.isNull()
            || isTooSoon(type, asked[type].toInt(), teams.now))
            return;
        teams.Post(id, user, message);
        Json changed = With(player, "asked", With(asked, type, teams.now));
        if (type == "share")
            changed.set("gifts", withLatest(player["gifts"].array(), message["timestamp"]));
        teams.PutPlayer(changed);
    }

    void Delete(const QString&, const QString& path) // one message, or the whole chat
    {
        const bool isOne = path.count('/') == 2;
        if (CheckedPath(path, isOne ? 3 : 2).isEmpty() || !GetsThere(phone, { "deleteFirebaseDatabasePath" }))
            return;
        Change(path, [&](TeamStore& teams, const QString& id) {
            if (!teams.IsTeam(id))
                phone.cloud.Set("chats", TeamStore::KeyOfChat(id),
                    isOne ? Without(teams.Messages(id), path.section('/', 2).toStdString()) : Json());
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
