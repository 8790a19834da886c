// Saved values in one SQLite file: bytes by key, in named collections. What set() reported as written survives a killed
// process; what belongs together goes into one Batch and lands whole or not at all. One program has the file at a time.
//
// After gather() writes wait for the next land(), as if everything between two of them stood in one Batch.
#pragma once
#include "engine/Signal.h"
#include <QByteArray>
#include <QString>
#include <QStringList>
#include <array>
#include <optional>

struct sqlite3;
struct sqlite3_stmt;

class Store {
public:
    // A damaged file is put aside as "<file>.damaged-<date>" with one log line, and a new one begins. Where there can
    // be no file at all, one log line says so, nothing is found and every write tells that it failed.
    explicit Store(const QString& file);
    ~Store();
    Q_DISABLE_COPY_MOVE(Store)

    std::optional<QByteArray> get(const QString& key, const QString& collection = {}) const;
    bool set(const QString& key, const QByteArray& value, const QString& collection = {}); // false: it was not written
    bool remove(const QString& key, const QString& collection = {});
    bool clear(const QString& collection = {});
    bool clearAll(const QString& except = {}); // every collection, but those whose name begins so
    QStringList keys(const QString& collection = {}) const;
    bool lastReadFailed() const { return m_readFailed; } // and did not just find nothing
    bool sync(); // after a purchase: what was written survives a power cut too. Not inside a batch

    void gather();
    bool land(); // not inside a batch. False: what was written since the last time is lost

    // May stand inside another; without commit() nothing of it is kept. A write that fails undoes all of them.
    // Never keep one over a co_await: what others write meanwhile would be undone with it.
    class Batch {
    public:
        explicit Batch(Store& store);
        ~Batch();
        Q_DISABLE_COPY_MOVE(Batch)
        bool commit();

    private:
        Store& m_store;
        bool m_open = true;
    };

private:
    enum Statement { Get, Keys, Set, Remove, Clear, ClearAll, Begin, Undo, End, StatementCount };
    class Use;

    void beginGathering();
    int open();
    int check();
    int prepare();
    int run(const char* text);
    void close();
    void putAside(int fault);
    bool write(
        Statement statement, const QString& collection = {}, const QString& key = {}, const QByteArray& value = {});
    bool endBatch(bool keep);
    void complain() const;

    const QString m_file;
    sqlite3* m_db = nullptr;
    std::array<sqlite3_stmt*, StatementCount> m_statements {};
    int m_depth = 0;       // of batches
    bool m_gathers = false, m_isGathering = false; // the second one: its batch is open
    bool m_failed = false; // a write inside the open batches
    mutable bool m_readFailed = false;
    mutable bool m_complained = false; // once, until a write succeeds
};

// Told before what was gathered lands: whoever keeps many small changes back writes them now, once, and they land with it.
Signal<>& beforeLanding();
