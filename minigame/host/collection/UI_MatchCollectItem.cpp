#include "minigame/host/collection/UI_MatchCollectItem.h"
#include "base/Localization.h"
#include "engine/run/Tween.h"
#include "engine/scene/Stage.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/collection/UIPanelData_Match_JigsawCollectionInfo.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "ui/panels/UISystem.h"

REGISTER(UI_MatchCollectItem)

using Match::GlobalGameConfig, Match::JigsawActiveManager;

void UI_MatchCollectItem::onCreated()
{
    onClick = [this] { UISystem::Instance().ShowUI(UIPanelData_Match_JigsawCollectionInfo(m_group, m_index)); };
}

void UI_MatchCollectItem::SetData(const QString& group, int index)
{
    const auto& pictures = GlobalGameConfig::GetConfig().GetJigsawCollectGroupConfigBy(group)->mCollectProps_;
    m_group = group;
    m_index = index;
    if (const QString id = pictures[index - 1]; std::exchange(m_id, id) != id)
        Hang();
    const auto& found = JigsawActiveManager::Instance().CollectionGetTimeDict();
    const auto* picture = GlobalGameConfig::GetConfig().GetJigsawItemConfigBy(m_id);
    const bool isThere = picture && found.contains(m_id);
    m_isWaiting = isThere && found[m_id].isNew;
    img_show->SetPicture(isThere ? picture->mIcon_ : QString());
    const bool hangs = isThere && (!m_isWaiting || found[m_id].Count > 1);
    go_ShowArea->setVisible(hangs);
    go_LockArea->setVisible(!hangs);
    t_Index->SetText(QString("%1/%2").arg(index).arg(pictures.size()));
    go_New->SetText(Localization::Translate("Obj/Wallpaper/New"));
}

void UI_MatchCollectItem::onTick(double)
{
    if (m_isWaiting && IsLookedAt())
        Drop();
}

bool UI_MatchCollectItem::IsLookedAt() const
{
    const auto* canvas = stage().canvas;
    return canvas->contains(mapToItem(canvas, boundingRect().center())) && UISystem::Instance().IsBaseUIFirst();
}

void UI_MatchCollectItem::Drop()
{
    m_isWaiting = false;
    JigsawActiveManager::Instance().SetSeen(m_id);
    MatchGameManager::Instance().changed(); // clears the red dot of the collection book
    const auto swing = [this](double share) { go_ShowArea->setRotation(7 * std::sin(share * 6 * M_PI) * (1 - share)); };
    const auto story = tw::sequence();
    story->interval(.4);
    if (go_LockArea->isVisible()) { // a picture that was won again hangs there already, and only swings
        go_New->setVisible(true);
        go_ShowArea->setVisible(true);
        go_ShowArea->setOpacity(0);
        go_ShowArea->setY(-160);
        story->append(tw::y(go_ShowArea, 0, .3, QEasingCurve::InQuad)).join(tw::fade(go_ShowArea, 1, .15));
        story->call([this] { go_LockArea->setVisible(false); });
    }
    story->append(tw::value(1.4, swing, QEasingCurve::OutQuad));
    tw::play(story, go_ShowArea);
}

void UI_MatchCollectItem::Hang() // ends all motion
{
    tw::kill(go_ShowArea);
    go_ShowArea->setY(0);
    go_ShowArea->setRotation(0);
    go_ShowArea->setOpacity(1);
    go_New->setVisible(false);
}

void UI_MatchCollectItem::onDisabled() { Hang(); }
