#include "minigame/host/collection/UI_MatchCollectionInfoItem.h"
#include "base/Localization.h"
#include "minigame/package/state/JigsawActiveManager.h"

REGISTER(UI_MatchCollectionInfoItem)

using Localization::Translate;

void UI_MatchCollectionInfoItem::SetData(const QString& picture, int index, int max)
{
    t_title->SetText(QString("%1/%2").arg(index).arg(max));
    const auto* info = Match::GlobalGameConfig::GetConfig().GetJigsawItemConfigBy(picture);
    const bool isThere = info && Match::JigsawActiveManager::Instance().CollectionGetTimeDict().contains(picture);
    go_lock->setVisible(!isThere);
    img_info->SetPicture(isThere ? info->mIcon_ : info ? info->mIcon_ + "_Sketch" : QString());
    t_name->SetText(isThere ? Translate(info->mNameStr_) : "? ? ?");
    t_desc->SetText(Translate(isThere ? info->mDescStr_ : "Puzzle/Album/Tip5"));
}
