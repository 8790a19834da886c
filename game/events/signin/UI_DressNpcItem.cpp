/*
 * Shows one of the townsfolk as a head with a name, and keeps the head up to date while outfits
 * change. SetData comes first, as it sets the name that the rest relies on.
 */
#include "game/events/signin/UI_DressNpcItem.h"
#include "base/Localization.h"
#include "engine/drawing/Picture.h"
#include "game/board/model/BoardOrders.h"
#include "game/events/signin/DressNpcManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UI_DressNpcItem)

void UI_DressNpcItem::SetData(const QString& name)
{
    cur_NpcName = name;
    t_Name->SetText(Localization::Translate("Obj/Role/Name/" + name));
    RefreshSkin(name);
    DressNpcManager::Instance().changed.listen(this, &UI_DressNpcItem::RefreshSkin);
}

void UI_DressNpcItem::RefreshSkin(const QString& name)
{
    // The signal carries the name of one figure and reaches all the heads, so the others ignore
    // it.
    if (name == cur_NpcName)
        img_HeadIcon->setSource(BoardOrder::FigureOf(name));
}

void UI_DressNpcItem::SetSelect(bool isSelected)
{
    go_SelectOutLine->setVisible(isSelected);
    motion::play(tw::scale(trans_HeadIcon, isSelected ? 1 : .85, .2, QEasingCurve::OutBack), trans_HeadIcon);
}
