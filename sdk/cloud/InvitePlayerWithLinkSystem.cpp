/*
 * Posts JSON to a small web service, both to pass a notice to this player's inviter and to fetch
 * the notices meant for this player. Both requests go through one helper, which adds the app and
 * the player to the fields. An outgoing notice is saved before it is posted and deleted after a
 * good answer, so a leftover is found and posted again when notices are fetched.
 */
#include "sdk/cloud/InvitePlayerWithLinkSystem.h"
#include "engine/data/Http.h"
#include "engine/data/Json.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/config/WebAddresses.h"
#include "sdk/core/saving/SaveUtils.h"

namespace Quelto {
static constexpr const char *hasShared = "invite_with_link_share", *unsent = "invite_with_link_last_json",
                            *invitedBy = "_attribution_data"; // the phone's side writes it

static void post(const QString& address, Json fields, std::function<void(const HttpAnswer&)> answered)
{
    auto& phone = BraxoSdk::Instance();
    fields.set("app_token", WebAddresses::Instance().inviteGame + phone.GetConfig(BraxoSdk::CONFIG_KEY_APP_ID));
    fields.set("uid", phone.GetConfig(BraxoSdk::CONFIG_KEY_UUID));
    sendRequest({ .url = address,
                    .method = HttpRequest::Post,
                    .body = QByteArray::fromStdString(fields.write()),
                    .contentType = "application/json" },
        &InvitePlayerWithLinkSystem::Instance(), std::move(answered));
}

InvitePlayerWithLinkSystem& InvitePlayerWithLinkSystem::Instance() { return service<InvitePlayerWithLinkSystem>(); }

void InvitePlayerWithLinkSystem::InvitePlayer()
{
    SaveUtils::SetInt(hasShared, 1);
    BraxoSdk::Instance().InvitePlayers("");
}

void InvitePlayerWithLinkSystem::NotifyInviter(Text json)
{
    const QString target = SaveUtils::GetString(invitedBy);
    if (json.isEmpty() || target.isEmpty())
        return;
    // There is one slot: a newer notice takes the place of one that is still unanswered.
    SaveUtils::SetString(unsent, json); // the game may be closed before the answer comes
    post(WebAddresses::Instance().inviteNotify, Json::Object { { "data", json }, { "target", target } },
        [json](const HttpAnswer& answer) {
            // If notice B was saved while A was on its way, the answer to A must leave B in the
            // slot, hence the comparison.
            if (answer.isGood() && SaveUtils::GetString(unsent) == json)
                SaveUtils::DeleteKey(unsent);
        });
}

void InvitePlayerWithLinkSystem::GetInviteDataAsync(Notices action, bool checkInvite)
{
    if (!action)
        return;
    NotifyInviter(SaveUtils::GetString(unsent)); // even if this player has never shared a link
    if (checkInvite && SaveUtils::GetInt(hasShared) != 1)
        return action({});
    // `action` is called later here, and only after a good answer; the shortcut above calls it
    // before returning.
    post(WebAddresses::Instance().inviteNotices, Json::Object(), [action](const HttpAnswer& answer) {
        if (answer.isGood())
            ParseInviteData(QString::fromUtf8(answer.body), action);
    });
}

void InvitePlayerWithLinkSystem::ParseInviteData(Text json, const Notices& action)
{
    const Json reply = Json::parse(json.toUtf8());
    // A reply other than "ok", or an "ok" without data, leaves `data` null: `action` then gets an
    // empty map.
    const Json* data = reply["result"].toText() == "ok" ? reply.find("data") : nullptr;
    if (!action || !reply.isObject() || (data && !data->isObject()))
        return;
    QMap<QString, QString> notices;
    // A text is kept as it is and anything else becomes its JSON text: for {"a": "hi", "b": 2} the
    // map holds "hi" under a and "2" under b.
    if (data)
        for (const auto& [id, notice] : data->object())
            notices[QString::fromStdString(id)]
                = QString::fromStdString(notice.isText() ? notice.toText() : notice.write());
    action(notices);
}
}
