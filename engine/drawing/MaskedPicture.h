// A picture with round corners, or the part of it that a clock hand has passed: a waiting time, a gauge.
#pragma once
#include <QQuickItem>

class MaskedPicture : public QQuickItem {
    Q_OBJECT
    Q_PROPERTY(QString source MEMBER m_source NOTIFY changed)
    Q_PROPERTY(double radius MEMBER m_radius NOTIFY changed) // half the width: a disc
    Q_PROPERTY(double fill READ fill WRITE setFill NOTIFY changed)
public:
    explicit MaskedPicture(QQuickItem* parent = nullptr);
    double fill() const { return m_fill; }
    void setFill(double share); // 0 to 1, clockwise from the top

signals:
    void changed();

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    void paint(QPainter& painter) const;
    QString m_source;
    double m_radius = 0, m_fill = 1;
};
