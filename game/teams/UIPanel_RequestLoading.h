// The server of the teams is asked, and nothing else can be touched. It never lasts long, whether an answer comes or not.
#pragma once
#include "engine/scene/Touch.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_RequestLoading : public UIPanelBase {
    Q_OBJECT
    REF(TouchItem, beside)
    REF(QQuickItem, loadingIcon)
    REF(UiText, loadingText)
public:
    Steps OnShowUI() override;
};
