/*
 * Copies letters to everybody into the player's own list: CheckGlobalMail keeps them, and
 * AddLetters, which the work of MailDocument calls before it marks anything, appends those that
 * are missing.
 */
#include "sdk/cloud/mail/SystemMail.h"
#include "sdk/core/data/ConvertExtensions.h"
#include <QSet>

namespace Quelto::Mail {
void SystemMail::CheckGlobalMail(const Json::Array& globalEmails, CallBack completedCB)
{
    m_globalEmails = globalEmails;
    if (!IsAtWork()) // a request that is at work adds these letters, too
        RequestMail(std::move(completedCB));
}

QString SystemMail::AddLetters(Json::Array& letters) const
{
    QSet<qint64> known;
    for (const Json& letter : letters)
        known << ConvertExtensions::Long(letter["id"]);
    QString added;
    for (const Json& letter : m_globalEmails) {
        const MailData mail = MailDataJsonConverter::Read(letter);
        if (known.contains(mail.id) || mail.IsExpired())
            continue;
        // Noted at once, so an id that comes twice among the new letters is added once.
        known << mail.id;
        letters.push_back(letter);
        added = "add_" + mail.ID();
    }
    return added;
}
}
