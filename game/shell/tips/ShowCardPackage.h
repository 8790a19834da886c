// The bubble that tells what is in a pack of cards.
#pragma once
#include "game/shell/tips/InfoBubble.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/words/UiText.h"
#include "ui/widgets/words/UiTitle.h"

class ShowCardPackage : public InfoBubble {
    Q_OBJECT
    REF(IconRoot, icon)
    REF(UiTitle, t_CardNum)
    REF(UiText, t_Desc)
    Q_PROPERTY(int stars MEMBER m_stars NOTIFY filled)
public:
    void RefreshInfo(const QString& pack);

signals:
    void filled();

private:
    int m_stars = 0;
};
