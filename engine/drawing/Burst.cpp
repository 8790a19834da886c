/*
 * Moves a list of flying pictures by time steps and draws them as one scene graph tree. play()
 * adds pictures, onTick() moves them and drops those whose life is over, and updatePaintNode()
 * brings the nodes in line with the list. scatter() makes an item that plays once and goes.
 */
#include "engine/drawing/Burst.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Loop.h"
#include "engine/run/Random.h"
#include "engine/scene/Scene.h"
#include <QMatrix4x4>
#include <QSGNode>

REGISTER(Burst)

Burst::Burst(QQuickItem* parent) : Node(parent) { setFlag(ItemHasContents); }

void Burst::play(int count)
{
    for (int i = 0; i < count; ++i) {
        // Each picture gets its own slice of the circle and a random place in it: of 4, the second
        // flies at 90 to 180 degrees.
        const double way = 2 * M_PI * (i + chance().between(0, 1)) / count, speed = m_speed * chance().between(.4, 1.4);
        const QPointF side(std::cos(way), std::sin(way));
        // y grows downwards, so taking .6 from it lifts the throw.
        m_bits.push_back({ .place = side * m_ring,
            .speed = (side - QPointF(0, .6)) * speed,
            .turn = chance().between(0, 360),
            .spin = chance().between(-200, 200),
            .scale = chance().between(.6, 1.4),
            .age = 0,
            .life = m_life * chance().between(.7, 1.3),
            .tint = m_tints[int(i % m_tints.size())].value<QColor>() });
    }
    update();
}

Burst* Burst::scatter(QQuickItem* layer, QPointF at, const Shards& shards, double delay)
{
    auto* burst = new Burst(layer);
    burst->m_source = shards.source;
    burst->m_tints = { shards.tint };
    burst->m_size = shards.size;
    burst->m_ring = shards.ring;
    burst->m_speed = shards.speed;
    burst->m_life = .45;
    burst->setPosition(at);
    burst->componentComplete();
    loop().after(delay, burst, [burst, count = shards.count] { burst->play(count); });
    // A picture lives at most 1.3 * .45 = .585 seconds, so .9 after the throw none is left in the
    // air.
    loop().after(delay + 2 * burst->m_life, burst, [burst] { destroyItem(burst); });
    return burst;
}

void Burst::onTick(double dt)
{
    if (m_bits.empty())
        return;
    loop().stir();
    for (auto& bit : m_bits) {
        bit.age += dt;
        bit.speed.ry() += m_pull * dt;
        bit.place += bit.speed * dt;
        bit.turn += bit.spin * dt;
    }
    std::erase_if(m_bits, [](const Bit& bit) { return bit.age >= bit.life; });
    update();
}

namespace {

struct BitNode : QSGTransformNode {
    BitNode() { appendChildNode(fade); }
    QSGOpacityNode* const fade = new QSGOpacityNode;
    QSGNode* image = nullptr;
};

}

QSGNode* Burst::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    auto* all = old ? old : new QSGTransformNode; // below a plain QSGNode the software renderer loses the item's place
    // Nodes belong to places in the list, not to certain pictures, so the loop below sets
    // everything anew each time.
    while (all->childCount() > int(m_bits.size()))
        delete all->lastChild();
    while (all->childCount() < int(m_bits.size()))
        all->appendChildNode(new BitNode);

    auto* node = static_cast<BitNode*>(all->firstChild());
    for (const auto& bit : m_bits) {
        QMatrix4x4 matrix;
        matrix.translate(bit.place.x(), bit.place.y());
        matrix.rotate(bit.turn, 0, 0, 1);
        // With m_flutters the height runs through 0 into the negative, which mirrors the picture
        // like paper turning over.
        matrix.scale(bit.scale, m_flutters ? bit.scale * std::cos(.06 * bit.turn + 9 * bit.age) : bit.scale);
        node->setMatrix(matrix);
        // Full until two thirds of the life, then fading: .3 at nine tenths.
        node->fade->setOpacity(std::min(1., 3 * (1 - bit.age / bit.life)));
        node->image = pictureNode(
            node->image, this, { -m_size / 2, -m_size / 2, m_size, m_size }, { .address = m_source, .tint = bit.tint });
        if (!node->image->parent())
            node->fade->appendChildNode(node->image);
        node = static_cast<BitNode*>(node->nextSibling());
    }
    return all;
}
