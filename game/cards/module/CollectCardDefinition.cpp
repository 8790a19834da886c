#include "game/cards/module/CollectCardDefinition.h"
#include "base/GameTable.h"
#include "base/Localization.h"

CollectCardDefinition::CollectCardDefinition(const TableRow& row)
    : cardName(row.Text("Prefab")),
      isGold(row.IsX("Golden")),
      cardTag(row.Text("Tag")),
      pondName(row.Text("Pond")),
      key_Name(row.Text("Key_Name")),
      groupName(row.Text("Group_Icon")),
      key_GroupName(row.Text("Group_Name"))
{
    const QString type = row.Text("Type");
    itemType = type == "common" ? common : type == "pond" ? pond : type == "jokey" ? jokey : none;
    row.Read("Rarity", rarity);
    row.Read("CreateCount", createCount);
}

QString CollectCardDefinition::Name() const { return Localization::Translate(key_Name); }
QString CollectCardDefinition::Text() const { return Localization::Translate(cardName + "/Text"); }
QString CardGroupData::Name() const { return Localization::Translate(key_GroupName); }
