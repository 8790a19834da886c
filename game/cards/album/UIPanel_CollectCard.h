// The open album, with a page for each group of cards. Pages follow the finger, so those beside the open page are
// filled, too; all others stay empty.
#pragma once
#include "game/cards/SeasonPanel.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/scroll/SlideScrollView.h"
#include "ui/widgets/surfaces/UiRibbon.h"

class AlbumSign;
class UI_CollectCardPage;

class UIPanel_CollectCard : public SeasonPanel {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(UiButton, btn_ShowTip)
    REF(UiButton, btn_Left)
    REF(UiButton, btn_Right)
    REF(SlideScrollView, pageView)
    REF(QQuickItem, trans_Pages)
    REF(QQuickItem, signs)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private slots:
    void PagesMove();

private:
    struct Page {
        QString group;
        UI_CollectCardPage* page;
        AlbumSign* sign;
    };
    void RefreshPanel();
    void OnPageChange(int number); // from 1
    Steps CreatCardAndDestroy(int shown);
    void ShowNewCards(int shown);

    QList<Page> m_pages;
    RunPtr m_filling;
    bool m_stands = false; // the album has opened, and has pages
};
