// A cheer for a finished level, before the chapter's picture gains its pieces.
#pragma once
#include "ui/panels/UIPanelBase.h"

class Burst;
class UiTitle;

class UIPanel_CompleteLevel : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("engine/Burst.h")
    Q_MOC_INCLUDE("ui/widgets/UiTitle.h")
    REF(UiTitle, t_Complete)
    REF(Burst, confetti)
public:
    Steps OnShowUI() override;
};
