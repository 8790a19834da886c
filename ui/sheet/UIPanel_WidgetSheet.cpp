#include "ui/sheet/UIPanel_WidgetSheet.h"
#include "engine/Stage.h"
#include "ui/sheet/SheetControls.h"
#include "ui/widgets/UiButton.h"
#include "ui/widgets/UiPopup.h"
#include "ui/widgets/UiTabs.h"

REGISTER(UIPanel_WidgetSheet)

void UIPanel_WidgetSheet::onCreated()
{
    connect(&stage(), &Stage::fitted, this, &UIPanel_WidgetSheet::Fit);
    Fit();
    tabs->onChange = [this](int page) { ShowPage(page); };
    controls->onPlay = [this] { prizes->Open(); };
    collect->onClick = [this] { prizes->Close(); };
}

void UIPanel_WidgetSheet::Fit()
{
    const QMarginsF safe = stage().safeArea();
    const QRectF rect = QRectF({}, stage().canvas->size()).marginsRemoved(safe);
    room->setPosition(rect.topLeft());
    room->setSize(rect.size());
}

void UIPanel_WidgetSheet::ShowPage(int page)
{
    const auto all = pages->childItems();
    for (int i = 0; i < all.size(); ++i)
        all[i]->setVisible(i == page);
}
