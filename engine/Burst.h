// A burst of small pictures, thrown to all sides from a ring around this item's origin and pulled down again. One item,
// however many fly.
#pragma once
#include "engine/Node.h"
#include <vector>

class Burst : public Node {
    Q_OBJECT
    Q_PROPERTY(QString source MEMBER m_source)
    Q_PROPERTY(QColor tint MEMBER m_tint)
    Q_PROPERTY(double size MEMBER m_size)
    Q_PROPERTY(double ring MEMBER m_ring)
    Q_PROPERTY(double speed MEMBER m_speed)
    Q_PROPERTY(double pull MEMBER m_pull)
    Q_PROPERTY(double life MEMBER m_life)
public:
    explicit Burst(QQuickItem* parent = nullptr);
    void play(int count);
    bool isPlaying() const { return !m_bits.empty(); }
    void onTick(double dt) override;

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    struct Bit {
        QPointF place, speed;
        double turn, spin, scale, age, life;
    };
    std::vector<Bit> m_bits;
    QString m_source = "2b50";
    QColor m_tint = Qt::white;
    double m_size = 50, m_ring = 0, m_speed = 500, m_pull = 1500; // canvas units, a second, a second squared
    double m_life = 1;                                            // seconds, more or less
};
