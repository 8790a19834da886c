#include "engine/drawing/ImageNode.h"
#include "engine/run/Loop.h"
#include "engine/run/Service.h"
#include <QHash>
#include <QPointer>
#include <QQueue>
#include <QQuickWindow>
#include <QSGImageNode>
#include <QSGTexture>

using TexturePtr = std::shared_ptr<QSGTexture>;

// The textures on show. Only nodes hold them, so a window that drops its scene graph frees them too.
using Textures = QHash<std::pair<QQuickWindow*, QString>, std::weak_ptr<QSGTexture>>;
static Textures& textures()
{
    static auto* const all = new Textures; // never destroyed: windows may die after main() has ended
    return *all;
}

static TexturePtr makeTexture(QQuickWindow* window, const QString& key, const std::function<QImage()>& make)
{
    const std::pair place(window, key);
    const QImage image = make();
    if (image.isNull())
        return {};
    if (key.isEmpty())
        return TexturePtr(window->createTextureFromImage(image));
    const auto forget = [place](QSGTexture* texture) {
        textures().remove(place);
        delete texture;
    };
    const TexturePtr texture(window->createTextureFromImage(image, QQuickWindow::TextureCanUseAtlas), forget);
    textures().insert(place, texture);
    return texture;
}

quint64& pixelsMade()
{
    static quint64 all = 0;
    return all;
}

quint64 pixelsOfFrame()
{
    static quint64 frame = 0, before = 0;
    if (loop().frame != std::exchange(frame, loop().frame))
        before = pixelsMade();
    return pixelsMade() - before;
}

bool isSeen(const QQuickItem* item)
{
    if (!item->isVisible())
        return false;
    while (item && item->opacity() > 0)
        item = item->parentItem();
    return !item;
}

static quint64 lastPutOff = 0;             // the last frame in which an image was put off
static QList<QPointer<QQuickItem>> putOff; // the items whose images were put off in that frame

bool imagesWait() { return lastPutOff && loop().frame <= lastPutOff + 1; }

bool imagesWaitIn(const QQuickItem* item)
{
    return imagesWait() && std::ranges::any_of(putOff, [=](const auto& one) {
        return one && (one == item || item->isAncestorOf(one));
    });
}

Steps untilImagesCome()
{
    co_await WaitFrame {};
    for (int frames = 0; imagesWait() && frames < 30; ++frames)
        co_await WaitFrame {};
}

namespace {

// Hidden items whose images are still to come. To ask all of them in every frame takes longer than to make the images.
struct HiddenOnes : Service {
    void add(QQuickItem* item)
    {
        constexpr auto once = Qt::ConnectionType(Qt::UniqueConnection | Qt::SingleShotConnection);
        connect(item, &QQuickItem::visibleChanged, item, &QQuickItem::update, once); // a visible item can't wait
        m_waiting.enqueue(item);
    }
    void onTick(double) override
    {
        for (int turns = 20; turns > 0 && !m_waiting.isEmpty() && isCalm(); --turns)
            if (auto* item = m_waiting.dequeue().get())
                item->update();
    }
    static bool isCalm() { return !imagesWait() && !loop().idleMotionsRest(); }

private:
    QQueue<QPointer<QQuickItem>> m_waiting;
};

}

void askAgain(QQuickItem* item)
{
    if (!item->isVisible())
        return service<HiddenOnes>().add(item);
    if (std::exchange(lastPutOff, loop().frame) != loop().frame)
        putOff.clear();
    putOff << item;
    item->update();
}

// A panel's images have their turn from its third frame on: the first two make its items and the veil behind them.
// Those of a page that nobody has turned to let all others go first.
static bool hasTurn(const QQuickItem* item, quint64 framesAsked)
{
    return item->isVisible() ? framesAsked > 2 : framesAsked > 0 && HiddenOnes::isCalm();
}

static bool canWait(const QQuickItem* item, quint64 framesAsked)
{
    constexpr quint64 perFrame = 120'000; // pixels: a few milliseconds
    const quint64 made = pixelsOfFrame();
    return !isSeen(item) && !(hasTurn(item, framesAsked) && made < perFrame);
}

// Drawn in software, an opaque image that is measured in pixels is copied, not scaled. That takes scales which cancel
// out to the last digit, as they do in a window of half the canvas' size; with any other, it would take longer than to
// scale the image.
static bool isPowerOfTwo(double scale)
{
    int exponent;
    return std::frexp(scale, &exponent) == .5;
}

namespace {

// A transform node, even where it moves nothing: below a plain one the software renderer forgets the place of an image
// that comes later.
class ImageHolder : public QSGTransformNode {
public:
    ~ImageHolder() override { delete m_image; } // before the texture that it shows

    void show(QQuickItem* item, const QString& key, const std::function<QImage()>& make, bool isMade)
    {
        if (m_texture && key == m_key && !key.isEmpty())
            return;
        auto* window = item->window();
        auto texture = textures().value({ window, key }).lock();
        if (!texture && !isMade && canWait(item, loop().frame - m_begun))
            return askAgain(item);
        if (!texture)
            texture = makeTexture(window, key, make);
        m_key = key;
        if (!texture)
            delete std::exchange(m_image, nullptr);
        else {
            if (!m_image) {
                m_image = window->createImageNode();
                m_image->setFiltering(QSGTexture::Linear);
            }
            m_image->setTexture(texture.get());
            if (!m_image->parent()) // only after setTexture(): the renderer looks at the texture at once
                appendChildNode(m_image);
        }
        m_texture = std::move(texture); // the old one may go now
    }

    void place(const QRectF& rect)
    {
        if (!m_image)
            return;
        const QSizeF pixels = m_texture->textureSize();
        const double unit = rect.width() / pixels.width(); // a pixel's width in the item
        QMatrix4x4 toPixels;
        QRectF place = rect;
        if (!m_texture->hasAlphaChannel() && isPowerOfTwo(unit) && rect.size() == pixels * unit) {
            toPixels.translate(float(rect.x()), float(rect.y()));
            toPixels.scale(float(unit));
            place = { {}, pixels };
        }
        if (matrix() != toPixels)
            setMatrix(toPixels);
        if (m_image->rect() != place)
            m_image->setRect(place);
    }

private:
    const quint64 m_begun = loop().frame;
    QString m_key;
    TexturePtr m_texture;
    QSGImageNode* m_image = nullptr;
};

}

QSGNode* imageNode(QSGNode* old, QQuickItem* item, const QRectF& rect, const QString& key,
    const std::function<QImage()>& make, bool isMade)
{
    auto* node = old ? static_cast<ImageHolder*>(old) : new ImageHolder;
    node->show(item, key, make, isMade);
    node->place(rect);
    return node;
}
