// A piece of the jigsaw, lifted off the easel. It shows what its level brings, and starts the level. The next piece
// below, which fits into its foot, sells the pass.
#pragma once
#include "game/shell/prizes/PrizeRow.h"
#include "game/shop/purchase/PayButton.h"
#include "minigame/host/jigsaw/BrushStrokes.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/surfaces/UiStep.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_Match_JigsawStart : public UIPanelBase {
    Q_OBJECT
    REF(QQuickItem, lifted) // the piece with all that is on it
    REF(UiRibbon, t_Title)
    REF(UiStep, t_number)
    REF(BrushStrokes, sketch)
    REF(QQuickItem, pencil)
    REF(PrizeRow, trans_list)
    REF(UiButton, btn_start)
    REF(QQuickItem, coin)
    REF(UiText, t_play) // the price
    REF(QQuickItem, pass)
    REF(UiText, t_pass)
    REF(UiText, t_gifts)
    REF(UiText, t_lives)
    REF(PayButton, btn_pass)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

protected:
    double ShowTween() override;
    Steps HideTween() override;

private:
    void Refresh();
    void StartGame();
    void Lift(double from, double to, double seconds, QEasingCurve ease);

    int curGroup = -1, curIndex = -1;
    QRectF m_place; // where the piece lies on the easel, in coordinates of the canvas
    bool m_isGift = false;
};
