// The orders on a festival's board, as a list, and how many points the player has. One tap leads to the gifts. The
// panel closes when the festival is over.
#pragma once
#include "engine/drawing/Picture.h"
#include "game/mainline/panels/orders/TaskRows.h"
#include "game/seasons/boards/FairPanel.h"
#include "game/seasons/boards/FairPlace.h"
#include "game/seasons/festival/FestivalSlider.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_BranchTask : public FairPanel {
    Q_OBJECT
    REF(UiRibbon, t_Title)
    REF(UiText, t_curScoreText)
    REF(UiTitle, t_curScore)
    REF(FestivalSlider, slider)
    REF(TaskRows, itemGrid)
    REF(QQuickItem, canClaimTag) // shown once all orders are served
    REF(FairPlace, place)
    REF(Picture, host)
    REF(UiText, t_NoOrders)
    REF(UiButton, completeBtn) // leads to the gifts
    REF(QQuickItem, redPoint)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    void RefreshUI();
    void PlayTweenPointsFly(const Rewards& rewards, QPointF from);
    void OpenGifts();

    double flyPointCount = 0; // points that are booked, but still on their way to the bar
};
