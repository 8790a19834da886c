/*
 * Shows how far an eater has been fed with one item: "2/5" while more is wanted, the complete mark
 * once it has enough, "-/-" for an item it doesn't want.
 */
#include "game/board/view/SwallowItem.h"

REGISTER(SwallowItem)

void SwallowItem::InitWithData(const MergeItemData& eater, const QString& prefabName)
{
    itemTrans->Show(prefabName);
    itemInfo->RefreshPrefabName(prefabName);
    const bool isWanted = eater.curSwallowItemDic.contains(prefabName);
    const int have = eater.swallowedItemDic.value(prefabName), need = eater.curSwallowItemDic.value(prefabName);
    itemCout->SetText(isWanted ? QString("%1/%2").arg(have).arg(need) : "-/-");
    itemCout->setVisible(!isWanted || have < need);
    itemComplete->setVisible(isWanted && have >= need);
}
