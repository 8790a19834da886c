// The wardrobe: the tailor's window seen from inside. Each of the townsfolk tries on what is his, and this week's outfit.
#pragma once
#include "game/events/signin/DressNpcAsset.h"
#include "game/events/signin/TailorWindow.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/scroll/SlideScrollView.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiTitle.h"

class UI_DressNpcItem;

class UIPanel_DressNpcPage : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(TailorWindow, window)
    REF(SlideScrollView, skinSSV)
    Q_PROPERTY(QStringList pages READ Pages NOTIFY chosen) // pictures of the chosen one in each outfit
    REF(UiText, t_outfit)
    REF(UiText, t_line)
    REF(UiButton, btn_left)
    REF(UiButton, btn_right)
    REF(TapShield, choice) // one of these three
    REF(UiButton, btn_select)
    REF(UiButton, btn_preview)
    REF(QQuickItem, go_worn)
    REF(UiTitle, t_worn)
    REF(QQuickItem, people)
    REF(TapShield, heads)
    REF(QQuickItem, trans_Content)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

signals:
    void chosen();

private:
    void SelectNpc(const QString& name);
    QStringList Pages() const;
    void RefreshShowSkin(int page);
    void SelectSkin();
    void BringIntoView(const UI_DressNpcItem* npc);

    QString cur_NPCname;
    QList<NPCDressData> cur_NPCSkinList; // of each page. One that isn't his yet can be won this week
    QList<UI_DressNpcItem*> npcItemList;
};
