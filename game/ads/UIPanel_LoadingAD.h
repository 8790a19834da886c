// The phone looks for an advert: an hourglass over the darkened screen, and nothing can be touched.
#pragma once
#include "ui/panels/UIPanelBase.h"

class UiText;

class UIPanel_LoadingAD : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(QQuickItem, loadingIcon)
    REF(UiText, loadingText)
public:
    void OnInitUI() override;
};
