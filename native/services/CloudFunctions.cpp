#include "engine/run/Clock.h"
#include "native/Cloud.h"
#include "native/NativeFamily.h"
#include "native/Records.h"
#include "native/services/TeamFunctions.h"

static constexpr const char* id = "func_unique_id"; // by it the game knows which of its calls is answered

namespace {
// Functions that run on the game's server, by name. The settings may say what one replies.
struct CloudFunctions {
    LocalNative& phone;

    void Call(const QString& name) { CallWith(name, ""); }
    void CallWith(const QString& name, const QString& values)
    {
        const Json given = Json::parse(values.toUtf8());
        const auto reply = [&](Json body) {
            if (const Json* caller = given.find(id))
                body.set(id, *caller);
            return name + '|' + QString::fromStdString(body.write());
        };
        AnswerFromCloud(
            phone, { "cloudfunction", name }, { "onCloudFunctionResult", "onCloudFunctionFailed" },
            [&] { return reply(Run(name, given)); },
            [&](const QString& why) {
                return reply(Json::Object { { "message", why } });
            });
    }

    Json Run(const QString& name, const Json& given)
    {
        if (const Json* scripted = phone.settings["functions"].find(name.toStdString()))
            return *scripted;
        if (name != "admin-claim_cdk")
            return RunTeamFunction(phone, name, given, given[id].toQString());
        Json answer;
        phone.cloud.Together([&] { answer = ClaimCode(given["cdk"].toQString(), given[id].toQString()); });
        return answer;
    }

    Json ClaimCode(const QString& name, const QString& claim)
    {
        const QString user = UserOf(phone);
        const auto refuse = [](const char* why) -> Json {
            return Json::Object { { "result", "error" }, { "code", why } };
        };
        const auto give = [](const Json& code) -> Json {
            return Json::Object { { "result", "ok" }, { "data", Json::Object { { "gift", code["gift"] } } } };
        };
        const Json code = phone.cloud.Get("codes", name), claims = phone.cloud.Get("claims", user);
        const qint64 now = clocks().server.now(), times = code["claimed"].toInt();
        if (code.isNull())
            return refuse("not_exists");
        if (const Json* known = claims.find(name.toStdString())) // a call may ask again, if its answer was lost
            return !claim.isEmpty() && known->toQString() == claim ? give(code) : refuse("claimed");
        if (now < code["from"].toInt())
            return refuse("not_started");
        if (now >= code["until"].toInt(INT64_MAX))
            return refuse("expired");
        if (times >= code["most"].toInt(INT64_MAX))
            return refuse("max_limit");
        phone.cloud.Set("codes", name, With(code, "claimed", times + 1));
        phone.cloud.Set("claims", user, With(claims, name.toStdString(), claim));
        return give(code);
    }
};
}

static const NativeFamily<CloudFunctions> cloudFunctionsFamily {
    { { "cloudfunction", &CloudFunctions::Call }, { "cloudfunction", &CloudFunctions::CallWith } },
    { { "functions", Json::Object(),
        "What functions of the server reply, like { 'league-get': { result: 'ok', data: {} } }." } },
};
