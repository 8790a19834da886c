/*
 * Keeps what has been set or removed in m_changes until land() has written it to an SQLite table
 * in one transaction; reads look there first, then in the file. Opening checks the file, and one
 * whose contents are at fault is salvaged into a new one that takes its place. Without a database
 * m_changes serves alone, and m_hasAll tells whether that is everything. A batch holds back
 * landing and can put the earlier m_changes back.
 */
#include "engine/data/Store.h"
#include "engine/data/Salvage.h"
#include "engine/data/SavingTrouble.h"
#include "engine/run/Clock.h"
#include "engine/wiring/Single.h"
#include <QDateTime>
#include <QFile>
#include <QFileInfo>
#include <QSet>
#include <sqlite3.h>

// A prepared statement with its values; ready for the next use when this one ends.
class Store::Use {
public:
    Use(sqlite3_stmt* statement, const QString& collection, const QString& key = {})
        : m_statement(statement), m_texts { collection.toUtf8(), key.toUtf8() }
    {
        // The Collections statement has no parameter and Keys only one; the third of Set is bound
        // in write(). SQLITE_STATIC makes SQLite keep the bare pointer, which is why the UTF-8
        // bytes live in m_texts until the reset.
        for (int i = 0; i < std::min(2, sqlite3_bind_parameter_count(statement)); ++i)
            sqlite3_bind_text(statement, i + 1, m_texts[i].constData(), int(m_texts[i].size()), SQLITE_STATIC);
    }
    ~Use() { sqlite3_reset(m_statement); }
    Q_DISABLE_COPY_MOVE(Use)

    int step() { return sqlite3_step(m_statement); }
    QByteArray result() const
    {
        const auto* bytes = static_cast<const char*>(sqlite3_column_blob(m_statement, 0));
        return { bytes, sqlite3_column_bytes(m_statement, 0) };
    }

private:
    sqlite3_stmt* const m_statement;
    const QByteArray m_texts[2];
};

// A file that is absent or empty has nothing to lose, so m_hasAll starts as true; m_changes starts
// with what an earlier Store of this file could not land.
Store::Store(const QString& file, bool isQuiet)
    : m_file(file), m_changes(leftOver.take(file)), m_hasAll(!QFileInfo(file).size()), m_complained(isQuiet)
{
    start();
}

Store::~Store()
{
    m_gathers = false;                 // land() must not tell beforeLanding(): its listeners are gone by now
    if (!land() && (m_db || m_hasAll)) // what was set while the file could not be read is dropped
        leftOver[m_file] = m_changes;
    close();
}

void Store::start()
{
    const QString mended = m_file + ".mended";
    if (!QFile::exists(m_file) && QFile::exists(mended)) // the program ended in the middle of repair()
        replaceBy(mended, "the program ended while it was mended");
    int fault = open();
    // These codes speak of the contents. Others, such as that of a locked file, must not lead to
    // repair(), which would move a file away that may be whole.
    if (fault == SQLITE_CORRUPT || fault == SQLITE_NOTADB || fault == SQLITE_ERROR) // ERROR: the table is another one
        fault = repair(fault);
    if (!fault)
        return;
    noteTrouble(SavingTrouble::CantSave);
    if (!std::exchange(m_complained, true))
        qWarning("%s can't be opened, nothing will be saved: %s", qPrintable(m_file), sqlite3_errstr(fault));
}

int Store::open()
{
    // SQLite would delete a log whose main file is lost or has a single byte, and the last written values with it.
    if (QFileInfo(m_file).size() <= 1 && QFileInfo(m_file + "-wal").size() > 0)
        return SQLITE_CORRUPT;
    int fault = sqlite3_open(m_file.toUtf8().constData(), &m_db);
    if (!fault)
        fault = check();
    if (!fault)
        fault = prepare();
    if (fault)
        close();
    // Drops the extended part a code may have, so that start() can compare: SQLITE_CORRUPT_INDEX
    // is 779, and 779 & 255 is 11, SQLITE_CORRUPT.
    return fault & 0xff;
}

int Store::check()
{
    sqlite3_busy_timeout(m_db, 200); // the program before this one may be about to end
    sqlite3_db_config(m_db, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr); // a damaged file stays as it is
    // The lock mode comes before wal, so that SQLite keeps the log's index in its own memory
    // rather than in a shared file. With synchronous at normal a commit outlives a killed process,
    // but not surely a power cut; sync() is for that.
    const int fault = run("pragma locking_mode = exclusive; pragma journal_mode = wal; pragma synchronous = normal;"
                          "pragma secure_delete = on"); // wipes unused pages, where salvage() would find old values
    if (fault)
        return fault;
    // A sound file gives the single row "ok". Another text makes the callback return 1, on which
    // sqlite3_exec() stops with SQLITE_ABORT; that is turned into SQLITE_CORRUPT for start() to
    // see.
    const auto isFault = [](void*, int, char** row, char**) { return int(row[0] != std::string_view("ok")); };
    const int found = sqlite3_exec(m_db, "pragma integrity_check(1)", isFault, nullptr, nullptr);
    return found == SQLITE_ABORT ? SQLITE_CORRUPT : found;
}

int Store::prepare()
{
    // In the order of enum Statement, which indexes m_statements; the assertion below checks the
    // count alone.
    static constexpr const char* texts[] = {
        "select v from kv where c = ?1 and k = ?2",
        "select k from kv where c = ?1 order by k",
        "select distinct c from kv",
        "insert into kv values (?1, ?2, ?3) on conflict (c, k) do update set v = excluded.v",
        "delete from kv where c = ?1 and k = ?2",
    };
    static_assert(std::size(texts) == StatementCount);
    int fault
        = run("create table if not exists kv (c text, k text, v blob not null, primary key (c, k)) without rowid");
    for (int i = 0; i < StatementCount && !fault; ++i)
        fault = sqlite3_prepare_v3(m_db, texts[i], -1, SQLITE_PREPARE_PERSISTENT, &m_statements[i], nullptr);
    if (!fault)
        sqlite3_db_config(m_db, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 0, nullptr);
    return fault;
}

int Store::run(const char* text) const { return sqlite3_exec(m_db, text, nullptr, nullptr, nullptr); }

void Store::close()
{
    for (auto*& statement : m_statements)
        sqlite3_finalize(std::exchange(statement, nullptr));
    sqlite3_close(std::exchange(m_db, nullptr));
}

// What can be read goes into a new file first: whenever the program ends, one of the two is there.
int Store::repair(int fault)
{
    const auto [values, damaged] = salvage(m_file);
    // What is in m_changes is newer than the file, removals included, so a salvaged value never
    // replaces it.
    for (const auto& [key, value] : values.asKeyValueRange())
        if (!m_changes.contains(key))
            m_changes.insert(key, value);
    m_hasAll = true;
    noteTrouble(SavingTrouble::Damaged);

    const QString mended = m_file + ".mended";
    for (const char* part : { "", "-wal" }) // what an earlier try has left
        QFile::remove(mended + part);
    {
        // The block closes the new file before it is renamed. sync() has moved its values out of
        // the log, as replaceBy() takes only the main file along. If it fails, the damaged file is
        // still in place and m_changes holds what could be read.
        Store store(mended, true);
        store.m_changes = m_changes;
        if (!store.sync())
            return SQLITE_FULL;
    }
    replaceBy(mended,
        QString("%1; %2 values could be read, %3 records could not")
            .arg(sqlite3_errstr(fault))
            .arg(values.size())
            .arg(damaged));
    fault = open();
    if (!fault)
        m_changes.clear();
    return fault;
}

void Store::replaceBy(const QString& mended, const QString& why)
{
    const auto now = QDateTime::fromMSecsSinceEpoch(clocks().device.now(), Qt::UTC);
    const QString name = m_file + ".damaged-" + now.toString("yyyyMMdd-HHmmss");
    QString free = name;
    for (int n = 2; QFile::exists(free) || QFile::exists(free + "-wal"); ++n)
        free = name + "-" + QString::number(n);
    // QFile::rename() doesn't overwrite, so the old file leaves first. Its log must go too, or
    // SQLite would take it for the new file's.
    QFile::rename(m_file, free);
    QFile::rename(m_file + "-wal", free + "-wal");
    QFile::rename(mended, m_file);
    qWarning("%s was damaged and is now %s (%s)", qPrintable(m_file), qPrintable(free), qPrintable(why));
}

std::optional<QByteArray> Store::get(const QString& key, const QString& collection) const
{
    m_readFailed = false;
    // A removed key is found here as well, as an empty optional, and hides the value still in the
    // file.
    if (const auto changed = m_changes.constFind({ collection, key }); changed != m_changes.cend())
        return *changed;
    m_readFailed = !m_db && !m_hasAll;
    if (!m_db)
        return {};
    Use use(m_statements[Get], collection, key);
    const int answer = use.step();
    if (answer == SQLITE_ROW)
        return use.result();
    m_readFailed = answer != SQLITE_DONE;
    if (m_readFailed)
        complain(answer);
    return {};
}

QStringList Store::read(Statement statement, const QString& collection) const
{
    QStringList all;
    m_readFailed = !m_db && !m_hasAll;
    if (!m_db)
        return all;
    Use use(m_statements[statement], collection);
    int answer;
    while ((answer = use.step()) == SQLITE_ROW)
        all << QString::fromUtf8(use.result());
    m_readFailed = answer != SQLITE_DONE;
    if (m_readFailed)
        complain(answer);
    return all;
}

QStringList Store::keys(const QString& collection) const
{
    QStringList all = read(Keys, collection);
    bool isSorted = true;
    // Only differences count: a set key the file lacks is added, a removed one it has is taken
    // out. removeOne() keeps the order, so sorting is needed just after adding.
    for (const auto& [key, value] : m_changes.asKeyValueRange())
        if (key.first == collection && value.has_value() != all.contains(key.second)) {
            if (!value)
                all.removeOne(key.second);
            else {
                all << key.second;
                isSorted = false;
            }
        }
    if (!isSorted)
        all.sort();
    return all;
}

bool Store::set(const QString& key, const QByteArray& value, const QString& collection)
{
    m_changes[{ collection, key }] = value;
    return landAlone();
}

bool Store::remove(const QString& key, const QString& collection)
{
    m_changes[{ collection, key }] = std::nullopt;
    return landAlone();
}

bool Store::clear(const QString& collection)
{
    for (const auto& key : keys(collection))
        m_changes[{ collection, key }] = std::nullopt;
    return !m_readFailed && landAlone();
}

bool Store::clearAll(const QString& except)
{
    QStringList collections = read(Collections);
    for (const auto& [collection, key] : m_changes.keys())
        collections << collection;
    Batch batch(*this);
    // A collection may be listed twice, but the second clear() finds no keys left. The test for an
    // empty `except` is needed because every text starts with an empty one.
    for (const auto& collection : collections)
        if (except.isEmpty() || !collection.startsWith(except))
            clear(collection);
    return batch.commit();
}

void Store::gather() { m_gathers = true; }

Signal<>& beforeLanding()
{
    struct BeforeLanding : Signal<> {};
    return single<BeforeLanding>();
}

bool Store::land()
{
    if (m_depth)
        return false;
    // Listeners may call set(): m_gathers keeps that from landing by itself and coming back here.
    if (m_gathers)
        beforeLanding()();
    if (m_changes.isEmpty())
        return m_db;
    if (!m_db && m_hasAll) // there may be room for a file now
        start();
    const int fault = m_db ? write() : SQLITE_CANTOPEN;
    if (!fault) {
        m_changes.clear();
        m_complained = false;
    } else {
        noteTrouble(SavingTrouble::CantSave);
        complain(fault);
    }
    return !fault;
}

int Store::write()
{
    int fault = run("begin");
    for (auto change = m_changes.cbegin(); !fault && change != m_changes.cend(); ++change) {
        const auto& [collection, key] = change.key();
        Use use(m_statements[*change ? Set : Remove], collection, key);
        if (const auto& value = *change)
            sqlite3_bind_blob64(m_statements[Set], 3, value->constData(), value->size(), SQLITE_STATIC);
        const int answer = use.step();
        fault = answer == SQLITE_DONE ? SQLITE_OK : answer;
    }
    if (!fault)
        fault = run("commit");
    // Also after a failed commit, which can leave the transaction open; the next begin would fail
    // then.
    if (fault)
        run("rollback");
    return fault;
}

bool Store::sync()
{
    if (!land())
        return false;
    // Syncs the log and copies it into the main file, which a commit alone doesn't do.
    const int fault = sqlite3_wal_checkpoint_v2(m_db, nullptr, SQLITE_CHECKPOINT_FULL, nullptr, nullptr);
    if (fault)
        complain(fault);
    return !fault;
}

void Store::complain(int fault) const
{
    if (!std::exchange(m_complained, true))
        qWarning("saved values, %s: %s", qPrintable(m_file), sqlite3_errstr(fault));
}

Store::Batch::Batch(Store& store) : m_store(store), m_before(store.m_changes) { ++m_store.m_depth; }

Store::Batch::~Batch()
{
    if (!m_open)
        return;
    --m_store.m_depth;
    // Undoes inner batches too, even committed ones: land() refuses while m_depth isn't 0, so none
    // of their changes has been written.
    m_store.m_changes = m_before;
}

bool Store::Batch::commit()
{
    if (!std::exchange(m_open, false))
        return false;
    --m_store.m_depth;
    return m_store.landAlone();
}

// While gathering or inside a batch land() isn't called, and true comes back before anything is
// written.
bool Store::landAlone() { return m_gathers || m_depth || land(); }
