// The signs of the album's pages, also of an album that is newer than the game.
#include "game/cards/PageSign.h"
#include "engine/data/DataFolder.h"
#include "sdk/core/content/DownLoadTextureAssetSO.h"
#include "tests/game/cards/OpenAlbum.h"
#include "tests/support/WebServer.h"
#include <QBuffer>

struct PageSigns : OpenAlbum {
    PageSigns() { setDataFolder(m_kept.path()); }
    ~PageSigns() override { setDataFolder("."); }

private:
    QTemporaryDir m_kept;
};

TEST_F(PageSigns, ComeFromTheServerWhereTheGameHasNone)
{
    WebServer server;
    server.answer = [](const WebServer::Asked&) -> WebServer::Answer {
        QImage place(108, 216, QImage::Format_RGB32);
        place.fill(Qt::red);
        QBuffer file;
        place.save(&file, "PNG");
        return { 200, file.data() };
    };
    Quelto::DownLoadTextureAssetSO::Instance().Read(Json::Object { { "PictureServer", server.address("/") },
        { "TextureGroups",
            Json::Array {
                Json::Object { { "GroupID", "new" }, { "ItemNames", Json::Array { "Season9_Moon.png" } } } } } });
    auto* sign = new PageSign(stage().canvas);
    sign->setPosition({ 500, 1000 });
    sign->Show("Season9_Moon");
    EXPECT_TRUE(waitFor([&] { return !sign->picture().isEmpty(); }));
    const auto middle = [&] {
        const QImage seen = picture("page-sign");
        const QPointF place = sign->mapToScene(sign->boundingRect().center());
        return seen.pixelColor((place * seen.width() / stage().window.width()).toPoint());
    };
    EXPECT_EQ(middle(), QColor(Qt::red));
    sign->Show("Season1_Town");
    EXPECT_EQ(sign->picture(), "Atlas_CollectCard[Season1_Town]");
    EXPECT_NE(middle(), QColor(Qt::red));
}
