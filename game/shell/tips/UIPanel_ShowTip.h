// Explains an item: its chain and its place there, where it comes from, and what it may give. The tips for other kinds
// of items are this panel with other parts, as their templates say.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class MergeItemChain;
class MergeItemDefinition;
class UI_ShowTip_Item;

class UIPanel_ShowTip : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, lbl_Title)
    REF(UiText, m_LblCollection) // over the chain
    REF(QQuickItem, m_ChainRoot)
    REF(UiText, m_LblDiscribe) // the line over the items that this one comes from, or what the item does
    REF(QQuickItem, m_SpawnBgGrid)
    REF(UiText, m_LblDiscribe2) // the line over the items that may come out of this one
    REF(QQuickItem, m_ContainRoot)
    Q_PROPERTY(QString hero MEMBER m_hero NOTIFY filled) // the item's picture, large, where there is no chain to show
    Q_PROPERTY(bool hasOrigins MEMBER m_hasOrigins)
    Q_PROPERTY(bool hasContents MEMBER m_hasContents)
    Q_PROPERTY(bool isRare MEMBER m_isRare) // the item has no producer: a line says how to come by it
public:
    Steps OnShowUI() override;

signals:
    void filled();

private:
    void ShowChain(const MergeItemChain& chain, const MergeItemDefinition& item, bool showBuy);
    void ShowOrigins(const MergeItemDefinition& item);
    void ShowHint(const MergeItemDefinition& item);
    void ShowContents(const MergeItemDefinition& item);
    void AddOrigins(const QStringList& items);
    static UI_ShowTip_Item* NewCell(QQuickItem* parent);

    QString m_hero;
    bool m_hasOrigins = true, m_hasContents = false, m_isRare = false;
};
