// A cell of an item's tip: one of its chain, one of those that it comes from, or one of those that may come out of it.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/surfaces/UiCell.h"
#include "ui/widgets/words/UiTitle.h"

class MergeItemDefinition;
class ShowItemInfo;
class UIPanelBase;
class UiButton;

class UI_ShowTip_Item : public Node {
    Q_OBJECT
    REF(UiCell, bg)
    REF(UiTitle, m_Index)      // its place in the chain
    REF(QQuickItem, m_ArrowGO) // to the next one
public:
    void RefreshChain(const MergeItemDefinition& item, bool showSelect, bool isShowBuy);
    void RefreshContaner(const QString& prefabName, bool isLock);
    void RefreshOrigin(const QString& prefabName, UIPanelBase* tip);

    // Only where they are needed: a tip has two dozen cells.
    QPointer<UiButton> btn_buy;
    QPointer<ShowItemInfo> m_info;

private:
    void RefreshBuy(const QString& prefabName);
};
