// The dots below a paging view: one for each page, the chosen one filled. A tap on a dot goes to its page.
#pragma once
#include "ui/widgets/controls/UiChoice.h"

class AutoScrollWindow;

class ToggleView : public UiChoice {
    Q_OBJECT
public:
    explicit ToggleView(QQuickItem* parent = nullptr);
    void RefreshToggles(AutoScrollWindow* window, int count); // the dots follow this carousel
    void SetPageCount(int count);

protected:
    void Arrange() override;
};
