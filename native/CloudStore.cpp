#include "native/CloudStore.h"
#include <memory>
#include <sqlite3.h>
#include <stdexcept>

CloudStore::~CloudStore() { sqlite3_close(m_db); }

void CloudStore::Open()
{
    const bool isOpen = sqlite3_open(m_file.toUtf8().constData(), &m_db) == SQLITE_OK
        && sqlite3_busy_timeout(m_db, 1000) == SQLITE_OK // other phones write for a moment only
        && sqlite3_exec(m_db,
               "pragma journal_mode = wal; pragma synchronous = normal;"
               "create table if not exists records (kind text, key text, value text, primary key (kind, key))",
               nullptr, nullptr, nullptr)
            == SQLITE_OK;
    if (isOpen)
        return;
    qWarning("%s can't be opened: %s", qPrintable(m_file), sqlite3_errmsg(m_db));
    sqlite3_close(std::exchange(m_db, nullptr)); // the next call tries to open the file again
    throw std::runtime_error("the cloud can't be reached");
}

QList<QByteArray> CloudStore::Run(const char* text, const QList<QByteArray>& values)
{
    if (!m_db)
        Open();
    sqlite3_stmt* made = nullptr;
    int answer = sqlite3_prepare_v2(m_db, text, -1, &made, nullptr);
    const std::unique_ptr<sqlite3_stmt, decltype(&sqlite3_finalize)> statement(made, sqlite3_finalize);
    for (int i = 0; i < values.size() && !answer; ++i)
        answer = sqlite3_bind_text(made, i + 1, values[i].constData(), int(values[i].size()), SQLITE_STATIC);
    QList<QByteArray> rows;
    while (!answer || answer == SQLITE_ROW)
        if ((answer = sqlite3_step(made)) == SQLITE_ROW)
            rows << QByteArray(
                reinterpret_cast<const char*>(sqlite3_column_text(made, 0)), sqlite3_column_bytes(made, 0));
    if (answer != SQLITE_DONE) {
        qWarning("%s: %s", qPrintable(m_file), sqlite3_errmsg(m_db));
        throw std::runtime_error("the cloud has a fault");
    }
    return rows;
}

struct Damaged : std::runtime_error {
    using runtime_error::runtime_error;
};

Json CloudStore::Get(const QString& kind, const QString& key)
{
    const auto rows = Run("select value from records where kind = ?1 and key = ?2", { kind.toUtf8(), key.toUtf8() });
    Json::Fault fault;
    Json value = rows.isEmpty() ? Json() : Json::parse(rows[0], &fault);
    if (!fault.what.empty())
        throw Damaged("a record among the " + kind.toStdString() + " can't be read");
    return value;
}

Json CloudStore::GetWhole(const QString& kind, const QString& key, const std::function<Json()>& instead)
{
    try {
        return Get(kind, key);
    } catch (const Damaged& fault) {
        qWarning("%s: %s", qPrintable(key), fault.what());
    }
    Run("insert or replace into records select 'damaged ' || kind, key, value from records where kind = ?1 and key = "
        "?2",
        { kind.toUtf8(), key.toUtf8() });
    const Json value = instead ? instead() : Json();
    Set(kind, key, value);
    return value;
}

void CloudStore::Set(const QString& kind, const QString& key, const Json& value)
{
    if (value.isNull())
        Run("delete from records where kind = ?1 and key = ?2", { kind.toUtf8(), key.toUtf8() });
    else
        Run("insert or replace into records values (?1, ?2, ?3)",
            { kind.toUtf8(), key.toUtf8(), QByteArray::fromStdString(value.write()) });
}

QStringList CloudStore::Keys(const QString& kind)
{
    QStringList keys;
    for (const auto& key : Run("select key from records where kind = ?1 order by key", { kind.toUtf8() }))
        keys << QString::fromUtf8(key);
    return keys;
}

void CloudStore::Together(const std::function<void()>& changes)
{
    Run("begin immediate");
    try {
        changes();
        Run("commit");
    } catch (...) {
        sqlite3_exec(m_db, "rollback", nullptr, nullptr, nullptr);
        throw;
    }
}
