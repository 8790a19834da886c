// What the player comes home to: the picture that he has chosen, before the first chapter Mill Lane at dusk, the way to
// the next board, and a button for each feature that is open (HomeFeature).
#pragma once
#include "game/menu/MenuPage.h"
#include "game/menu/pages/HomeButton.h"

class Page_Play : public MenuPage {
    Q_OBJECT
    REF(Picture, skin)
    REF(UiButton, btn_Start)
    REF(QQuickItem, leftSide)
    REF(QQuickItem, rightSide)
    Q_PROPERTY(QList<QQuickItem*> people MEMBER people)
public:
    QList<QQuickItem*> people; // they breathe
    void InitUI() override;
    void Refresh() override { RefreshLanguageText(); } // another level
    void RefreshLanguageText() override;
    void onEnabled() override;
    void onDisabled() override;
    void Welcome();         // the player has come home: who lives in the picture is glad
    void RefreshFeatures(); // once a second, while the page is seen

private:
    void RefreshBackground();

    QString m_skin;
    QList<QPointer<HomeButton>> m_features; // as in HomeFeature::All(); null: not open
};
