// A cell of an item's tip: one of its chain, or one of those that may come out of it.
#pragma once
#include "engine/Node.h"

class IconRoot;
class MergeItemDefinition;
class UiButton;
class UiCell;
class UiText;

class UI_ShowTip_Item : public Node {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/IconRoot.h")
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiCell.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiCell, bg)
    REF(IconRoot, m_ItemRoot)
    REF(UiText, m_Index)       // its place in the chain
    REF(QQuickItem, m_ArrowGO) // to the next one
    REF(QQuickItem, m_UnDiscoveredTag)
    REF(QQuickItem, obj_Lock)
    REF(UiButton, btn_buy)
public:
    void RefreshChain(const MergeItemDefinition& item, bool showSelect, bool isShowBuy);
    void RefreshContaner(const QString& prefabName, bool isLock);

private:
    void RefreshBuy(const QString& prefabName);
};
