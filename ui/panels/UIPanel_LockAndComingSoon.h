// A note that something is locked or not there yet.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

// Carries the text of a note to its panel, which reads it through data() at each showing.
struct UIPanelData_LockAndComingSoon : UIPanelDataBase {
    // Notes with different texts share one UIUniqueID() unless the caller sets DataUniqueID.
    explicit UIPanelData_LockAndComingSoon(const QString& text)
        : UIPanelDataBase("UIPanel_LockAndComingSoon", UIShowLayer::Popup), showtext(text)
    {
    }
    QString showtext;
};

class UIPanel_LockAndComingSoon : public UIPanelBase {
    Q_OBJECT
    REF(UiButton, btn_Continue)
    REF(UiRibbon, t_title)
    REF(UiText, t_desc)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
};
