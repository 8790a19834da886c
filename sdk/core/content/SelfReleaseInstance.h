// Stands in an item and gives back what the item holds, at the latest when the item is freed. No feature uses it yet.
#pragma once
#include <QObject>

class QQuickItem;

namespace Quelto {

class SelfReleaseInstance : public QObject {
    Q_OBJECT
public:
    static SelfReleaseInstance& Of(QQuickItem* item); // added where it is missing
    ~SelfReleaseInstance() override { Release(); }

    void SetReleaseKey(const QString& key); // a reference that AssetLoaderService counts; gives back the last one
    bool Release();                         // false: there was nothing to give back

private:
    using QObject::QObject;
    QString m_key;
};

}
