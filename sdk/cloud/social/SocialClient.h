// What the clients of the social services share. Each client is a table of calls: a row names a function of the server,
// what it wants to know, and which members of its answer come back. Nothing is kept here.
//
//   FriendsSystem::Instance().AddAsync(FriendsParams_Add(true, "K7QX"),
//       [](const FriendsData<>& me) { … }, [](const QString& error) { … });
//
// Either callback may be {}. The first one's own types say what is read: `const MyFriends& me`, a record of yours that
// derives from FriendsData, gets the members that you added. Params may be derived from in the same way.
#pragma once
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include "sdk/core/data/JsonUtil.h"
#include <array>

namespace Quelto {

// The name of a function on the server: fixed, or asked for at each call.
struct FunctionName {
    FunctionName(const char* name) : get([name] { return QString(name); }) {}
    FunctionName(QString (*name)()) : get(name) {}
    std::function<QString()> get;
};

// What a caller hears of an answer that can't be used.
struct AnswerFaults {
    const char* refused = "parse_json_error";           // the server says no, or nothing that can be read
    const char* incomplete = refused;                   // what was asked for isn't there
    enum { Never, OfRefusals, Always } message = Never; // whether the server's own words, if any, are told instead

    QString Text(const Json& answer, bool isRefused) const;
};

class SocialClient {
public:
    using Told = std::function<void(const QString& text)>;

    // For a call whose answer may not be lost. The server keeps what it answered to an id, and says it again.
    struct Ticket {
        QString id;   // empty: a new one is made
        Told refused; // the server's own no; without it `error` hears that, too
    };

    static bool IsOk(const Json& answer) { return ConvertExtensions::Text(answer["result"]) == "ok"; }
    static void CallServer(
        const FunctionName& function, const Json& params, Told completed, Told error, const QString& id = {});

protected:
    // From now on the event is raised by the notice with this key, if nobody else has taken it.
    static void ListenFor(const char* noticeKey, Signal<>& event);
    static void InvitePlayers(const QString& tag); // the phone offers ways to send the tag
};

struct NoParams {
    void Members(auto&) {}
};

template <class Params, class... Results> class SocialCall {
public:
    using Done = std::function<void(const Results&...)>;
    using Members = std::array<const char*, sizeof...(Results)>; // names within the answer's data; "": the whole answer

    SocialCall(FunctionName function, Members members, AnswerFaults faults = {}, std::function<void()> afterwards = {})
        : m_function(std::move(function)), m_members(members), m_faults(faults), m_afterwards(std::move(afterwards))
    {
    }

    template <std::derived_from<Params> Given, class F = Done>
    void operator()(const Given& params, F completedCallBack = {}, SocialClient::Told errorCallBack = {},
        const SocialClient::Ticket& ticket = {}) const
    {
        if constexpr (requires { params.IsComplete(); })
            if (!params.IsComplete())
                return;
        Send(ToJson(params), std::function(std::move(completedCallBack)), std::move(errorCallBack), ticket);
    }
    template <class F = Done>
    void operator()(
        F completedCallBack = {}, SocialClient::Told errorCallBack = {}) const requires std::same_as<Params, NoParams>
    {
        Send(Json::Object(), std::function(std::move(completedCallBack)), std::move(errorCallBack), {});
    }

private:
    template <class... T>
    void Send(const Json& params, std::function<void(T...)> completed, SocialClient::Told error,
        const SocialClient::Ticket& ticket) const
    {
        static_assert(sizeof...(T) == sizeof...(Results), "other values than these come back");
        const auto read = [=, this, refused = ticket.refused](const QString& text) {
            const Json answer = Json::parse(text.toUtf8());
            const bool isRefused = !SocialClient::IsOk(answer) || !answer["data"].isObject();
            std::tuple<std::remove_cvref_t<T>...> results;
            if (!isRefused && Read(answer, results)) {
                if (completed)
                    std::apply(completed, results);
                if (m_afterwards)
                    m_afterwards();
            } else if (refused && isRefused && !answer["message"].isNull()) {
                refused(ConvertExtensions::Text(answer["message"]));
            } else if (error) {
                error(m_faults.Text(answer, isRefused));
            }
        };
        SocialClient::CallServer(m_function, params, read, error, ticket.id);
    }

    bool Read(const Json& answer, auto& results) const
    {
        [[maybe_unused]] auto name = m_members.begin();
        try {
            std::apply([&](auto&... result) { (ReadMember(answer, *name++, result), ...); }, results);
            return true;
        } catch (const Error&) {
            return false;
        }
    }
    template <class T> static void ReadMember(const Json& answer, std::string_view name, T& result)
    {
        constexpr bool mayLack = requires { result.has_value(); };
        const Json& member = name.empty() ? answer : answer["data"][name];
        if (member.isNull() && !mayLack)
            throw Error("the answer lacks a member");
        result = FromJson<T>(member);
    }

    FunctionName m_function;
    Members m_members;
    AnswerFaults m_faults;
    std::function<void()> m_afterwards; // when the first callback has run
};

}
