#include "sdk/cloud/social/SocialClient.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/SnapMessageSystem.h"
#include "sdk/core/time/TimerSystem.h"

namespace Quelto {

QString AnswerFaults::Text(const Json& answer, bool isRefused) const
{
    const QString words = ConvertExtensions::Text(answer["message"]);
    if (!words.isEmpty() && (message == Always || (message == OfRefusals && isRefused)))
        return words;
    return isRefused ? refused : incomplete;
}

static QString nextId() // two calls of one moment must not get each other's answers
{
    static qint64 last = 0;
    last = std::max(last + 1, TimerSystem::UtcNow().toMSecsSinceEpoch());
    return QString::number(last);
}

void SocialClient::CallServer(const FunctionName& function, const Json& params, Told completed, Told error)
{
    guard("a call of the server", [&] {
        FirebaseSystem::Instance().ExecuteCloudFunctionAsync(
            function.get(), params, std::move(completed), std::move(error), nextId());
    });
}

void SocialClient::ListenFor(const char* noticeKey, Signal<>& event)
{
    SnapMessageSystem::Instance().AddListener(noticeKey, [&event](const Json&) { event(); });
}

void SocialClient::InvitePlayers(const QString& tag)
{
    if (!tag.isEmpty())
        BraxoSdk::Instance().InvitePlayers(tag);
}

}
