#include "engine/run/Loop.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/time/TimerSystem.h"

namespace Quelto {
static constexpr const char* CLOUDFUNCION_UniqueID = "func_unique_id"; // a member of what is sent, and of the answer

void FirebaseSystem::ListenForFunctions()
{
    auto& listener = BraxoSdkListener::Instance();
    listener.OnCloudFunctionResult.listen(this, [this](const QString& payload) {
        loop().after(.01, this, [=, this] { OnFunction(payload, Answer::Completed); });
    });
    listener.OnCloudFunctionFailed.listen(this, [this](const QString& payload) {
        loop().after(.01, this, [=, this] {
            BraxoSdk::Instance().HideProgressBar();
            OnFunction(payload, Answer::Error);
        });
    });
}

static Json ReadParams(const QString& text)
{
    try {
        return JsonUtil::Parse(text);
    } catch (const Error& error) {
        LogUtils::LogErrorToSDK("[FirebaseSystem.ExecuteCloudFunctionAsync] parse paramsJson error", error);
        return {};
    }
}

QString FirebaseSystem::NextUniqueID() // two calls of one moment must not get each other's answers
{
    static qint64 last = 0;
    last = std::max(last + 1, TimerSystem::UtcNow().toMSecsSinceEpoch());
    return QString::number(last);
}

void FirebaseSystem::ExecuteCloudFunctionAsync(
    Text functionName, Json params, Told completed, Told error, Text uniqueID)
{
    if (functionName.isEmpty())
        return;
    if (params.isText())
        params = ReadParams(params.toQString());
    if (!uniqueID.isEmpty()) {
        if (params.find(CLOUDFUNCION_UniqueID))
            throw Error("the call has an id already");
        params.set(CLOUDFUNCION_UniqueID, uniqueID);
    }
    m_functions[functionName].append({ uniqueID, std::move(completed), std::move(error) });
    BraxoSdk::Instance().CloudFunction(
        functionName, params.object().empty() ? "" : QString::fromStdString(params.write()));
}

void FirebaseSystem::OnFunction(Text payload, Answer answer)
{
    const auto bar = payload.indexOf('|');
    const QString name = payload.left(bar), body = payload.mid(bar + 1);
    if (bar < 1 || body.isEmpty())
        return;
    const QString id = ConvertExtensions::Text(Json::parse(body.toUtf8())[CLOUDFUNCION_UniqueID]);
    Serve(
        m_functions[name], [&](Text key) { return id.isEmpty() || key == id; }, body, answer);
}
}
