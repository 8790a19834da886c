// A page whose feature isn't built yet: somebody of the town prepares it, and says so.
#pragma once
#include "game/menu/MenuPage.h"
#include "ui/widgets/words/UiText.h"

class Page_Soon : public MenuPage {
    Q_OBJECT
    REF(UiText, speech)
    Q_PROPERTY(QString says MEMBER m_says) // a key of the texts
public:
    void RefreshLanguageText() override;

private:
    QString m_says;
};
