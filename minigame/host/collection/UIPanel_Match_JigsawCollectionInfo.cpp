#include "minigame/host/collection/UIPanel_Match_JigsawCollectionInfo.h"
#include "base/AssetSystem.h"
#include "minigame/host/collection/UIPanelData_Match_JigsawCollectionInfo.h"
#include "minigame/package/levels/GlobalGameConfig.h"

REGISTER(UIPanel_Match_JigsawCollectionInfo)

void UIPanel_Match_JigsawCollectionInfo::OnInitUI()
{
    UIPanelBase::OnInitUI();
    const auto let = [this](UiButton* arrow, void (SlideScrollView::*turn)()) {
        arrow->onClick = [=, this] {
            (scrollView->*turn)();
            if (!arrow->isVisible())
                SwallowTaps(.5); // the arrow has gone: another tap would hit the dark behind it, and close the panel
        };
    };
    let(btn_left, &SlideScrollView::MoveRight);
    let(btn_right, &SlideScrollView::MoveLeft);
    scrollView->OnChangePage.listen(this, &UIPanel_Match_JigsawCollectionInfo::ChickPage);
}

Steps UIPanel_Match_JigsawCollectionInfo::OnShowUI()
{
    const auto* request = data<UIPanelData_Match_JigsawCollectionInfo>();
    const auto* group = Match::GlobalGameConfig::GetConfig().GetJigsawCollectGroupConfigBy(request->group);
    const auto pictures = group ? group->mCollectProps_ : QStringList();
    for (int i = 0; i < pictures.size(); ++i)
        qobject_cast<UI_MatchCollectionInfoItem*>(
            AssetSystem::Instance().Instantiate("UI_MatchCollectionInfoItem", trans_Content))
            ->SetData(pictures[i], i + 1, int(pictures.size()));
    scrollView->SetTotalItemNum(int(pictures.size()));
    scrollView->SetPage(request->index);
    ChickPage(request->index);
    co_await UIPanelBase::OnShowUI();
}

void UIPanel_Match_JigsawCollectionInfo::ChickPage(int index)
{
    btn_left->setVisible(index > 1);
    btn_right->setVisible(index < scrollView->totalItemNum());
}
