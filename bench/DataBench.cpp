/*
 * Times the ways that data takes: JSON text read and written, the configuration loaded at a start,
 * a saved document sent through the local native side and back, and the key-value store read,
 * written and opened. table() makes the text for the JSON, configuration and cloud benches. The
 * StoreBench fixture gives the store benches a filled database in a temporary folder, except for
 * openStore, which makes a larger one itself.
 */
#include "engine/data/Json.h"
#include "engine/data/Store.h"
#include "engine/wiring/Single.h"
#include "native/LocalNative.h"
#include "sdk/bridge/BraxoSdk_Android.h"
#include "sdk/core/config/ConfigService.h"
#include "sdk/core/saving/SaveUtils.h"
#include "tests/support/Game.h"
#include <QTemporaryDir>
#include <benchmark/benchmark.h>

static std::string table() // 3 MB of rows like those of the item table
{
    Json rows;
    for (int i = 0; i < 8400; ++i) {
        // The row is added as null and becomes an object with its first set(). Together the fields
        // give the parser escaped quotes, a nested array, long strings, whole numbers from 0 to
        // 499 and fractions with many digits, such as 1/7.
        Json& row = rows.add(nullptr);
        row.set("id", 200000 + i);
        row.set("key", "GardeningToolBox_" + std::to_string(i));
        row.set("desc", "As far as you can see, it blooms. \"Really.\"");
        row.set("makes", Json::Array { "GardenTool", "Tulip" });
        row.set("pool", "GardenTool_1,198;GardenTool_2,187;GardenTool_3,165;Tulip_1,162;Tulip_2,153;Tulip_3,135");
        for (const char* name : { "charges", "per", "cooldown", "energy", "finish", "from", "worth", "coins", "gems" })
            row.set(name, i % 500);
        row.set("share", i / 7.);
    }
    return rows.write();
}

static void readTable(benchmark::State& state)
{
    const std::string text = table();
    for (auto _ : state)
        benchmark::DoNotOptimize(Json::parse(text, nullptr, state.range(0)));
    state.counters["MB"] = text.size() / 1e6;
}
BENCHMARK(readTable)->Arg(false)->Arg(true)->ArgName("lenient")->Unit(benchmark::kMillisecond);

static void readNetConfig(benchmark::State& state) // as at every start: the built-in document, then the saved one
{
    using Quelto::BraxoSdk_Android, Quelto::ConfigService, Quelto::SaveUtils;
    const Game game;
    const QTemporaryDir folder;
    LocalNative native(folder.path());
    SetNativeSide(&native);
    const std::string text = R"({"version":1000,"remoteUrl":"","MergeObjectConfig":)" + table() + '}';
    for (auto _ : state) {
        state.PauseTiming();
        // Without new singles, the second iteration would find the configuration of the first
        // already loaded. The bridge is one of them, so it has to be created again before the
        // saved values are asked for.
        renewSingles();
        single<BraxoSdk_Android>().CreateBridge();
        // Only a start that finds no saved version writes the document. The number in its key has
        // to agree with the version stored beside it, here 1000.
        if (!SaveUtils::HasKey("net_config_lastversion")) {
            SaveUtils::SetString("net_config_1000", QString::fromStdString(text));
            SaveUtils::SetLong("net_config_lastversion", 1000);
        }
        state.ResumeTiming();
        ConfigService::Initialize();
        // A run that loaded something else, or nothing, would give a fine but meaningless figure,
        // so it is reported as an error.
        if (!ConfigService::TryGetValue("MergeObjectConfig"))
            state.SkipWithError("the saved document isn't in use");
    }
    state.counters["MB"] = text.size() / 1e6;
    // The native side is a local object, so the global pointer to it must be gone before the
    // function ends. The singles are renewed while it is still there.
    renewSingles();
    SetNativeSide(nullptr);
}
BENCHMARK(readNetConfig)->Unit(benchmark::kMillisecond);

static void writeTable(benchmark::State& state)
{
    // Parsed once outside the loop, so only the writing counts.
    const Json rows = Json::parse(table());
    for (auto _ : state)
        benchmark::DoNotOptimize(rows.write());
}
BENCHMARK(writeTable)->Unit(benchmark::kMillisecond);

// A whole saved game on its way to the cloud and back, in one frame.
static void documentToCloudAndBack(benchmark::State& state)
{
    const Game game;
    const QTemporaryDir folder;
    LocalNative native(folder.path());
    int answers = 0;
    // Counts just the answers to reads; a run without one is reported as an error below.
    native.callback = [&](const QString& name, const QString&) { answers += name == "onFirestoreReadData"; };
    native.CallStatic("signIn", {});
    // The cut after 300,000 characters can fall inside a row, so the text goes back to the end of
    // the last whole row and is closed again. From [{"id":1},{"id":2},{"i the part up to "id":2
    // stays, and }]} ends row, list and document. This works because rows hold no objects of their
    // own.
    const QString text = QString::fromStdString(R"({"board":)" + table().substr(0, 300'000));
    const QString document = text.left(text.lastIndexOf("},")) + "}]}";
    for (auto _ : state) {
        native.CallStatic("setFirestore", { "player_data", document });
        native.CallStatic("readFirestore", { "player_data" });
        loop().tick(1 / 60.);
    }
    if (!answers)
        state.SkipWithError("the cloud doesn't answer");
    state.counters["MB"] = document.size() / 1e6;
}
BENCHMARK(documentToCloudAndBack)->Unit(benchmark::kMillisecond);

// Each bench registered on this fixture has its own object, with its own folder and store, made
// once at registration. The folder is declared before the store because the store's path needs it,
// and so that the database closes before its folder is deleted.
struct StoreBench : benchmark::Fixture {
    QTemporaryDir folder;
    Store store { folder.filePath("store.sqlite") };
    QStringList names;
    QByteArray value = QByteArray(200, 'x');
    // The byte repeats after 256 changes, yet oneWrite comes back to a name after 500, when it
    // differs by 244.
    void change() { ++value[0]; } // writing the same again costs next to nothing

    StoreBench()
    {
        for (int i = 0; i < 500; ++i)
            store.set(names.emplace_back("SaveKey_" + QString::number(i)), value);
    }
};

BENCHMARK_DEFINE_F(StoreBench, tenThousandReads)(benchmark::State& state)
{
    // One iteration is 10,000 reads, twenty rounds through the 500 names.
    for (auto _ : state)
        for (int i = 0; i < 10000; ++i)
            benchmark::DoNotOptimize(store.get(names[i % 500]));
}
BENCHMARK_REGISTER_F(StoreBench, tenThousandReads)->Unit(benchmark::kMillisecond);

BENCHMARK_DEFINE_F(StoreBench, oneWrite)(benchmark::State& state)
{
    for (int i = 0; auto _ : state) {
        change();
        store.set(names[++i % 500], value);
    }
}
BENCHMARK_REGISTER_F(StoreBench, oneWrite)->Unit(benchmark::kMicrosecond);

BENCHMARK_DEFINE_F(StoreBench, batchOf200)(benchmark::State& state)
{
    for (auto _ : state) {
        change();
        // Each iteration has its own batch, and opening and committing it count. Divide by 200 to
        // compare with oneWrite, which writes without a batch.
        Store::Batch batch(store);
        for (int i = 0; i < 200; ++i)
            store.set(names[i], value);
        batch.commit();
    }
}
BENCHMARK_REGISTER_F(StoreBench, batchOf200)->Unit(benchmark::kMicrosecond);

static void openStore(benchmark::State& state) // a store with 5,000 values, 1.5 MB
{
    QTemporaryDir folder;
    const QString file = folder.filePath("store.sqlite");
    {
        // The block closes this store before the timed loop opens the file again.
        Store store(file);
        Store::Batch batch(store);
        for (int i = 0; i < 5000; ++i)
            store.set(QString::number(i), QByteArray(300, 'x'));
        batch.commit();
    }
    for (auto _ : state)
        Store store(file);
}
BENCHMARK(openStore)->Unit(benchmark::kMillisecond);
