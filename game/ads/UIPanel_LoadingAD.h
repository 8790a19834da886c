// The phone looks for an advert: an hourglass over the darkened screen, and nothing can be touched.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_LoadingAD : public UIPanelBase {
    Q_OBJECT
    REF(QQuickItem, loadingIcon)
    REF(UiText, loadingText)
public:
    void OnInitUI() override;
};
