/*
 * Shows one volume's cover, progress and gift mark, and passes on a tap. SetData() sets what
 * belongs to the group and its language, then RefreshUI() counts the finds. Only the group's id is
 * kept, so each refresh looks the group up again.
 */
#include "game/menu/book/BookGroup_Item.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(BookGroup_Item)

void BookGroup_Item::SetData(const BookGroup& group, const QString& shelf)
{
    m_id = group.id;
    setObjectName("volume" + m_id);
    onClick = [this] { BTNIconClickEvent(); };
    const QString name = group.Name();
    // On the shelf "Garden", "Garden 3" becomes "3", which the cover writes large; a name without
    // the shelf's name and a space in front stays whole.
    cover->SetName(name.startsWith(shelf + ' ') ? name.mid(shelf.size() + 1) : name);
    cover->SetIcon(AssetSystem::PictureOfItem(group.Icon()));
    cover->SetRamp(group.Ramp());
    RefreshUI();
}

void BookGroup_Item::RefreshUI()
{
    const auto* group = MergeItemBookType::FindGroup(m_id);
    const auto finds = group ? group->Count() : BookGroup::Finds();
    // A group with nothing in it counts as 0, not as a division by zero. With all found the share
    // is exactly 1, so the comparison below holds.
    const double share = finds.all > 0 ? double(finds.found) / finds.all : 0;
    cover->SetLocked(finds.found == 0);
    go_redPoint->setVisible(m_hasGift = finds.hasGift);
    progress_Collect->setVisible(finds.found > 0);
    progress_Collect->SetRamp(share == 1 ? palette().honey : palette().green);
    progress_Collect->SetText(QString::number(100 * share, 'f', 2) + '%');
    progress_Collect->SetValue(share);
}

void BookGroup_Item::BTNIconClickEvent()
{
    // The lock that RefreshUI() set last decides here, so a refresh has to follow a new find
    // before the volume opens.
    if (!cover->locked())
        return onOpen(this);
    motion::refuse(this);
    UiTip::Say(this, Localization::Translate("Obj/Book/NothingFound"));
}
