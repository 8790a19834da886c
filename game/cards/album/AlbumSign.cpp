#include "game/cards/album/AlbumSign.h"
#include "engine/drawing/Picture.h"
#include "game/cards/module/CollectCardSystem.h"

REGISTER(AlbumSign)

void AlbumSign::onCreated()
{
    setFlag(ItemHasContents);
    connect(this, &AlbumSign::lookChanged, this, &QQuickItem::update);
}

void AlbumSign::InitSign(const QString& group)
{
    setObjectName(group);
    SetPicture("Atlas_CollectCard[" + group + "]");
    redPoint->Ask([group] { return CollectCardSystem::Instance().HasNews(group) ? "!" : ""; });
}

QSGNode* AlbumSign::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    return paintedNode(old, this, lookOf(this), { 12, 12, 12, 12 }, [this](QPainter& painter) {
        const auto& c = palette();
        const QRectF all = boundingRect();
        if (chosen()) {
            paint::box(painter, all.adjusted(-9, -9, 9, 9), all.width(), c.honey.edge);
            paint::box(painter, all.adjusted(-5, -5, 5, 5), all.width(), paint::mix(c.honey.light, c.honey.base, .5));
        }
        paint::box(painter, all, all.width(), chosen() ? c.milk : c.berry.pale(.3));
        paint::icon(painter, paint::square(all.center(), all.width() * .78), picture());
    });
}
