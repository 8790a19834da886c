#include "minigame/host/collection/UI_MatchCollectGroupItem.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "ui/panels/UISystem.h"

REGISTER(UI_MatchCollectGroupItem)

void UI_MatchCollectGroupItem::onCreated()
{
    btn_tip->onClick = [] {
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Match_JigsawCollectionGuide", UIShowLayer::Popup));
    };
}

// Shows `count` cells: makes those that are missing, and hides those that are too many.
template <class Cell> static void provide(QList<Cell*>& cells, const char* prefab, qsizetype count, QQuickItem* parent)
{
    while (cells.size() < count)
        cells << qobject_cast<Cell*>(AssetSystem::Instance().Instantiate(prefab, parent));
    for (int i = 0; i < cells.size(); ++i)
        cells[i]->setVisible(i < count);
}

void UI_MatchCollectGroupItem::SetData(const QString& id)
{
    static constexpr const char* visitors[] { "William", "Victoria", "Andrew", "Lena" };
    const auto& config = Match::GlobalGameConfig::GetConfig();
    const auto& group = *config.GetJigsawCollectGroupConfigBy(id);
    const int place = int(&group - config.mJigsawCollectGroupConfig_.data());
    wall->SetStone(place);
    visitor->setSource(QString("Figures[%1_0]").arg(visitors[place % std::size(visitors)]));
    t_title->SetText(Localization::Translate(group.title_));

    const auto all = group.mCollectProps_.size();
    collectPorgress->SetValue(double(Match::JigsawActiveManager::Instance().CollectedOf(group)) / all);
    provide(m_pictures, "UI_MatchCollectItem", all, trans_group);
    for (int i = 0; i < all; ++i)
        m_pictures[i]->SetData(id, i + 1);

    const auto thresholds = group.rewardDict.keys();
    provide(m_chests, "UI_MatchCollectChestItem", thresholds.size(), trans_chests);
    for (int i = 0; i < thresholds.size(); ++i) {
        const double end = trans_chests->width() * thresholds[i] / all, half = m_chests[i]->width() / 2;
        m_chests[i]->setX(end - half);
        m_chests[i]->SetClaim(id, thresholds[i]);
    }
}
