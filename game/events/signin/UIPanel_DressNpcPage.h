// The wardrobe: the tailor's window seen from inside. Each of the townsfolk tries on the outfits that the player has
// won, and this week's.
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
    Q_PROPERTY(QStringList pages READ Pages NOTIFY chosen) // the chosen figure in each outfit
    REF(UiText, t_outfit)
    REF(UiText, t_line)
    REF(UiButton, btn_left)
    REF(UiButton, btn_right)
    REF(TapShield, choice) // holds btn_select, btn_preview and go_worn, of which one is shown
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
    // The outfit on each page. The last one may be this week's, which the player hasn't won yet.
    QList<NPCDressData> cur_NPCSkinList;
    QList<UI_DressNpcItem*> npcItemList;
};
