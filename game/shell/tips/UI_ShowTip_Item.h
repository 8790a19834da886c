// A cell of an item's tip. It shows an item of the same chain, one that gives the item, or one that may come out of it.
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
    REF(UiTitle, m_Index)      // the item's place in the chain
    REF(QQuickItem, m_ArrowGO) // points to the chain's next item
public:
    void RefreshChain(const MergeItemDefinition& item, bool showSelect, bool isShowBuy);
    void RefreshContaner(const QString& prefabName, bool isLock);
    void RefreshOrigin(const QString& prefabName, UIPanelBase* tip);

    // Made only where they are needed: a tip has two dozen cells.
    QPointer<UiButton> btn_buy;
    QPointer<ShowItemInfo> m_info;

private:
    void RefreshBuy(const QString& prefabName);
};
