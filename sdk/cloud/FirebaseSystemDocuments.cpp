#include "engine/run/Loop.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/cloud/FirebaseSystem.h"

namespace Quelto {
static const QString ownDocument = "default";

static std::pair<QString, QString> atFirstBar(const QString& text)
{
    const auto bar = text.indexOf('|');
    return { text.left(bar), bar < 0 ? "" : text.mid(bar + 1) };
}

void FirebaseSystem::ListenForDocuments()
{
    auto& listener = BraxoSdkListener::Instance();
    const auto route = [this](Signal<Text>& signal, void (FirebaseSystem::*handle)(Text, Answer), Answer answer) {
        signal.listen(this, [=, this](const QString& payload) {
            loop().after(.01, this, [=, this] { (this->*handle)(payload, answer); });
        });
    };
    route(listener.OnFirestoreReadData, &FirebaseSystem::OnRead, Answer::Completed);
    route(listener.OnFirestoreReadFail, &FirebaseSystem::OnRead, Answer::Error);
    route(listener.OnFirestoreUpdateSuccess, &FirebaseSystem::OnUpdated, Answer::Completed);
    route(listener.OnFirestoreUpdateFail, &FirebaseSystem::OnUpdated, Answer::Error);
    route(listener.OnFirestoreSetSuccess, &FirebaseSystem::OnSet, Answer::Completed);
    route(listener.OnFirestoreSetFail, &FirebaseSystem::OnSet, Answer::Error);
}

void FirebaseSystem::ReadFirestoreAsync(Text collection, Told completed, Told error)
{
    ReadFirestoreAsync(collection, ownDocument, std::move(completed), std::move(error));
}

void FirebaseSystem::ReadFirestoreAsync(Text collection, Text document, Told completed, Told error)
{
    m_reads[collection].append({ document, std::move(completed), std::move(error) });
    if (!m_formerReads.contains(collection))
        SendRead(collection, document);
}

void FirebaseSystem::SendRead(Text collection, Text document)
{
    ++m_unanswered[collection];
    if (document == ownDocument)
        BraxoSdk::Instance().ReadFirestore(collection);
    else
        BraxoSdk::Instance().ReadFirestore(collection, document);
}

// An answer doesn't say whose document it brings. So nothing more is read from a collection until all reads that were
// sent there in the former account have been answered, or are given up.
void FirebaseSystem::LeaveReads()
{
    constexpr double patience = 10;
    for (const auto& [collection, count] : std::exchange(m_unanswered, {}).asKeyValueRange())
        if (count)
            m_formerReads[collection] += count;
    for (const QString& collection : m_reads.keys())
        Serve(
            m_reads[collection], [](Text) { return true; }, "the account has changed", Answer::Error);
    loop().after(patience, this, [this, last = ++m_accountsLeft] {
        if (last == m_accountsLeft)
            for (const QString& collection : m_formerReads.keys())
                ReadAgain(collection);
    });
}

bool FirebaseSystem::DropFormerAnswer(Text collection)
{
    const auto former = m_formerReads.find(collection);
    if (former == m_formerReads.end()) {
        m_unanswered[collection] = std::max(0, m_unanswered[collection] - 1);
        return false;
    }
    if (!--*former) // answers may come twice, so this waits for a late one
        loop().after(.5, this, [=, this] {
            if (m_formerReads.value(collection) <= 0)
                ReadAgain(collection);
        });
    return true;
}

void FirebaseSystem::ReadAgain(Text collection)
{
    if (m_formerReads.remove(collection))
        for (const Waiting& one : QList(m_reads[collection]))
            SendRead(collection, one.key);
}

void FirebaseSystem::UpdateFirestoreAsync(Text collection, Text translation, Text json, Told completed, Told error)
{
    m_updates[collection].append({ translation, std::move(completed), std::move(error) });
    BraxoSdk::Instance().UpdateFirestore(collection, translation, json);
}

void FirebaseSystem::SetFirestoreAsync(
    Text collection, Text json, std::function<void()> completed, std::function<void()> error)
{
    if (json.isEmpty())
        return;
    const auto plain = [](std::function<void()>& call) -> Told {
        return call ? [call = std::move(call)](Text) { call(); } : Told();
    };
    m_sets[collection].append({ {}, plain(completed), plain(error) });
    BraxoSdk::Instance().SetFirestore(collection, json);
}

// Callers leave the list before they hear the answer: what they ask for then waits for the next one.
void FirebaseSystem::Serve(WaitingList& list, const std::function<bool(Text key)>& isMeant, Text text, Answer answer)
{
    WaitingList served;
    list.removeIf([&](const Waiting& one) {
        if (isMeant(one.key))
            served.prepend(one);
        return isMeant(one.key);
    });
    for (const Waiting& one : served)
        if (const auto& call = answer == Answer::Completed ? one.completed : one.error)
            guard("an answer of the cloud", [&] { call(text); });
}

// "player_data|{…}" or, of a document with a name, "global_notify|mails|{…}". Players write bars into texts, too.
void FirebaseSystem::OnRead(Text payload, Answer answer)
{
    if (!payload.contains('|'))
        return;
    const auto [collection, rest] = atFirstBar(payload);
    if (DropFormerAnswer(collection))
        return;
    auto& list = m_reads[collection];
    const auto [name, data] = atFirstBar(rest);
    const bool isData = answer == Answer::Completed;
    const bool hasName = rest.contains('|')
        && (isData ? !name.contains('{') && !name.contains('[')
                   : std::any_of(list.begin(), list.end(), [&, &name = name](auto& one) { return one.key == name; }));
    if (!hasName)
        Serve(
            list, [](Text key) { return key == ownDocument; }, rest, answer);
    else if (!data.isEmpty() || !isData)
        Serve(
            list, [&name = name](Text key) { return key == name; }, data, answer);
}

void FirebaseSystem::OnUpdated(Text payload, Answer answer)
{
    const auto [collection, translation] = atFirstBar(payload);
    if (!translation.isEmpty())
        Serve(
            m_updates[collection], [&name = translation](Text key) { return key == name; }, translation, answer);
}

void FirebaseSystem::OnSet(Text collection, Answer answer)
{
    Serve(
        m_sets[collection], [](Text) { return true; }, {}, answer);
}
}
