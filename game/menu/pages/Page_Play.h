// The home page: the picture that the player has chosen (at first it is Mill Lane at dusk), the way to the next board,
// and a button for each feature that is open (HomeFeature). While there is a month's pass, its banner hangs above, and
// the town square, which the pass rebuilds, may stand in the picture's place.
#pragma once
#include "engine/drawing/Burst.h"
#include "engine/run/Steps.h"
#include "game/menu/MenuPage.h"
#include "game/menu/UIPanel_TopBanner.h"
#include "game/menu/pages/HomeButton.h"
#include "game/seasons/pass/UI_Battlepass_MainBanner.h"
#include "game/seasons/pass/UI_DressUp.h"

class Page_Play : public MenuPage {
    Q_OBJECT
    REF(Picture, skin)
    REF(UiButton, btn_Start)
    REF(UIPanel_TopBanner, banner)
    REF(QQuickItem, leftSide)
    REF(QQuickItem, rightSide)
    REF(QQuickItem, mainActiveMask)    // all that lies over the picture
    REF(QQuickItem, trans_BP)          // where the banner hangs
    REF(QQuickItem, go_dressUp)        // where the square stands
    REF(QQuickItem, trans_dressUpMask) // the window that shows the square; the first time it opens slowly
    REF(Burst, eff_dressUpShow)
    Q_PROPERTY(QList<QQuickItem*> people MEMBER people)
    Q_PROPERTY(bool isUnveiling MEMBER m_isUnveiling NOTIFY unveilingChanged)
public:
    QList<QQuickItem*> people; // the neighbours in the picture, who breathe
    void InitUI() override;
    void Refresh() override { RefreshLanguageText(); } // the button names the level, which may be another
    void RefreshLanguageText() override;
    void onEnabled() override;
    void onDisabled() override;
    void Welcome();         // the neighbours in the picture hop, as the player has come home
    void RefreshFeatures(); // once a second, while the page is seen

    Steps ShowBackGroundChangeAnim(); // the square comes for the first time: it grows over the old picture
    void Unveil(int piece);           // shows a new piece of the square

signals:
    void unveilingChanged();

private:
    void RefreshBackground();
    void RefreshPass();
    void ShowSquare(bool isWorn);
    Steps ForceDressUpAnim();
    void SetUnveiling(bool on);

    QString m_skin;
    QPointer<UI_Battlepass_MainBanner> m_banner;
    QPointer<UI_DressUp> m_square; // null: the page wears a picture
    bool m_isUnveiling = false;
    QList<int> m_newPieces; // pieces that are still to be shown
    int m_lastSeen = 0;
    QList<QPointer<HomeButton>> m_features; // in the order of HomeFeature::All(); null: not open
};
