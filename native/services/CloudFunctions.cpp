#include "native/Bars.h"
#include "native/Cloud.h"
#include "native/NativeFamily.h"

namespace {
// Functions that run on the game's server, by name. The settings say what each replies.
struct CloudFunctions {
    LocalNative& phone;

    void Call(const QString& name) { CallWith(name, ""); }
    void CallWith(const QString& name, const QString& values)
    {
        static constexpr const char* id = "func_unique_id"; // by it the game knows which of its calls is answered
        const Json given = Json::parse(values.toUtf8());
        const auto reply = [&](Json body) {
            if (const Json* caller = given.find(id))
                body.set(id, *caller);
            return name + '|' + WithoutBars(body);
        };
        AnswerFromCloud(
            phone, { "onCloudFunctionResult", "onCloudFunctionFailed" },
            [&] {
                const Json* answer = phone.settings["functions"].find(name.toStdString());
                if (!answer || !answer->isObject())
                    throw std::runtime_error("the server has no such function");
                return reply(*answer);
            },
            [&](const QString& why) {
                return reply(Json::Object { { "message", why } });
            });
    }
};
}

static const NativeFamily<CloudFunctions> family {
    { { "cloudfunction", &CloudFunctions::Call }, { "cloudfunction", &CloudFunctions::CallWith } },
    { { "functions", Json::Object(),
        "What functions of the server reply, like { redeem: { result: 'ok', data: {} } }." } },
};
