// The letters whose rewards the player took on this phone. A claim is saved here before the cloud hears of it, and stays
// until it is paid and its letter has long run out: whatever is killed, lost or answered late, the next look into the
// letters tells what is still to be asked for, and what to be paid. Codes, and what members of a team give each other, are
// claimed in the same way.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include <QMap>
#include <QString>
#include <optional>

namespace Quelto::Mail {
struct MailClaim {
    QString token;  // written into the letter: two phones may want the same one
    qint64 end = 0; // of the letter, in ms since 1970
    bool isPaid = false;
    Json about {}; // what it takes to ask once more, where the claim's name doesn't tell
};

class MailClaims { // by letter, whose name begins with its account
public:
    static MailClaims& Instance();

    const MailClaim* Find(const QString& mail);
    bool IsPaid(const QString& mail);
    // One that is there already goes on, and is about this from now on. False: it can't be saved now.
    bool Begin(const QString& mail, qint64 end, const Json& about = {});
    QStringList Open(const QString& group); // that aren't paid, of those whose names begin so
    void SetPaid(const QString& mail);
    void Drop(const QString& mail);
    void DropEnded(); // those that are paid

    // What was paid into the saved game of the account that is signed in. A claim that another one of its games lacks is
    // paid there too.
    Json GetSaveDataToFirestore();
    void SetSaveDataFromFirestore(const Json& data);

private:
    QMap<QString, MailClaim>& All(); // read when first needed
    void Add(const Json::Array& saved);
    void Save();

    std::optional<QMap<QString, MailClaim>> m_claims;
};
}
