// Where a template shows something by its name: an item, a currency, a prize. The picture is as large as this item.
#pragma once
#include "engine/scene/Node.h"

class IconRoot : public Node {
    Q_OBJECT
    Q_PROPERTY(QString shown READ shown WRITE Show)
public:
    explicit IconRoot(QQuickItem* parent = nullptr) : Node(parent) {}

    QString shown() const { return m_icon ? m_icon->objectName() : QString(); }
    void Show(const QString& prefabName); // in place of what was there; an empty name: nothing
    QQuickItem* icon() const { return m_icon; }

protected:
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    QPointer<QQuickItem> m_icon;
};
