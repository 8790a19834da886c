// The pictures of a group one by one, as large as the screen allows.
#pragma once
#include "minigame/host/collection/UI_MatchCollectionInfoItem.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/scroll/SlideScrollView.h"

class UIPanel_Match_JigsawCollectionInfo : public UIPanelBase {
    Q_OBJECT
    REF(SlideScrollView, scrollView)
    REF(QQuickItem, trans_Content)
    REF(UiButton, btn_left)
    REF(UiButton, btn_right)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    void ChickPage(int index);
};
