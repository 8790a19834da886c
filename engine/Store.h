// Saved values in one SQLite file: bytes by key, in named collections. A set() is on disk when it returns and survives
// a killed process; what belongs together goes into one Batch and lands whole or not at all.
#pragma once
#include <QByteArray>
#include <QString>
#include <QStringList>
#include <memory>
#include <optional>

struct sqlite3;
struct sqlite3_stmt;

class Store {
public:
    // A damaged file is put aside as "<file>.damaged-<date>" with one log line, and a new one begins.
    explicit Store(const QString& file);
    ~Store();
    Q_DISABLE_COPY_MOVE(Store)

    std::optional<QByteArray> get(const QString& key, const QString& collection = {}) const;
    bool set(const QString& key, const QByteArray& value, const QString& collection = {}); // false: it was not written
    bool remove(const QString& key, const QString& collection = {});
    bool clear(const QString& collection = {});
    QStringList keys(const QString& collection = {}) const;
    void sync(); // after a purchase: survives a power cut too

    class Batch { // may stand inside another; without commit() nothing of it is kept
    public:
        explicit Batch(Store& store);
        ~Batch();
        Q_DISABLE_COPY_MOVE(Batch)
        bool commit();

    private:
        Store& m_store;
        bool m_open;
    };

private:
    sqlite3* m_db = nullptr;
    int m_depth = 0;
};
