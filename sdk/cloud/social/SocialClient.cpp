/*
 * Puts the fault of an answer into words, and hands calls, notices and invitations on to the
 * systems that carry them out.
 */
#include "sdk/cloud/social/SocialClient.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/SnapMessageSystem.h"

namespace Quelto {

QString AnswerFaults::Text(const Json& answer, bool isRefused) const
{
    const QString words = ConvertExtensions::Text(answer["message"]);
    // Under OfRefusals a refusal is told in the server's words, while an incomplete answer still
    // gets the fixed text.
    if (!words.isEmpty() && (message == Always || (message == OfRefusals && isRefused)))
        return words;
    return isRefused ? refused : incomplete;
}

void SocialClient::CallServer(
    const FunctionName& function, const Json& params, Told completed, Told error, const QString& id)
{
    guard("a call of the server", [&] {
        FirebaseSystem::Instance().ExecuteCloudFunctionAsync(function.get(), params, std::move(completed),
            std::move(error), id.isEmpty() ? FirebaseSystem::NextUniqueID() : id);
    });
}

void SocialClient::ListenFor(const char* noticeKey, Signal<>& event)
{
    // The event is held by reference, so it must outlive the listener.
    SnapMessageSystem::Instance().AddListener(noticeKey, [&event](const Json&) { event(); });
}

void SocialClient::InvitePlayers(const QString& tag)
{
    if (!tag.isEmpty())
        BraxoSdk::Instance().InvitePlayers(tag);
}

}
