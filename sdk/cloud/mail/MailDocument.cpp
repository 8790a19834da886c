/*
 * Keeps one cloud document of letters in step with what the player wants. Requests are queued as
 * wishes, and a single Work loop serves them: it reads the document, lets Take refresh m_letters
 * and settle claims, lets Mark add what is lacking, writes the list and reads again to see whether
 * it stuck. A claim is saved in MailClaims before its wish is queued, and Settle pays it when the
 * letter read back carries its token.
 */
#include "sdk/cloud/mail/MailDocument.h"
#include "engine/run/Loop.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/mail/MailClaims.h"
#include "sdk/core/data/ConvertExtensions.h"

namespace Quelto::Mail {

// Whose letters are read now. Empty: nobody's, since a letter's gift must not go into another account's game.
static QString account() { return cloud().IsGameOfAccount() ? cloud().FirebaseID() : QString(); }

static void call(const MailDocument::CallBack& callBack)
{
    if (callBack)
        guard("an answer of the post", callBack);
}

static Json::Array listIn(const Json& value) // an array, or a text that holds one
{
    if (!value.isText())
        return value.array();
    Json::Fault fault;
    const Json list = Json::parse(value.toText(), &fault);
    return fault.what.empty() ? list.array() : Json::wholeObjects(value.toText());
}

void MailDocument::RequestMail(CallBack completedCB, CallBack errorCB)
{
    Add({ Look, {}, std::move(completedCB), std::move(errorCB) });
}

void MailDocument::SetMailRead(const MailData& mail, CallBack successCB, CallBack failCB)
{
    if (const auto* letter = Find(mail.id); letter && !letter->is_read)
        Add({ Read, NameOf(mail.id), std::move(successCB), std::move(failCB) });
}

void MailDocument::SetMailDelete(const MailData& mail, CallBack successCB, CallBack failCB)
{
    if (const auto* letter = Find(mail.id); letter && letter->received)
        Add({ Delete, NameOf(mail.id), std::move(successCB), std::move(failCB) });
}

bool MailDocument::SetMailReceived(const MailData& mail, CallBack successCB, CallBack failCB)
{
    const auto* letter = Find(mail.id);
    const QString name = NameOf(mail.id);
    // Begin stands last, so nothing is saved for a letter that is gone or already taken. It must
    // come before Add, as Mark and Settle look for the saved claim and not for the wish.
    if (!letter || letter->received || !MailClaims::Instance().Begin(name, letter->EndTime().toMSecsSinceEpoch())) {
        call(failCB);
        return false;
    }
    Add({ Claim, name, std::move(successCB), std::move(failCB) });
    return true;
}

QList<MailData> MailDocument::GetShowMails() const
{
    QList<MailData> shown;
    if (m_account == account())
        std::copy_if(m_letters.begin(), m_letters.end(), std::back_inserter(shown),
            [](const MailData& mail) { return !mail.is_delete && !mail.received && !mail.IsExpired(); });
    return shown;
}

const MailData* MailDocument::Find(qint64 id) const
{
    const auto found = std::find_if(m_letters.begin(), m_letters.end(), [=](auto& mail) { return mail.id == id; });
    return found == m_letters.end() || m_account != account() ? nullptr : &*found;
}

QString MailDocument::NameOf(qint64 id) const { return m_account + '/' + m_collection + '/' + QString::number(id); }

void MailDocument::Add(Wish wish)
{
    m_wishes << std::move(wish);
    m_hasNewWish = true;
    if (!std::exchange(m_isAtWork, true))
        loop().startSteps(this, [this] { return Work(); });
}

// Reads the document, and writes the marks that it still lacks, until it lacks none.
Steps MailDocument::Work()
{
    bool isDone = false;
    // A mark usually takes two rounds: read and write, then read and find nothing to change. Only
    // writes are counted, so a round that starts over is free; after the fourth write the wishes
    // still waiting are told that they failed.
    for (int writes = 0; writes < 4;) { // another phone may undo a mark at the same moment: try again
        // Cleared before the read, so a wish that comes while the answer is awaited is seen below.
        m_hasNewWish = false;
        const QString reader = account();
        if (reader.isEmpty())
            break;
        const Answer read = Ask(
            [this](const Told& done, const Told& failed) { cloud().ReadFirestoreAsync(m_collection, done, failed); });
        co_await WaitUntil { [&read] { return read.State() != Statuses::Pending; } };
        // The account changed during the read: these letters may be somebody else's, so start
        // over.
        if (reader != account())
            continue;
        const Json document = Json::parse(read.Result().toUtf8());
        // An empty answer means that there is no document yet. Other text that isn't an object
        // ends the work before anything is written over it.
        if (read.State() == Statuses::Rejected || (!document.isObject() && !read.Result().isEmpty()))
            break;
        Json::Array letters = listIn(document[m_member]);
        m_account = reader;
        Take(letters);
        if (m_hasNewWish) // the wish may be for a letter that is newer than this answer
            continue;

        const QString change = Mark(letters);
        if (change.isEmpty()) {
            isDone = true;
            break;
        }
        ++writes;
        const Answer written = Write(change, document.object().empty(), letters);
        co_await WaitUntil { [&written] { return written.State() != Statuses::Pending; } };
        if (written.State() == Statuses::Rejected)
            break;
    }
    // The flag and the list are both reset before the callbacks run, so a callback may add a wish
    // and start new work.
    m_isAtWork = false;
    // Settle has already answered the claims that were decided. One still here hasn't been
    // settled, so it fails even if the rest is done, but the saved claim stays for the next look.
    for (const Wish& wish : std::exchange(m_wishes, {}))
        call(isDone && wish.kind != Claim ? wish.done : wish.failed);
    if (isDone)
        MailClaims::Instance().DropEnded();
}

auto MailDocument::Ask(const std::function<void(const Told& done, const Told& failed)>& call) -> Answer
{
    constexpr double patience = 10; // seconds: while a gift is claimed, the screen waits
    const Answer answer;
    const auto fail = [answer](const QString& why) { answer.Reject(Error(why)); };
    call([answer](const QString& text) { answer.Resolve(text); }, fail);
    loop().after(patience, this, [fail] { fail("no answer"); });
    return answer;
}

auto MailDocument::Write(const QString& operation, bool isNew, const Json::Array& letters) -> Answer
{
    const QString text = QString::fromStdString(Json(Json::Object { { m_member, letters } }).write());
    return Ask([&](const Told& done, const Told& failed) {
        if (isNew) // there is no document to change yet
            cloud().SetFirestoreAsync(
                m_collection, text, [done] { done({}); }, [failed] { failed({}); });
        else
            cloud().UpdateFirestoreAsync(m_collection, operation, text, done, failed);
    });
}

void MailDocument::Take(const Json::Array& letters)
{
    QHash<qint64, qsizetype> places;
    m_letters.clear();
    for (const Json& one : letters) {
        MailData letter = MailDataJsonConverter::Read(one);
        letter.type = m_type;
        if (!letter.id)
            continue;
        // Of two letters with one id, the taken one wins: 7 open and 7 received give a single
        // letter 7, received.
        if (!places.contains(letter.id)) {
            places[letter.id] = m_letters.size();
            m_letters << letter;
        } else if (auto& same = m_letters[places[letter.id]]; letter.received && !same.received)
            same = letter;
    }
    for (const MailData& letter : QList(m_letters))
        if (letter.received)
            Settle(letter);
    for (MailData& letter : m_letters) // another phone may have undone the mark, which is then set again
        letter.received |= MailClaims::Instance().IsPaid(NameOf(letter.id));
}

void MailDocument::Settle(const MailData& mail)
{
    const QString name = NameOf(mail.id);
    const auto* claim = MailClaims::Instance().Find(name);
    if (!claim || claim->isPaid)
        return;
    // If two phones write tokens a1 and b2, and b2 is what the letter holds now, the phone with b2
    // is paid and the other drops its claim. Compare before Drop, which removes what claim points
    // to.
    const bool isOurs = claim->token == mail.receiver;
    if (isOurs) { // the claim and its rewards are saved together, with this frame
        // Marked before the rewards are given, so whatever looks at the claim meanwhile finds it
        // paid.
        MailClaims::Instance().SetPaid(name);
        guard("the rewards of a letter", [&] { payRewards(mail); });
    } else
        MailClaims::Instance().Drop(name);
    for (const Wish& wish : QList(m_wishes))
        if (wish.kind == Claim && wish.mail == name)
            call(isOurs ? wish.done : wish.failed);
    m_wishes.removeIf([&](const Wish& wish) { return wish.kind == Claim && wish.mail == name; });
}

QString MailDocument::Mark(Json::Array& letters) const
{
    QString change = AddLetters(letters);
    for (Json& letter : letters) {
        const qint64 id = ConvertExtensions::Long(letter["id"]);
        const QString name = NameOf(id);
        const auto mark = [&](const char* flag, const char* word) {
            // A flag that is already set is no change. That is how Work ends: once everything has
            // stuck, the returned name is empty.
            if (ConvertExtensions::Bool(letter[flag]))
                return false;
            letter.set(flag, true);
            change = QString("%1_%2").arg(word).arg(id);
            return true;
        };
        for (const Wish& wish : m_wishes)
            if (wish.mail == name && wish.kind == Read)
                mark("is_read", "read");
            else if (wish.mail == name && wish.kind == Delete)
                mark("is_delete", "delete");
        // This goes by the claim and needs no wish, so one left over from an earlier run is picked
        // up. The token is written only along with the mark: a letter that another phone has taken
        // keeps that phone's token.
        const auto* claim = MailClaims::Instance().Find(name);
        if (claim && mark("received", "receive")) {
            letter.set("is_read", true);
            letter.set("receiver", claim->token);
        }
    }
    return change;
}
}
