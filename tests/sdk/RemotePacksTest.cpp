#include "engine/data/DataFolder.h"
#include "sdk/core/content/AssetLoaderService.h"
#include "sdk/core/content/ContentCatalogSystem.h"
#include "tests/support/Game.h"
#include <QCoreApplication>
#include <QDir>
#include <QTemporaryDir>

using namespace Quelto;

struct RemotePacksTest : testing::Test {
    QTemporaryDir folder;
    const QString remote = folder.filePath("remote"),
                  pack = QCoreApplication::applicationDirPath() + "/tests/second.rcc";
    const QString key = "second", level = "levels/Name.json";

    RemotePacksTest()
    {
        QDir().mkpath(remote);
        setDataFolder(folder.path());
    }
    ~RemotePacksTest() override { setDataFolder("."); }

    struct Play : Game { // the game, from its start until it ends
        explicit Play(const RemotePacksTest& test)
        {
            single<RemotePacks>().server = test.remote;
            AssetLoaderService::Instance().InitSystem();
        }
        ContentCatalogSystem& content = ContentCatalogSystem::Instance();
        qint64 missing(const QStringList& keys)
        {
            const auto size = content.GetDownloadSizeAsync(keys);
            return size.State() == Statuses::Resolved ? size.Result() : -1;
        }
        Statuses download(const QString& key)
        {
            const auto download = content.DownloadDependenciesAsync(key);
            run(.5);
            return download->done.State();
        }
    };
};

TEST_F(RemotePacksTest, ADownloadedPackIsThereFromThenOn)
{
    {
        Play play(*this);
        EXPECT_EQ(play.missing({ key }), 0); // the server has nothing yet
        EXPECT_EQ(play.download(key), Statuses::Resolved);

        QFile::copy(pack, remote + "/second.rcc");
        EXPECT_EQ(play.missing({ key, key, "other", "../remote/second" }), QFile(pack).size());
        EXPECT_FALSE(play.content.ContainsKey(level));
        EXPECT_FALSE(play.content.IsAssetDownloading(key));
        const auto download = play.content.DownloadDependenciesAsync(key);
        EXPECT_EQ(play.content.DownloadDependenciesAsync(key), download);
        EXPECT_EQ(play.content.IsAssetDownloading(key), download);
        bool wasRunning = true;
        download->done.Then([&] { wasRunning = play.content.IsAssetDownloading(key) != nullptr; });
        play.run(.5);
        EXPECT_FALSE(wasRunning);
        EXPECT_EQ(download->progress, 1);
        EXPECT_TRUE(play.content.ContainsKey(level));
        EXPECT_EQ(play.missing({ key }), 0);
    }
    Play next(*this);
    EXPECT_TRUE(next.content.ContainsKey(level));
}

TEST_F(RemotePacksTest, ANewerPackTakesThePlaceOfTheOneBefore)
{
    Play play(*this);
    QFile::copy(pack, remote + "/second.rcc");
    EXPECT_EQ(play.download(key), Statuses::Resolved);
    ASSERT_EQ(catalogue().read("tables/Same.json").trimmed(), "\"second\"");

    QFile newer(remote + "/second.rcc");
    ASSERT_TRUE(newer.open(QFile::ReadWrite));
    const QByteArray bytes = newer.readAll().replace("\"second\"", "\"newest\"") + "\n";
    newer.seek(0);
    newer.write(bytes);
    newer.close();
    EXPECT_EQ(play.download(key), Statuses::Resolved);
    EXPECT_EQ(catalogue().read("tables/Same.json").trimmed(), "\"newest\"");
}

TEST_F(RemotePacksTest, WhatFailsIsSaidAndCanBeTriedAgain)
{
    Play play(*this);
    const QString offered = remote + "/second.rcc";
    QFile::link(folder.filePath("nowhere"), offered);
    EXPECT_EQ(play.missing({ key }), -1);
    EXPECT_EQ(play.download(key), Statuses::Rejected);

    QFile::remove(offered);
    QFile damaged(offered);
    ASSERT_TRUE(damaged.open(QFile::WriteOnly));
    damaged.write("no pack");
    damaged.close();
    EXPECT_EQ(play.download(key), Statuses::Rejected);

    QFile::remove(offered);
    QFile::copy(pack, offered);
    EXPECT_EQ(play.download(key), Statuses::Resolved);
    EXPECT_TRUE(play.content.ContainsKey(level));
}
