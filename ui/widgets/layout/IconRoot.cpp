/*
 * Holds at most one instance, made by name, and keeps it at its own size.
 */
#include "ui/widgets/layout/IconRoot.h"
#include "base/AssetSystem.h"

REGISTER(IconRoot)

void IconRoot::Show(const QString& prefabName)
{
    // An icon destroyed elsewhere leaves the QPointer null, so its name can be shown again.
    if (prefabName == shown())
        return;
    AssetSystem::Instance().DestoryGameObject(m_icon);
    m_icon = prefabName.isEmpty() ? nullptr : AssetSystem::Instance().Instantiate(prefabName, this);
    if (m_icon)
        m_icon->setSize(size());
}

void IconRoot::geometryChange(const QRectF& now, const QRectF& before)
{
    Node::geometryChange(now, before);
    if (m_icon)
        m_icon->setSize(now.size());
}
