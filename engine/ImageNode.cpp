#include "engine/ImageNode.h"
#include <QHash>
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

static TexturePtr sharedTexture(QQuickWindow* window, const QString& key, const std::function<QImage()>& make)
{
    const std::pair place(window, key);
    if (const auto shown = textures().value(place).lock())
        return shown;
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

namespace {

class ImageHolder : public QSGNode {
public:
    ~ImageHolder() override { delete m_image; } // before the texture that it shows

    void show(QQuickWindow* window, const QString& key, const std::function<QImage()>& make)
    {
        if (m_texture && key == m_key && !key.isEmpty())
            return;
        m_key = key;
        auto texture = sharedTexture(window, key, make);
        if (!texture)
            delete std::exchange(m_image, nullptr);
        else {
            if (!m_image) {
                m_image = window->createImageNode();
                m_image->setFiltering(QSGTexture::Linear);
            }
            m_image->setTexture(texture.get());
            if (!m_image->parent()) // the renderer looks at the texture at once
                appendChildNode(m_image);
        }
        m_texture = std::move(texture); // the old one may go now
    }

    void place(const QRectF& rect)
    {
        if (m_image && m_image->rect() != rect)
            m_image->setRect(rect);
    }

private:
    QString m_key;
    TexturePtr m_texture;
    QSGImageNode* m_image = nullptr;
};

}

QSGNode* imageNode(
    QSGNode* old, QQuickItem* item, const QRectF& rect, const QString& key, const std::function<QImage()>& make)
{
    auto* node = old ? static_cast<ImageHolder*>(old) : new ImageHolder;
    node->show(item->window(), key, make);
    node->place(rect);
    return node;
}
