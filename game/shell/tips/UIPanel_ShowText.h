// A text to read, and nothing else.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiText.h"

// The request holds its own text, so the caller's string may be gone by the time OnShowUI() reads
// it.
struct UIPanelData_ShowText : UIPanelDataBase {
    UIPanelData_ShowText(const QString& text, UIShowLayer layer)
        : UIPanelDataBase("UIPanel_ShowText", layer), text(text)
    {
    }
    QString text;
};

class UIPanel_ShowText : public UIPanelBase {
    Q_OBJECT
    REF(UiButton, btn_Close)
    REF(UiText, tmp_desc)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
};
