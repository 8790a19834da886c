/*
 * Tests the store that keeps named values in an SQLite file, above all when things go wrong:
 * killed processes, damaged files, a full disk, a file that is in use. Most tests write through
 * one Store, close it, change the file or its surroundings, and open another Store on the same
 * path to see what is left. Closing matters, because a second Store can't use a file that the
 * first still holds. The log and nextTrouble() show what was noticed and how often the player
 * hears of it.
 */
#include "engine/data/Store.h"
#include "engine/data/SavingTrouble.h"
#include "engine/run/Clock.h"
#include "tests/support/FullDisk.h"
#include "tests/support/Game.h"
#include <QDir>
#include <QElapsedTimer>
#include <QFile>
#include <QTemporaryDir>
#include <csignal>
#include <random>
#include <sqlite3.h>
#include <sys/wait.h>
#include <unistd.h>

struct StoreTest : GameTest {
    // Has to stand before the file name, which is made from it: members are set up in the order
    // they are declared.
    QTemporaryDir folder;
    const QString file = folder.filePath("store.sqlite");

    // A file that can't be opened gives empty bytes, the same as an empty file.
    static QByteArray bytesOf(const QString& name)
    {
        QFile from(name);
        return from.open(QFile::ReadOnly) ? from.readAll() : QByteArray();
    }
    static void fillWith(const QString& name, const QByteArray& bytes)
    {
        QFile to(name);
        ASSERT_TRUE(to.open(QFile::WriteOnly));
        to.write(bytes);
    }
    // The Store is closed at the end, so the file can then be read or changed as a whole. 200
    // values of 500 bytes are 100,000 bytes, about 25 pages of 4096.
    void fill() // writes enough for many pages
    {
        Store store(file);
        for (int i = 0; i < 200; ++i)
            store.set(QString::number(i), QByteArray(500, 'x'));
    }
    QStringList names() const { return QDir(folder.path()).entryList(QDir::Files); }
};

TEST_F(StoreTest, KeepsAnyTextAndBytesOverARestart)
{
    // Names that are easily mixed up or cut: an empty one, two that differ only in case, one with
    // a quote and SQL in it, and one with a zero byte that must not end up as "a".
    const QString odd[] = { "", "a", "A", "it's; drop table kv --", "Zażółć 😀", QString::fromUtf8("a\0b", 3) };
    const QByteArray value("\0\xff'", 3);
    {
        Store store(file);
        for (const auto& name : odd) {
            EXPECT_TRUE(store.set(name, "old"));
            EXPECT_TRUE(store.set(name, value + name.toUtf8()));
            EXPECT_TRUE(store.set(name, "", "other"));
        }
        EXPECT_TRUE(store.sync());
    }
    Store store(file);
    for (const auto& name : odd) {
        EXPECT_EQ(store.get(name), value + name.toUtf8());
        EXPECT_EQ(store.get(name, "other"), "");
    }
    EXPECT_EQ(store.keys().size(), 6);
    // Removing a name that isn't there succeeds too.
    EXPECT_TRUE(store.remove("a") && store.remove("never there"));
    // A missing value is nullopt, which is not the same as the empty value that "other" holds.
    EXPECT_EQ(store.get("a"), std::nullopt);
    EXPECT_EQ(store.get("a", "other"), "");
    EXPECT_TRUE(store.clear());
    EXPECT_EQ(store.keys(), QStringList());
    EXPECT_EQ(store.keys("other").size(), 6);
    EXPECT_TRUE(store.clearAll());
    EXPECT_EQ(store.keys("other"), QStringList());
    EXPECT_EQ(logged, QStringList());
}

TEST_F(StoreTest, BatchesLandWholeOrNotAtAll)
{
    Store store(file);
    for (const bool outer : { false, true })
        for (const bool inner : { false, true }) {
            store.clear();
            {
                Store::Batch one(store);
                store.set("outer", "1");
                {
                    // The inner batch counts only if both are committed. With outer but not inner,
                    // "outer" and "later" stay and "inner" goes; with inner but not outer, nothing
                    // stays.
                    Store::Batch two(store);
                    store.set("inner", "1");
                    EXPECT_EQ(store.get("inner"), "1");
                    if (inner)
                        two.commit();
                }
                store.set("later", "1");
                if (outer)
                    one.commit();
            }
            EXPECT_EQ(store.get("outer").has_value(), outer);
            EXPECT_EQ(store.get("later").has_value(), outer);
            EXPECT_EQ(store.get("inner").has_value(), outer && inner);
        }
}

// A child process writes and tells how far it came; it is killed at some moment, many times.
static void writeUntilKilled(const QString& file, int from, int tell)
{
    Store store(file);
    for (int n = from;; ++n) {
        // The number as eight digits, 2000 times, makes 16,000 bytes. Each write takes several
        // pages, and the last eight digits tell which round it came from.
        const auto value = QByteArray::number(n).rightJustified(8, '0').repeated(2000);
        bool written = store.set("alone", value);
        Store::Batch batch(store);
        for (int i = 0; i < 10; ++i)
            written &= store.set("batch" + QString::number(i), value);
        // The number is reported only after the commit, so whatever the parent reads must be in
        // the file. _exit leaves without the cleanup of the test program that fork copied.
        if (!written || !batch.commit() || ::write(tell, &n, sizeof n) != sizeof n)
            _exit(1);
    }
}

TEST_F(StoreTest, KilledProcessLosesNothingItReported)
{
    int last = 0;
    for (int round = 0; round < 60; ++round) {
        int ends[2];
        ASSERT_EQ(pipe(ends), 0);
        // The parent has no Store open at this point, since its own is closed at the end of each
        // round. An SQLite connection must not be carried over a fork.
        const pid_t child = fork();
        if (!child)
            writeUntilKilled(file, last + 1, ends[1]);
        // With its own writing end open, the parent would never see the end of the pipe, and the
        // loop that empties it would wait forever.
        close(ends[1]);
        // Waits for the first report, so there is at least one whole batch in the file before the
        // kill.
        ASSERT_GT(read(ends[0], &last, sizeof last), 0);
        QElapsedTimer since; // longer in each round: the child gets further into its next writes
        for (since.start(); since.nsecsElapsed() < round * 10'000;) {}
        kill(child, SIGKILL);
        // Takes what the child had reported before it died. At the end of the pipe read() leaves
        // the number alone, so the newest one stays.
        while (read(ends[0], &last, sizeof last) > 0) {}
        close(ends[0]);
        int status = 0;
        waitpid(child, &status, 0);
        ASSERT_TRUE(WIFSIGNALED(status));

        Store store(file);
        const int batch = store.get("batch0")->right(8).toInt();
        // One more than reported is right as well: the child may die between commit and report.
        // After a report of 7 the batch holds 7 or 8.
        ASSERT_TRUE(batch == last || batch == last + 1) << batch << " " << last;
        for (int i = 1; i < 10; ++i)
            ASSERT_TRUE(store.get("batch" + QString::number(i)) == store.get("batch0")) << "half a batch";
        const int alone = store.get("alone")->right(8).toInt();
        // "alone" is written before the batch of the same number, so it may be one ahead, never
        // behind.
        ASSERT_TRUE(alone == batch || alone == batch + 1) << alone << " " << batch;
        last = batch;
    }
    EXPECT_EQ(logged, QStringList());
}

TEST_F(StoreTest, DamagedFileIsPutAsideAndItsRestGoesOn)
{
    fill();
    const QByteArray good = bytesOf(file);
    struct {
        const char* name;
        QByteArray bytes;
        int atLeast; // how many values must be left
    } const cases[] = {
        { "garbage", QByteArray(5000, '?'), 0 },
        { "two bytes", "xx", 0 },
        { "cut short", good.first(good.size() / 2), 90 },
        { "cut in the header", good.first(50), 0 },
        { "zeros for a header", QByteArray(100, '\0') + good.mid(100), 200 },
        { "a bad page", good.first(8192) + QByteArray(4096, '?') + good.mid(12288), 190 },
    };
    // This is 2023-11-14 22:13:20 UTC in milliseconds. The clock stands still, so the cases want
    // the same name for the file put aside: the first gets it plain, the second with "-2", the
    // next with "-3".
    clocks().device.set(1700000000000);
    int n = 0;
    for (const auto& [name, bytes, atLeast] : cases) {
        SCOPED_TRACE(name);
        fillWith(file, bytes);
        logged.clear();
        Store store(file);
        EXPECT_EQ(logged.size(), 1) << logged.join('\n').toStdString();
        const QString aside = file + ".damaged-20231114-221320" + (n++ ? "-" + QString::number(n) : "");
        EXPECT_TRUE(logged.value(0).contains(aside));
        EXPECT_EQ(bytesOf(aside), bytes);
        EXPECT_TRUE(store.set("a", "new"));
        // More than atLeast, because the new "a" is among the keys: 200 rescued values make 201.
        EXPECT_GT(store.keys().size(), atLeast);
        for (const auto& key : store.keys())
            EXPECT_EQ(store.get(key), key == "a" ? "new" : QByteArray(500, 'x'));
    }
    EXPECT_EQ(nextTrouble(), SavingTrouble::Damaged);
    EXPECT_EQ(nextTrouble(), SavingTrouble::None); // the player is told once
}

TEST_F(StoreTest, AFlippedBitCostsOneValueAtMost)
{
    QMap<QString, QByteArray> values;
    {
        Store store(file);
        for (int i = 0; i < 60; ++i) { // every tenth value is as long as a board, and needs several pages
            const QString key = "key" + QString::number(i);
            store.set(key, values[key] = QByteArray::number(i).repeated(i % 10 ? 20 : 3000));
        }
    }
    const QByteArray good = bytesOf(file);
    // A fixed seed gives the same flips in each run, so a failure can be repeated.
    std::mt19937 chance(5);
    int mended = 0;
    for (int round = 0; round < 100; ++round) {
        QByteArray bad = good;
        const auto at = qsizetype(chance() % bad.size());
        bad[at] = char(bad[at] ^ (1 << chance() % 8));
        fillWith(file, bad);
        logged.clear();
        Store store(file);
        mended += !logged.isEmpty();
        int wrong = 0;
        for (const auto& [key, value] : std::as_const(values).asKeyValueRange())
            wrong += store.get(key) != value;
        EXPECT_LE(wrong, 1) << "byte " << at;
    }
    // A flip may go unnoticed, so this asks only that some were found. Without it the test would
    // pass even if the flips never reached anything.
    EXPECT_GT(mended, 0);
}

TEST_F(StoreTest, NoOldValueComesBackFromADamagedFile)
{
    {
        Store store(file);
        for (int i = 0; i < 100; ++i)
            store.set(QString::number(i), QByteArray(900, 'x'));
        // Every fourth value is written anew, so 25 of 100 stay. Deleted ones may leave their
        // bytes in the file.
        for (int i = 0; i < 100; ++i) // some pages run empty
            i % 4 ? store.remove(QString::number(i)) : store.set(QString::number(i), "new");
    }
    // SQLite's header is 100 bytes long. Without it the values have to be gathered from the pages,
    // and the old "x" values must not come along.
    fillWith(file, QByteArray(100, '\0') + bytesOf(file).mid(100));
    Store store(file);
    EXPECT_EQ(store.keys().size(), 25);
    for (const auto& key : store.keys())
        EXPECT_EQ(store.get(key), "new");
}

TEST_F(StoreTest, LogOfALostFileIsReadToo)
{
    {
        Store store(file);
        store.set("a", "old");
        store.set("a", "1");
        // Copied while the store is open, because SQLite removes the log when the last connection
        // closes.
        QFile::copy(file + "-wal", folder.filePath("kept"));
    }
    QFile::remove(file);
    QFile::rename(folder.filePath("kept"), file + "-wal");
    const QByteArray wal = bytesOf(file + "-wal");
    clocks().device.set(0);
    Store store(file);
    EXPECT_EQ(logged.size(), 1);
    // Both writes are in the log, and the later one has to win.
    EXPECT_EQ(store.get("a"), "1");
    EXPECT_TRUE(store.set("a", "2"));
    EXPECT_EQ(bytesOf(file + ".damaged-19700101-000000-wal"), wal);
}

TEST_F(StoreTest, StartsWhereNothingCanBeSaved)
{
    fill();
    // The second store finds the file held by the first, and the third takes a file for a folder.
    // Both start empty and say so once each.
    Store first(file), second(file), nowhere(file + "/store.sqlite");
    EXPECT_EQ(logged.size(), 2);
    for (Store* store : { &second, &nowhere }) {
        EXPECT_EQ(store->get("1"), std::nullopt);
        EXPECT_FALSE(store->set("1", "new"));
        EXPECT_EQ(store->get("1"), "new"); // kept for as long as the program runs
        Store::Batch batch(*store);
        EXPECT_FALSE(batch.commit());
        EXPECT_FALSE(store->sync());
    }
    // The refused writes add no lines of their own.
    EXPECT_EQ(logged.size(), 2);
    EXPECT_EQ(first.keys().size(), 200); // nothing was put aside
}

TEST_F(StoreTest, WhatAFullDiskRefusedLandsLater)
{
    const QByteArray large(300000, 'x');
    // Optional, so that the store can be closed and opened again in place.
    std::optional<Store> store(file);
    store->set("a", "old");
    store->set("gone", "old");
    {
        const FullDisk full(200000);
        EXPECT_FALSE(store->set("a", large));
        EXPECT_FALSE(store->set("b", "small")); // waits until "a" can land
        // A removal waits like a write: "gone" is missing from the keys below, though the file
        // still has it.
        EXPECT_FALSE(store->remove("gone"));
        {
            // Undoing goes back to the large value that waits, not to the "old" one in the file.
            Store::Batch undone(*store);
            store->set("a", "never");
        }
        EXPECT_EQ(store->get("a"), large);
        EXPECT_FALSE(store->sync());
        store.reset(); // the game begins anew
        store.emplace(file);
        // What waits outlives the Store that took it, and the next one on the same file finds it
        // within the same process.
        EXPECT_EQ(store->get("a"), large);
        EXPECT_EQ(store->keys(), QStringList({ "a", "b" }));
    }
    EXPECT_EQ(logged.size(), 1) << logged.join('\n').toStdString();
    EXPECT_EQ(nextTrouble(), SavingTrouble::CantSave);
    // There is room again, and this write takes all that waited along. The reopened store shows
    // it.
    EXPECT_TRUE(store->set("c", "1"));
    store.reset();
    store.emplace(file);
    EXPECT_EQ(store->get("a"), large);
    EXPECT_EQ(store->keys(), QStringList({ "a", "b", "c" }));
}

TEST_F(StoreTest, BeginsAndMendsOnceThereIsRoom)
{
    std::optional<Store> store;
    // The first round begins without a file, the second with the damaged one made at the end of
    // the first.
    for (const bool isDamaged : { false, true }) {
        {
            const FullDisk full(1000);
            store.emplace(file);
            EXPECT_FALSE(store->set("1", "new"));
            // The 200 rescued values can be read though there is no room to write them. "1" is one
            // of their names, so setting it adds none.
            EXPECT_EQ(store->keys().size(), isDamaged ? 200 : 1);
        }
        EXPECT_TRUE(store->land());
        store.reset();
        store.emplace(file);
        EXPECT_EQ(store->get("1"), "new");
        EXPECT_EQ(store->keys().size(), isDamaged ? 200 : 1);
        // Closed first, so that fill() can open the file.
        store.reset();
        fill();
        fillWith(file, QByteArray(100, '\0') + bytesOf(file).mid(100));
    }
}

TEST_F(StoreTest, AStoreOfAnotherShapeIsPutAside)
{
    sqlite3* other;
    // A sound SQLite file with a table of the same name but other columns. It is closed before the
    // Store opens it.
    sqlite3_open(file.toUtf8(), &other);
    sqlite3_exec(other, "create table kv (name text, value text); insert into kv values ('a', 'b')", {}, {}, {});
    sqlite3_close(other);
    Store store(file);
    EXPECT_TRUE(store.set("a", "1"));
    EXPECT_EQ(logged.size(), 1);
}
