#include "engine/data/DataFolder.h"
#include "engine/drawing/Picture.h"
#include "sdk/core/content/DownLoadTextureAssetSO.h"
#include "sdk/core/content/DownloadTextureManager.h"
#include "tests/support/Game.h"
#include "tests/support/WebServer.h"
#include <QBuffer>
#include <QDir>
#include <QDirIterator>
#include <QTemporaryDir>

using namespace Quelto;

struct RemotePictureTest : GameTest {
    WebServer server;
    QTemporaryDir folder;
    const QString data = folder.filePath("data");

    RemotePictureTest()
    {
        QDir().mkpath(data);
        setDataFolder(data);
        server.answer = [](const WebServer::Asked& asked) -> WebServer::Answer {
            const QHash<QByteArray, QByteArray> files
                = { { "/a/card.png", png({ 20, 30 }) }, { "/a/none.png", png({ 8, 8 }) }, { "/a/text.png", "a page" } };
            return { files.contains(asked.path) ? 200 : 404, files.value(asked.path, "not here") };
        };
    }
    ~RemotePictureTest() override { setDataFolder("."); }
    static QByteArray png(QSize size)
    {
        QImage image(size, QImage::Format_RGB32);
        image.fill(Qt::red);
        QBuffer file;
        image.save(&file, "PNG");
        return file.data();
    }
    QStringList files() const
    {
        QStringList all;
        for (QDirIterator it(folder.path(), QDir::Files | QDir::Hidden, QDirIterator::Subdirectories); it.hasNext();)
            all << it.next();
        return all;
    }
    QString host() const { return server.address("").remove("http://"); }

    std::optional<RemotePicture> got;
    int failed = 0;
    const RemoteTextureSystem::FinishCB finish = [this](const RemotePicture& picture) { got = picture; };
    const RemoteTextureSystem::FailCB fail = [this] { ++failed; };

    bool load(const QString& uri, QObject* host = nullptr)
    {
        got.reset();
        failed = 0;
        RemoteTextureSystem::LoadTextureAsync(uri, host, finish, fail);
        EXPECT_TRUE(!got && !failed) << "answers come later";
        EXPECT_TRUE(waitFor([&] { return got || failed; }));
        return got.has_value();
    }
};

TEST_F(RemotePictureTest, IsDownloadedOnceAndShownByItsAddress)
{
    const QString url = server.address("/a/card.png"), kept = data + "/RemoteAsset/" + host() + "/a/card.png";
    EXPECT_FALSE(RemoteTextureSystem::HasTextureCache(url));
    ASSERT_TRUE(load(url));
    EXPECT_EQ(got->size, QSize(20, 30));
    EXPECT_EQ(pictureOf({ got->address }).pixelColor(3, 3), Qt::red);
    EXPECT_EQ(files(), QStringList { kept });
    EXPECT_TRUE(load(url));
    EXPECT_EQ(server.asked.size(), 1);
    EXPECT_EQ(RemoteAssetSystem::CachePath(server.address("/a//card.png")), kept) << "the base ended in a slash";

    QFile(kept).resize(5); // damages the saved picture
    EXPECT_TRUE(load(url));
    EXPECT_EQ(server.asked.size(), 2);
    RemoteTextureSystem::ClearTextureCache(url);
    EXPECT_EQ(files(), QStringList());
    EXPECT_TRUE(pictureOf({ url }).isNull());
}

TEST_F(RemotePictureTest, FailuresAreToldAndNothingIsKept)
{
    for (const char* path : { "/a/none.png", "/a/text.png", "/a/missing.png" })
        EXPECT_FALSE(load(server.address(path))) << path;
    EXPECT_EQ(files(), QStringList());
}

TEST_F(RemotePictureTest, WhatCantBeKeptIsShownButNotCalledKept)
{
    QFile(data + "/RemoteAsset").open(QFile::WriteOnly); // where the folder would be
    const QString url = server.address("/a/card.png");
    EXPECT_TRUE(load(url));
    int kept = 0;
    const auto succeed = [&] { ++kept; };
    failed = 0;
    RemoteTextureSystem::DownloadTextureAsync(url, succeed, fail);
    RemoteAssetSystem::DownloadAsync(url, succeed, fail);
    EXPECT_TRUE(waitFor([&] { return kept + failed == 2; }));
    EXPECT_EQ(failed, 2);
}

TEST_F(RemotePictureTest, AddressesLeadNowhereElse)
{
    const QString saved = data + "/store.sqlite";
    QFile(saved).open(QFile::WriteOnly);
    const QString web = server.address("");
    for (const QString& uri : { web + "/../../store.sqlite", web + "/a/../../../card.png",
             QString("http://../store.sqlite"), QString("https:///store.sqlite"), web + "/", web + "/a\\..\\card.png",
             web + "/a\n.png", web + "/a" + QChar(0), web + "/.https://./card.png", "file://" + saved, saved,
             QString("store.sqlite"), QString("https://") }) {
        EXPECT_TRUE(RemoteAssetSystem::CachePath(uri).isNull()) << uri.toStdString();
        EXPECT_FALSE(load(uri)) << uri.toStdString();
        RemoteAssetSystem::ClearCache(uri);
    }
    EXPECT_EQ(server.asked.size(), 0);
    EXPECT_EQ(files(), QStringList { saved });
}

TEST_F(RemotePictureTest, ADownloadOutlivesWhoAskedForIt)
{
    auto host = std::make_unique<QObject>();
    const QString url = server.address("/a/card.png");
    RemoteTextureSystem::LoadTextureAsync(url, host.get(), finish, fail);
    host.reset();
    EXPECT_TRUE(waitFor([&] { return RemoteTextureSystem::HasTextureCache(url); }));
    run(.1);
    EXPECT_TRUE(!got && !failed);
}

TEST_F(RemotePictureTest, TheTableNamesWebAddresses)
{
    const Json table = Json::parse(R"({ "PictureServer": "https://pictures/", "TextureGroups": [
        { "GroupID": "one", "ItemNames": ["Mill.jpg", "Pier.png"] }, { "GroupID": "two", "ItemNames": ["Mill.png"] } ] })");
    auto& pictures = DownLoadTextureAssetSO::Instance();
    EXPECT_EQ(pictures.GetTextureUrl("Mill"), ""); // the game comes without a server for these pictures
    pictures.Read(table);
    EXPECT_EQ(pictures.GetTextureUrl("Mill"), "https://pictures/two/Mill.png");
    EXPECT_EQ(pictures.GetTextureUrl("Pier"), "https://pictures/one/Pier.png");
    EXPECT_EQ(pictures.GetTextureUrl("Pier.png"), "");
    ASSERT_TRUE(pictures.TryGetDownLoadGroup("one"));
    EXPECT_FALSE(pictures.TryGetDownLoadGroup("three"));
}

TEST_F(RemotePictureTest, OnlySecureAddressesAndTheOwnServerServeTheTable)
{
    const auto ask = [&](bool isFullPath, const QString& path) {
        got.reset();
        failed = 0;
        DownloadTextureManager::SetSpriteFromFileOrRemote(isFullPath, path, nullptr, finish, fail);
        EXPECT_TRUE(waitFor([&] { return got || failed; }));
        return got.has_value();
    };
    EXPECT_FALSE(ask(true, server.address("/a/card.png")));
    EXPECT_FALSE(ask(true, ""));
    EXPECT_FALSE(ask(false, ""));
    EXPECT_EQ(server.asked.size(), 0);
    DownLoadTextureAssetSO::Instance().PictureServer = server.address("/");
    EXPECT_TRUE(ask(true, server.address("/a/card.png")));
    EXPECT_TRUE(ask(false, "a/card.png"));
    EXPECT_TRUE(QFile::exists(data + "/RemoteAsset/a/card.png"));
}

TEST_F(RemotePictureTest, AGroupGoesOnAfterAPictureThatCantBeHad)
{
    DownLoadTextureAssetSO::Instance().Read(Json(Json::Object {
        { "PictureServer", server.address("/") },
        { "TextureGroups",
            Json::Array {
                Json::Object { { "GroupID", "a" }, { "ItemNames", Json::Array { "missing.png", "card.png" } } } } },
    }));
    auto* item = fromText("Item {"
                          " Picture { id: first; objectName: 'first'; source: '1f34e' }"
                          " Picture { id: second; objectName: 'second' }"
                          " DownloadTextureGroup {"
                          "  DownloadTextureGroupInfo { name: 'unlisted'; image: second }"
                          "  DownloadTextureGroupInfo { name: 'card' }"
                          "  DownloadTextureGroupInfo { name: 'missing'; image: first }"
                          "  DownloadTextureGroupInfo { name: 'card'; image: second; setNativeSize: true } } }");
    ASSERT_TRUE(item);
    const auto* second = findItem<Picture>(item, "second");
    EXPECT_TRUE(waitFor([&] { return !second->source().isEmpty(); }));
    EXPECT_EQ(second->source(), server.address("/a/card.png"));
    EXPECT_EQ(second->size(), QSizeF(20, 30));
    EXPECT_EQ(findItem<Picture>(item, "first")->source(), "1f34e");
    ASSERT_EQ(server.asked.size(), 2);
    EXPECT_EQ(server.asked[0].path, "/a/missing.png");
}
