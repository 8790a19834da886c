// One letter, as it lies in the cloud: who wrote it, until when it can be had, what is in it, and what the player has
// done with it.
#pragma once
#include "engine/data/Json.h"
#include "sdk/core/data/RewardPack.h"
#include <QDateTime>

namespace Quelto::Mail {
struct MailData {
    QString type = "default";
    qint64 id = 0, record_time = 0, expired_time = 0; // times in ms since 1970; no end: three days after it was written
    bool is_read = false, is_delete = false, received = false;
    QString receiver;                // token of the claim that took the gift: see MailClaims
    QString subtype, title, content; // a key of the texts, or a JSON object of texts by language
    QString link;                    // a page to open in place of rewards
    RewardPackContainer gift;
    QString para1, para2; // the versions of the game that the letter is for

    QString ID() const { return QString::number(id); }
    bool HasGift() const { return link.isEmpty() && gift.Count() > 0; }
    bool IsSystem() const { return type == "system"; }
    QDateTime CreateTime() const;
    QDateTime EndTime() const;
    bool IsExpired() const;
};

// Letters are only read: what is written back is the letter that came, with a mark on it, so that nothing is lost that
// this version of the game doesn't know.
struct MailDataJsonConverter {
    static MailData Read(const Json& value); // members that can't be read stay as they are at creation
};
}
