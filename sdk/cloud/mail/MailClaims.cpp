/*
 * Keeps the claims in one sorted map, which is read from the save on first use and written back
 * whole after a change. A claim goes from Begin, which gives it a token, to SetPaid or Drop, and
 * DropEnded clears out old paid ones. The two Firestore methods carry the paid claims of one
 * account to the cloud copy and back.
 */
#include "sdk/cloud/mail/MailClaims.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/core/saving/SaveUtils.h"
#include "sdk/core/time/TimerSystem.h"
#include <QUuid>

namespace Quelto::Mail {
static constexpr auto saveKey = "MailClaims";

static Json written(const QString& mail, const MailClaim& claim)
{
    Json saved
        = Json::Object { { "mail", mail }, { "token", claim.token }, { "end", claim.end }, { "paid", claim.isPaid } };
    if (!claim.about.isNull())
        saved.set("about", claim.about);
    return saved;
}

static bool isOfThisAccount(const QString& mail)
{
    // The slash closes the account's name: without it, account ab would also own the letters of
    // abc.
    return mail.startsWith(FirebaseSystem::Instance().FirebaseID() + '/');
}

MailClaims& MailClaims::Instance() { return single<MailClaims>(); }

QMap<QString, MailClaim>& MailClaims::All()
{
    if (m_claims)
        return *m_claims;
    m_claims.emplace();
    Add(SaveUtils::GetList(saveKey));
    return *m_claims;
}

void MailClaims::Add(const Json::Array& saved)
{
    for (const Json& one : saved)
        m_claims->insert(one["mail"].toQString(),
            { one["token"].toQString(), one["end"].toInt(), one["paid"].toBool(), one["about"] });
}

void MailClaims::Save()
{
    Json all = Json::Array();
    for (const auto& [mail, claim] : All().asKeyValueRange())
        all.add(written(mail, claim));
    SaveUtils::SetString(saveKey, QString::fromStdString(all.write()));
}

const MailClaim* MailClaims::Find(const QString& mail)
{
    const auto found = All().constFind(mail);
    return found == All().cend() ? nullptr : &*found;
}

bool MailClaims::IsPaid(const QString& mail)
{
    const auto* claim = Find(mail);
    return claim && claim->isPaid;
}

QStringList MailClaims::Open(const QString& group)
{
    QStringList open;
    // Keys are sorted, so the names with this beginning lie in one row.
    for (auto one = All().lowerBound(group); one != All().end() && one.key().startsWith(group); ++one)
        if (!one->isPaid)
            open << one.key();
    return open;
}

bool MailClaims::Begin(const QString& mail, qint64 end, const Json& about)
{
    if (const auto* known = Find(mail); known && known->about == about)
        return true;
    // For an unknown name this makes an empty claim, told by its empty token. A known one keeps
    // its token and end, so a letter already marked with that token is still recognised.
    MailClaim& claim = All()[mail];
    const bool isNew = claim.token.isEmpty();
    if (isNew)
        claim = { QUuid::createUuid().toString(QUuid::Id128), end };
    claim.about = about;
    Save();
    // A new claim that can't be synced is taken out again, so no letter is marked for a claim that
    // a restart might forget. An older one stays.
    if (BraxoSdk::Instance().SyncSaves() || !isNew)
        return true;
    Drop(mail);
    return false;
}

void MailClaims::SetPaid(const QString& mail)
{
    All()[mail].isPaid = true;
    Save();
}

void MailClaims::Drop(const QString& mail)
{
    All().remove(mail);
    Save();
}

void MailClaims::DropEnded()
{
    const qint64 longAgo = TimerSystem::ServerUtcNow().addDays(-30).toMSecsSinceEpoch();
    if (All().removeIf([=](const auto& one) { return one.value().isPaid && one.value().end < longAgo; }))
        Save();
}

Json MailClaims::GetSaveDataToFirestore()
{
    Json paid = Json::Array();
    for (const auto& [mail, claim] : All().asKeyValueRange())
        if (claim.isPaid && isOfThisAccount(mail))
            paid.add(written(mail, claim));
    return paid;
}

void MailClaims::SetSaveDataFromFirestore(const Json& data)
{
    if (!data.isArray())
        return;
    DropEnded(); // the copy may lack claims that ended long ago, and they would count as unpaid
    // Open all claims of this account first, since Add closes again those that the copy lists as
    // paid. Claims of other accounts keep their state.
    for (auto&& [mail, claim] : All().asKeyValueRange())
        claim.isPaid &= !isOfThisAccount(mail);
    Add(data.array());
    Save();
}
}
