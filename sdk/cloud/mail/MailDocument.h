// One of the player's documents with letters in the cloud. The server and other phones write it too, and always as a
// whole. So a change is made to what has been read just before, and a claim is paid once it is read back: the letter
// itself tells whose it is.
#pragma once
#include "sdk/cloud/mail/MailData.h"
#include "sdk/core/run/Promise.h"
#include <QObject>

namespace Quelto::Mail {
class MailDocument : public QObject {
public:
    using CallBack = std::function<void()>;
    std::function<void(const MailData& mail)> payRewards;

    // Whatever happens in the cloud, one of the two is called.
    void RequestMail(CallBack completedCB = {}, CallBack errorCB = {});
    void SetMailRead(const MailData& mail, CallBack successCB = {}, CallBack failCB = {});
    void SetMailDelete(const MailData& mail, CallBack successCB = {}, CallBack failCB = {});
    // However often this is called, a letter pays once, and every caller hears of it. False: the letter is gone, or
    // nothing can be saved now, and failCB was called.
    bool SetMailReceived(const MailData& mail, CallBack successCB = {}, CallBack failCB = {});

    QList<MailData> GetShowMails() const; // what the account that is signed in can see

protected:
    MailDocument(const char* collection, const char* member, const char* type)
        : m_collection(collection), m_member(member), m_type(type)
    {
    }
    bool IsAtWork() const { return m_isAtWork; }
    // Adds letters that the document should have. Returns a name for the change; empty: nothing was added.
    virtual QString AddLetters(Json::Array&) const { return {}; }

private:
    enum Kind { Look, Read, Delete, Claim };
    struct Wish {
        Kind kind;
        QString mail;
        CallBack done, failed;
    };
    using Answer = Promise<QString>;
    using Told = std::function<void(const QString&)>;

    void Add(Wish wish);
    Steps Work();
    Answer Ask(const std::function<void(const Told& done, const Told& failed)>& call);
    Answer Write(const QString& operation, bool isNew, const Json::Array& letters);
    void Take(const Json::Array& letters);
    void Settle(const MailData& mail);
    QString Mark(Json::Array& letters) const; // returns a name for the change; empty: nothing has changed
    QString NameOf(qint64 id) const;          // for claims and wishes: each account has letters of its own
    const MailData* Find(qint64 id) const;

    const QString m_collection;
    const char *const m_member, *const m_type;
    QString m_account; // the account that m_letters belong to
    QList<MailData> m_letters;
    QList<Wish> m_wishes;
    bool m_isAtWork = false, m_hasNewWish = false;
};

struct UserMail : MailDocument { // written for this player
    UserMail() : MailDocument("user_mails", "users", "default") {}
};
}
