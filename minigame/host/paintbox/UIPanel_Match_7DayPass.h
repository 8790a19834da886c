// Benjamin's paint box, open: the seven days of the pass, each a pan of colour, and in its lid what all of the golden wells
// cost.
#pragma once
#include "game/shop/purchase/PayButton.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiTitle.h"

class UI_Match_PassItem;

class UIPanel_Match_7DayPass : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(QQuickItem, lid)
    REF(UiTitle, t_count) // how many prizes lie in the golden wells
    REF(UiTitle, t_lives)
    REF(PayButton, btn_buy)
    REF(UiTitle, t_bought) // in place of btn_buy, for who has bought the pass
    REF(QQuickItem, brush)
    REF(QQuickItem, trans_content)
    Q_PROPERTY(double progress_day MEMBER progress_day NOTIFY painting)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

signals:
    void painting();

private:
    void Refresh();
    void SwingOpen();
    void PaintOn();
    void DipInto(const QQuickItem* pan);

    double progress_day = 0; // days that are painted, the last one maybe in part
    QList<UI_Match_PassItem*> passItemList;
};
