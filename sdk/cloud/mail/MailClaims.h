// The letters whose rewards the player took on this phone. A claim is saved here before the cloud hears of it, and
// stays until it is paid and its letter has long run out: whatever is killed, lost or answered late, the next look into
// the letters tells what is still to be asked for, and what to be paid. Codes, and what members of a team give each
// other, are claimed in the same way.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include <QMap>
#include <QString>
#include <optional>

namespace Quelto::Mail {
struct MailClaim {
    QString token;  // written into the letter, as two phones may want the same gift
    qint64 end = 0; // when the letter runs out, in ms since 1970
    bool isPaid = false;
    Json about {}; // what it takes to ask once more, where the claim's name doesn't tell
};

class MailClaims { // claims go by the letter's name, which begins with the account
public:
    static MailClaims& Instance();

    const MailClaim* Find(const QString& mail);
    bool IsPaid(const QString& mail);
    // Begins a claim. One that is there already goes on, with this `about`. False: it can't be saved now.
    bool Begin(const QString& mail, qint64 end, const Json& about = {});
    QStringList Open(const QString& group); // claims that aren't paid, whose names begin with `group`
    void SetPaid(const QString& mail);
    void Drop(const QString& mail);
    void DropEnded(); // forgets paid claims a month after their letter has run out

    // The paid claims of the account that is signed in, for its cloud copy. If an older copy replaces the game, letters
    // whose claims that copy lacks pay once more.
    Json GetSaveDataToFirestore();
    void SetSaveDataFromFirestore(const Json& data);

private:
    QMap<QString, MailClaim>& All(); // read when first needed
    void Add(const Json::Array& saved);
    void Save();

    std::optional<QMap<QString, MailClaim>> m_claims;
};
}
