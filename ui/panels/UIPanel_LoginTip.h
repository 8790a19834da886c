// A short message with a title and one button.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

struct UIPanelData_LoginTip : UIPanelDataBase {
    UIPanelData_LoginTip(
        const QString& title, const QString& body, const QString& button, std::function<void()> okay = {})
        : UIPanelDataBase("UIPanel_LoginTip", UIShowLayer::Popup),
          titleStr(title),
          bodyStr(body),
          btnStr(button),
          OkCB(std::move(okay))
    {
    }
    QString titleStr, bodyStr, btnStr;
    std::function<void()> OkCB; // called for the button only, not when the panel is closed otherwise
};

class UIPanel_LoginTip : public UIPanelBase {
    Q_OBJECT
    REF(UiButton, btn_ok)
    REF(UiRibbon, tmp_title)
    REF(UiText, tmp_body)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
};
