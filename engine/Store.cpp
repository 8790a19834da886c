/*
 * Keeps values in a single SQLite table, read and written by statements that are prepared once.
 * The constructor opens and checks the file, puts a damaged one aside and tries once more; if that
 * fails too, m_db stays null, and reads and writes fail at once. Changes, and the opening and
 * closing of batches, pass through write(), which opens the gathering batch when needed and undoes
 * all open batches after a fault. Batches are nested savepoints counted by m_depth, and releasing
 * the outermost commits.
 */
#include "engine/Store.h"
#include "engine/Clock.h"
#include "engine/Single.h"
#include <QDateTime>
#include <QFile>
#include <QFileInfo>
#include <sqlite3.h>

// A prepared statement with its values; ready for the next use when this one ends.
class Store::Use {
public:
    // Binds at most as many texts as the statement has parameters: two for Get, one for Keys, none
    // for Begin. SQLITE_STATIC makes no copy, so m_texts must live until the reset.
    Use(sqlite3_stmt* statement, const QString& collection, const QString& key = {})
        : m_statement(statement), m_texts { collection.toUtf8(), key.toUtf8() }
    {
        for (int i = 0; i < std::min(2, sqlite3_bind_parameter_count(statement)); ++i)
            sqlite3_bind_text(statement, i + 1, m_texts[i].constData(), int(m_texts[i].size()), SQLITE_STATIC);
    }
    ~Use() { sqlite3_reset(m_statement); }
    Q_DISABLE_COPY_MOVE(Use)

    int step() { return sqlite3_step(m_statement); }
    // Copies the bytes, since the reset at the end of the Use takes away SQLite's own.
    QByteArray result() const
    {
        const auto* bytes = static_cast<const char*>(sqlite3_column_blob(m_statement, 0));
        return { bytes, sqlite3_column_bytes(m_statement, 0) };
    }

private:
    sqlite3_stmt* const m_statement;
    const QByteArray m_texts[2];
};

Store::Store(const QString& file) : m_file(file)
{
    int fault = open();
    if (fault == SQLITE_CORRUPT || fault == SQLITE_NOTADB) {
        putAside(fault);
        fault = open();
    }
    if (fault)
        qWarning("%s can't be opened, nothing will be saved: %s", qPrintable(file), sqlite3_errstr(fault));
}

Store::~Store()
{
    m_gathers = false; // whoever kept changes back is gone
    land();
    close();
}

int Store::open()
{
    // SQLite would delete a log whose main file is lost, and the last written values with it (one byte is none to it).
    if (QFileInfo(m_file).size() <= 1 && QFileInfo(m_file + "-wal").size() > 0)
        return SQLITE_CORRUPT;
    int fault = sqlite3_open(m_file.toUtf8().constData(), &m_db);
    if (!fault)
        fault = check();
    if (!fault)
        fault = prepare();
    if (fault)
        close();
    // Keeps the primary code, on which the constructor decides: SQLITE_CORRUPT_INDEX, 779, becomes
    // SQLITE_CORRUPT, 11.
    return fault & 0xff;
}

int Store::check()
{
    sqlite3_busy_timeout(m_db, 200); // the program before this one may be about to end
    sqlite3_db_config(m_db, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr); // a damaged file stays as it is
    // In WAL mode, normal doesn't flush the log at each commit: it outlives a killed process, and
    // sync() is there for a power cut.
    const int fault = run("pragma locking_mode = exclusive; pragma journal_mode = wal; pragma synchronous = normal");
    if (fault)
        return fault;
    // A row other than ok makes the callback return 1, so sqlite3_exec stops with SQLITE_ABORT.
    // That is turned into SQLITE_CORRUPT, for which the constructor puts the file aside.
    const auto isFault = [](void*, int, char** row, char**) { return int(row[0] != std::string_view("ok")); };
    const int found = sqlite3_exec(m_db, "pragma quick_check(1)", isFault, nullptr, nullptr);
    return found == SQLITE_ABORT ? SQLITE_CORRUPT : found;
}

int Store::prepare()
{
    // In the order of enum Statement; the static_assert checks only the count. ClearAll with
    // "game" spares "game" and "game2" and empties "shop".
    static constexpr const char* texts[] = {
        "select v from kv where c = ?1 and k = ?2",
        "select k from kv where c = ?1 order by k",
        "insert into kv values (?1, ?2, ?3) on conflict (c, k) do update set v = excluded.v",
        "delete from kv where c = ?1 and k = ?2",
        "delete from kv where c = ?1",
        "delete from kv where ?1 = '' or substr(c, 1, length(?1)) <> ?1",
        "savepoint batch",
        "rollback to batch",
        "release batch",
    };
    static_assert(std::size(texts) == StatementCount);
    int fault
        = run("create table if not exists kv (c text, k text, v blob not null, primary key (c, k)) without rowid");
    for (int i = 0; i < StatementCount && !fault; ++i)
        fault = sqlite3_prepare_v3(m_db, texts[i], -1, SQLITE_PREPARE_PERSISTENT, &m_statements[i], nullptr);
    // The check has passed, so from here on closing may write the log back into the main file.
    if (!fault)
        sqlite3_db_config(m_db, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 0, nullptr);
    return fault;
}

int Store::run(const char* text) { return sqlite3_exec(m_db, text, nullptr, nullptr, nullptr); }

// Statements first, as sqlite3_close refuses while one is left. sqlite3_finalize takes null, so
// this also serves after a half-done prepare().
void Store::close()
{
    for (auto*& statement : m_statements)
        sqlite3_finalize(std::exchange(statement, nullptr));
    sqlite3_close(std::exchange(m_db, nullptr));
}

// Looks for a name that is free for both the file and its log, trying "-2", then "-3" at the end.
// The log moves under the same new name, as SQLite looks for it beside its main file. It is moved
// even if there was no main file.
void Store::putAside(int fault)
{
    const auto now = QDateTime::fromMSecsSinceEpoch(clocks().device.now(), Qt::UTC);
    const QString name = m_file + ".damaged-" + now.toString("yyyyMMdd-HHmmss");
    QString free = name;
    for (int n = 2; QFile::exists(free) || QFile::exists(free + "-wal"); ++n)
        free = name + "-" + QString::number(n);
    const bool moved = QFile::rename(m_file, free);
    if (QFile::rename(m_file + "-wal", free + "-wal") || moved)
        qWarning("%s was damaged (%s) and is now %s. A new one begins", qPrintable(m_file), sqlite3_errstr(fault),
            qPrintable(free));
}

std::optional<QByteArray> Store::get(const QString& key, const QString& collection) const
{
    m_readFailed = !m_db;
    if (!m_db)
        return {};
    Use use(m_statements[Get], collection, key);
    const int answer = use.step();
    if (answer == SQLITE_ROW)
        return use.result();
    m_readFailed = answer != SQLITE_DONE;
    if (m_readFailed)
        complain();
    return {};
}

QStringList Store::keys(const QString& collection) const
{
    QStringList all;
    m_readFailed = !m_db;
    if (!m_db)
        return all;
    Use use(m_statements[Keys], collection);
    int answer;
    while ((answer = use.step()) == SQLITE_ROW)
        all << QString::fromUtf8(use.result());
    m_readFailed = answer != SQLITE_DONE;
    if (m_readFailed)
        complain();
    return all;
}

bool Store::set(const QString& key, const QByteArray& value, const QString& collection)
{
    return write(Set, collection, key, value);
}

bool Store::remove(const QString& key, const QString& collection) { return write(Remove, collection, key); }
bool Store::clear(const QString& collection) { return write(Clear, collection); }
bool Store::clearAll(const QString& except) { return write(ClearAll, except); }

// After a fault inside a batch the whole transaction is rolled back, and m_failed turns later
// writes away until the outermost batch has ended. Without it they would be written although the
// first half of their batch is gone.
bool Store::write(Statement statement, const QString& collection, const QString& key, const QByteArray& value)
{
    beginGathering();
    if (!m_db || m_failed)
        return false;
    Use use(m_statements[statement], collection, key);
    if (statement == Set)
        sqlite3_bind_blob64(m_statements[Set], 3, value.constData(), value.size(), SQLITE_STATIC);
    if (use.step() == SQLITE_DONE) {
        if (sqlite3_get_autocommit(m_db)) // else it still waits for the end of its batch
            m_complained = false;
        return true;
    }
    // Before the rollback, which would replace SQLite's error message.
    complain();
    if (m_depth) {
        m_failed = true;
        run("rollback");
    }
    return false;
}

void Store::gather() { m_gathers = true; }

// The flag is set before write(Begin), which calls this again and then finds nothing to do.
void Store::beginGathering()
{
    if (m_gathers && !std::exchange(m_isGathering, true)) {
        ++m_depth;
        write(Begin);
    }
}

Signal<>& beforeLanding()
{
    // A type of its own, since single() keeps one instance per type and another user of Signal<>
    // would share it.
    struct BeforeLanding : Signal<> {};
    return single<BeforeLanding>();
}

// Listeners write first, while the gathering batch is open or can still be opened, and endBatch()
// then commits all of it.
bool Store::land()
{
    if (m_gathers)
        beforeLanding()();
    const bool landed = !m_isGathering || endBatch(true);
    // Only after endBatch(): while it is true, write(End) doesn't open a new gathering.
    m_isGathering = false;
    return landed;
}

bool Store::sync()
{
    if (!m_db || !land())
        return false;
    // Flushes the log and copies it into the main file. It can't run inside an open write
    // transaction, hence land() first.
    const bool done = !sqlite3_wal_checkpoint_v2(m_db, nullptr, SQLITE_CHECKPOINT_FULL, nullptr, nullptr);
    if (!done)
        complain();
    return done;
}

void Store::complain() const
{
    if (!std::exchange(m_complained, true))
        qWarning("saved values, %s: %s", qPrintable(m_file), sqlite3_errmsg(m_db));
}

Store::Batch::Batch(Store& store) : m_store(store)
{
    m_store.beginGathering();
    ++m_store.m_depth;
    m_store.write(Begin);
}

Store::Batch::~Batch()
{
    if (m_open)
        m_store.endBatch(false);
}

bool Store::Batch::commit() { return std::exchange(m_open, false) && m_store.endBatch(true); }

// All savepoints have the same name, and SQLite takes the innermost. A rollback to a savepoint
// leaves it open, so End follows Undo too.
bool Store::endBatch(bool keep)
{
    if (!keep)
        write(Undo);
    const bool ended = write(End);
    // Counted down after End, so that a failing End still finds m_depth above 0 and rolls back.
    // m_failed holds until the outermost batch is over.
    if (--m_depth == 0)
        m_failed = false;
    return keep && ended;
}
