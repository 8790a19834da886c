/*
 * Fetches the shared document of letters and passes on those that fit this game. RequestMail reads
 * each entry as mail, and IsParaConform checks its kind and the game's version.
 */
#include "sdk/cloud/mail/Global_Notify.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/core/run/GameUtil.h"

namespace Quelto::Mail {
bool Global_Notify::IsParaConform(const MailData& mail)
{
    // Only these two kinds look at para2: "1.2,1.3" fits version 1.3 but not 1.3.1, and an empty
    // list fits every version.
    const bool isForVersions = mail.para1 == "version" || mail.para1 == "update";
    return mail.IsSystem()
        && (!isForVersions || mail.para2.isEmpty() || mail.para2.split(',').contains(GameUtil::GetVersion()));
}

void Global_Notify::RequestMail(std::function<void(const Json::Array& letters)> completedCB)
{
    FirebaseSystem::Instance().ReadFirestoreAsync("global_notify", "mails", [=](const QString& text) {
        const Json document = Json::parse(text.toUtf8());
        Json::Array letters;
        for (const auto& [name, value] : document.object()) {
            // An entry may be the letter itself or its JSON as text.
            const Json letter = value.isText() ? Json::parse(value.toText()) : value;
            const MailData mail = MailDataJsonConverter::Read(letter);
            if (mail.id > 0 && mail.record_time > 0 && mail.expired_time > 0 && IsParaConform(mail))
                letters.push_back(letter);
        }
        completedCB(letters);
    });
}
}
