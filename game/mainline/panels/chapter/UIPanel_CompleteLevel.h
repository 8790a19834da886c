// A cheer for a finished level, before the chapter's picture gains its pieces. Nothing opens it yet.
#pragma once
#include "engine/drawing/Burst.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/words/UiTitle.h"

class UIPanel_CompleteLevel : public UIPanelBase {
    Q_OBJECT
    REF(UiTitle, t_Complete)
    REF(Burst, confetti)
public:
    Steps OnShowUI() override;
};
