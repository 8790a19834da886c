// Covers the screen while the teams' server is asked, so that nothing else can be tapped. The panel closes after a few
// seconds even if no answer comes.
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
