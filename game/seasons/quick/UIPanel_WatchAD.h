// More goods, or more time, at Andrew's belt: for an advert or for coins.
#pragma once
#include "game/seasons/quick/UIPanelData_WatchAD.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_WatchAD : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_Title)
    REF(UiText, t_Content)
    REF(UiButton, btn_watchAD)
    REF(UiButton, btn_useCoin)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

private:
    void UseCoin();
    bool IsAdvertOut() const; // an advert is watched, and hasn't been answered yet
};
