// The collection book: what was found on the boards, the stories of the town, and the chests on the way.
#pragma once
#include "game/menu/MenuPage.h"
#include "game/menu/wallpapers/SkinGallery.h"
#include "ui/widgets/controls/UiTabs.h"

class Page_CollectBook : public MenuPage {
    Q_OBJECT
    REF(UiTabs, tabs)
    REF(QQuickItem, finds)
    REF(SkinGallery, gallery)
public:
    enum PageType { Items, Image }; // TODO(minigame): MatchCollect, the jigsaws
    void InitUI() override;
    void RefreshLanguageText() override;
    void OnEnter() override;
    QString News() const override;
    void ChangePage(int type);
};
