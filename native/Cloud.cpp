#include "native/Cloud.h"
#include "engine/run/Loop.h"
#include "native/Records.h"

static const Json& wayOf(const LocalNative& phone, const CloudCall& call) // the narrowest setting counts
{
    const Json& single = phone.settings["cloudCalls"];
    const auto method = std::string(call.method), about = call.about.toStdString();
    for (const auto& name : { method + ' ' + about, about, method })
        if (const Json* way = single.find(name))
            return *way;
    return phone.settings["cloud"];
}

bool GetsThere(const LocalNative& phone, const CloudCall& call)
{
    const auto& way = wayOf(phone, call).toText();
    return way != "fail" && way != "silent";
}

QString UserOf(LocalNative& phone)
{
    const QString user = phone.CallStatic("getFirebaseUserId", {}).toString();
    if (user.isEmpty())
        throw std::runtime_error("nobody is signed in");
    return user;
}

static void keepForNextStart(LocalNative& phone, const char* name, const QString& text)
{
    Records late(phone.store, "answers");
    const int last = late.Keys().isEmpty() ? 0 : late.Keys().last().toInt();
    late.Set(QString("%1").arg(last + 1, 9, 10, QChar('0')), Json::Object { { "name", name }, { "text", text } });
}

static void sendKept(LocalNative& phone)
{
    Records late(phone.store, "answers");
    for (const auto& number : late.Keys())
        guard("a late answer", [&] {
            const Json answer = late.Get(number);
            late.Remove(number);
            phone.SendCallback(answer["name"].toQString(), answer["text"].toQString());
        });
}

static void answer(LocalNative& phone, const Json& way, const char* name, const QString& text)
{
    if (way.toText() == "unheard")
        return;
    if (way.toText() == "later")
        keepForNextStart(phone, name, text);
    else if (way.isNumber())
        loop().after(way.toDouble(), &phone.host, [=, &phone] { phone.SendCallback(name, text); });
    else {
        phone.SendCallback(name, text);
        if (way.toText() == "twice")
            phone.SendCallback(name, text);
    }
}

void AnswerFromCloud(LocalNative& phone, const CloudCall& call, CloudCallbacks callbacks,
    const std::function<QString()>& work, const std::function<QString(const QString& why)>& failure)
{
    const Json way = wayOf(phone, call);
    if (way.toText() == "silent")
        return;
    try {
        if (way.toText() == "fail")
            throw std::runtime_error("the cloud can't be reached");
        answer(phone, way, callbacks.done, work());
    } catch (const std::exception& fault) {
        answer(phone, way, callbacks.failed, failure(fault.what()));
    }
}

void FollowCloud(LocalNative& phone, std::function<void()> look)
{
    loop().startSteps(&phone.host, [look = std::move(look)]() -> Steps {
        for (;;) {
            co_await WaitSeconds { .5, true };
            look();
        }
    });
}

static const struct CloudSettings {
    CloudSettings()
    {
        LocalNative::AddFamily(
            {
                { "cloud", "succeed",
                    "How the cloud answers: succeed, fail, silent (the call never gets there), unheard (it is done, "
                    "but never answered), twice, later (answered after the next start), or a number of seconds." },
                { "cloudCalls", Json::Object(),
                    "The same for single calls, by collection, by method or by both, like { system_mails: 'fail', "
                    "'readFirestore player_data': 3 }." },
            },
            [](LocalNative& phone) { phone.started.listen(nullptr, [&phone] { sendKept(phone); }); });
    }
} settings;
