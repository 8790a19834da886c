// Stands in a template and fills its images from the picture server, one after the other. No feature uses it yet.
//
//   DownloadTextureGroup {
//       DownloadTextureGroupInfo { name: "Harbour_1"; image: first }
//       DownloadTextureGroupInfo { name: "Harbour_2"; image: second; setNativeSize: true }
//   }
#pragma once
#include "engine/drawing/Picture.h"
#include "engine/run/Steps.h"
#include "engine/scene/Node.h"
#include <QQmlListProperty>

namespace Quelto {

class DownloadTextureGroupInfo : public QObject {
    Q_OBJECT
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(bool setNativeSize MEMBER setNativeSize)
    REF_OPT(Picture, image)
public:
    QString name; // without ".jpg" or ".png"
    bool setNativeSize = false;
};

class DownloadTextureGroup : public Behaviour {
    Q_OBJECT
    Q_CLASSINFO("DefaultProperty", "textureGroup")
    Q_PROPERTY(QQmlListProperty<Quelto::DownloadTextureGroupInfo> textureGroup READ textureGroup)
public:
    void onCreated() override;
    QQmlListProperty<DownloadTextureGroupInfo> textureGroup() { return { this, &m_textureGroup }; }

private:
    Steps fill();
    void request(DownloadTextureGroupInfo* info);

    QList<DownloadTextureGroupInfo*> m_textureGroup;
    bool m_isWaiting = false;
};

}
