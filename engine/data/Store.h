// Saved values in one SQLite file: bytes by key, in named collections. What belongs together goes into one Batch and
// lands whole or not at all. What could not be written, on a full disk say, is kept and goes with the next write, until
// it has landed; who reads meanwhile finds it. One program has the file at a time.
//
// After gather() writes wait for the next land(), as if everything between two of them stood in one Batch.
#pragma once
#include "engine/wiring/Signal.h"
#include <QByteArray>
#include <QHash>
#include <QMap>
#include <QString>
#include <QStringList>
#include <array>
#include <optional>

struct sqlite3;
struct sqlite3_stmt;

class Store {
    using Changes
        = QMap<std::pair<QString, QString>, std::optional<QByteArray>>; // by collection and key; none: removed

public:
    // A damaged file is put aside as "<file>.damaged-<date>" with one log line, and what can still be read of it stands
    // in a new one. Where there can be no file at all, one log line says so, and values last as long as the program.
    explicit Store(const QString& file) : Store(file, false) {}
    ~Store();
    Q_DISABLE_COPY_MOVE(Store)

    std::optional<QByteArray> get(const QString& key, const QString& collection = {}) const;
    bool set(const QString& key, const QByteArray& value, const QString& collection = {}); // false: not in the file yet
    bool remove(const QString& key, const QString& collection = {});
    bool clear(const QString& collection = {});
    bool clearAll(const QString& except = {}); // every collection, but those whose name begins with `except`
    QStringList keys(const QString& collection = {}) const;
    bool lastReadFailed() const { return m_readFailed; } // true: what was not found may still be in the file
    bool sync(); // after a purchase: what was written survives a power cut too. Not inside a batch

    void gather();
    bool land(); // true: all that was set so far survives a killed process. Inside a batch nothing lands

    // May stand inside another; without commit() nothing of it is kept.
    // Never keep one over a co_await: what others write meanwhile would be undone with it.
    class Batch {
    public:
        explicit Batch(Store& store);
        ~Batch();
        Q_DISABLE_COPY_MOVE(Batch)
        bool commit();

    private:
        Store& m_store;
        const Changes m_before;
        bool m_open = true;
    };

private:
    enum Statement { Get, Keys, Collections, Set, Remove, StatementCount };
    class Use;

    Store(const QString& file, bool isQuiet);
    void start();
    int open();
    int check();
    int prepare();
    int repair(int fault);
    void replaceBy(const QString& mended, const QString& why);
    int run(const char* text) const;
    void close();
    QStringList read(Statement statement, const QString& collection = {}) const;
    bool landAlone(); // lands the last change, unless a batch or a later land() does it
    int write();
    void complain(int fault) const;

    const QString m_file;
    sqlite3* m_db = nullptr;
    std::array<sqlite3_stmt*, StatementCount> m_statements {};
    Changes m_changes;                              // not in the file yet
    static inline QHash<QString, Changes> leftOver; // by file: what the file's next Store in this program takes over
    int m_depth = 0;                                // how many batches stand inside each other
    bool m_gathers = false;
    bool m_hasAll; // the file holds nothing that isn't in m_changes
    mutable bool m_readFailed = false;
    mutable bool m_complained; // a fault has been logged; no other is until a write succeeds
};

// Told before what was gathered lands: whoever keeps many small changes back writes them now, and they land, too.
Signal<>& beforeLanding();
