// A pack of cards is opened. The pack leaves its bag and the cards enter the album in one step, when it has burst; all
// else only shows it, and may be left at any moment.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiTitle.h"

class Burst;
class Item_OpenPackageCard;
class PackFigure;

class UIPanel_OpenCardPakage : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("engine/drawing/Burst.h")
    Q_MOC_INCLUDE("game/cards/packs/PackFigure.h")
    REF(UiTitle, t_CardPack)
    REF(UiTitle, t_PackName)
    REF(PackFigure, packFigure)
    REF(TouchItem, btn_Hurry) // the whole screen: a tap on it skips ahead
    REF(UiButton, btn_TapToOpen)
    REF(UiButton, btn_TapToClaim)
    REF(QQuickItem, itemRootCanvas) // holds the cards
    REF(Burst, confetti)            // for a golden card
public:
    void OnInitUI() override;
    Steps OnHideUI() override;

private:
    enum Stage { Closed, Tearing, Bursting, Seen, Over };

    void Open();
    void Hurry();
    void OnOpenComplete();
    Steps ShowCards();
    void ShowClaim();
    void Claim();
    static void FlyHome(QQuickItem* card);
    void LeaveInPeace(); // nothing was opened: the pack lies where it was, or was gone before
    void TellWhatFollows() const;

    Stage m_stage = Closed;
    double m_since = 0;                   // when this stage began, in the loop's unscaled time
    QStringList m_cards;                  // all cards that came out of the pack
    QList<Item_OpenPackageCard*> m_items; // the cards that are shown, four at most
    RunPtr m_story;
};
