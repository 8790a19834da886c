// A burst of small pictures, thrown to all sides from a ring around this item's origin and pulled down again. One item,
// however many fly. Paper in several colours turns over on its way:
//
//   Burst { source: "paper"; tints: [UiPalette.coral.light, UiPalette.blue.light]; flutters: true }
#pragma once
#include "engine/scene/Node.h"
#include <vector>

class Burst : public Node {
    Q_OBJECT
    Q_PROPERTY(QString source MEMBER m_source)
    Q_PROPERTY(QVariantList tints MEMBER m_tints) // each picture has one of these colours
    Q_PROPERTY(bool flutters MEMBER m_flutters)
    Q_PROPERTY(double size MEMBER m_size)
    Q_PROPERTY(double ring MEMBER m_ring)
    Q_PROPERTY(double speed MEMBER m_speed)
    Q_PROPERTY(double pull MEMBER m_pull)
    Q_PROPERTY(double life MEMBER m_life)
public:
    explicit Burst(QQuickItem* parent = nullptr);
    void play(int count);
    // What scatter() throws once, after `delay` seconds; the burst then destroys itself.
    struct Shards {
        QString source;
        int count;
        double size, ring, speed;
        QColor tint = Qt::white;
    };
    static Burst* scatter(QQuickItem* layer, QPointF at, const Shards& shards, double delay = 0);
    bool isPlaying() const { return !m_bits.empty(); }
    void onTick(double dt) override;

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    struct Bit {
        QPointF place, speed;
        double turn, spin, scale, age, life;
        QColor tint;
    };
    std::vector<Bit> m_bits;
    QString m_source = "2b50";
    QVariantList m_tints { QColor(Qt::white) };
    bool m_flutters = false;
    double m_size = 50, m_ring = 0, m_speed = 500, m_pull = 1500; // canvas units, and seconds
    double m_life = 1;                                            // seconds, more or less
};
