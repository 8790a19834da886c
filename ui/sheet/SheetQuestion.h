// The dialog at the top of the widget sheet: a question with two answers, and one may think again.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiText.h"

class SheetQuestion : public Node {
    Q_OBJECT
    REF(QQuickItem, dialog)
    REF(QQuickItem, cook)
    REF(UiText, question)
    REF(UiText, reason)
    REF(UiButton, keep)
    REF(UiButton, sell)
    REF(UiButton, close)
    REF(UiButton, again)
public:
    void onCreated() override;

private:
    void Ask();
    void Keep();
    void Sell();
    void SetOpen(bool open);
    bool m_sold = false;
};
