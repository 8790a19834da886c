// The market stall of the home page: on its shelves lies all that is for sale just now.
#pragma once
#include "game/menu/pages/HomeButton.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/words/UiTitle.h"

class UIPanel_HomeStall : public UIPanelBase {
    Q_OBJECT
    REF(UiTitle, title)
    REF(QQuickItem, shelves)
    Q_PROPERTY(int rows MEMBER m_rows NOTIFY arranged)
public:
    Steps OnShowUI() override;
    Steps OnHideUI() override;

signals:
    void arranged();

private:
    void Refresh(); // once a second
    void Arrange(const QList<const HomeFeature*>& offers);

    QList<const HomeFeature*> m_offers;
    QList<HomeButton*> m_buttons; // in the order of m_offers
    int m_rows = 0;
};
