// The town chest or the star chest, above the shelves of the collection book. A bar tells how far it is until the chest
// opens; from then on it wiggles and can be opened.
#pragma once
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/words/UiText.h"

class BookChest_Item : public UiClickable {
    Q_OBJECT
    REF(UiText, title)
    REF(UiBar, slider)
    REF(UiButton, btn_Open)
    REF(QQuickItem, boxIcon)
    Q_PROPERTY(bool ready MEMBER m_ready NOTIFY changed)
public:
    void SetTexts(const QString& name, const QString& open);
    void ShowReady();
    void ShowClosed(int now, int goal);

    void onCreated() override;

signals:
    void changed();

private:
    void SetReady(bool ready);
    bool m_ready = false;
};
