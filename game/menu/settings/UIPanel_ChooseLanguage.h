// The languages that the game speaks, by their own names. The chosen one is spoken at once, all over the game.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_ChooseLanguage : public UIPanelBase {
    Q_OBJECT
    REF(UiText, text_Title)
    REF(UiText, text_des) // says that more will come, while there is only one language
    REF(QQuickItem, languages)
    Q_PROPERTY(QStringList languageList MEMBER languageList NOTIFY found) // there is a button for each
public:
    QStringList languageList;
    void OnInitUI() override;

signals:
    void found();

private:
    void ChooseLanguageClick(const QString& name);
    void SetButtonState();
    void RefrshText();
    QList<UiButton*> btn_Language() const;
};
