// The collection book: what was found on the boards, the stories of the town, and the finished jigsaws. Above the finds
// stand the town chest and the star chest.
#pragma once
#include "engine/run/Tween.h"
#include "game/menu/MenuPage.h"
#include "game/menu/book/BookChest_Item.h"
#include "game/menu/book/BookType_Item.h"
#include "game/menu/wallpapers/SkinGallery.h"
#include "minigame/host/collection/MatchExhibition.h"
#include "ui/widgets/controls/UiTabs.h"

class Page_CollectBook : public MenuPage {
    Q_OBJECT
    REF(UiTabs, tabs)
    REF(QQuickItem, finds)         // the Flickable with chests and shelves
    REF(QQuickItem, rect_ItemPage) // the shelves in `finds`
    REF(BookChest_Item, btn_StarChest)
    REF(BookChest_Item, btn_LevelChest)
    REF(QQuickItem, cat)
    REF(SkinGallery, gallery)
    REF(MatchExhibition, exhibition)
public:
    enum PageType { Items, Image, MatchCollect };
    void InitUI() override;
    void Refresh() override;
    void RefreshLanguageText() override;
    void OnEnter() override;
    void OnExit() override;
    QString News() const override;
    void ChangePage(int type);

private slots:
    void CatchGlide();

private:
    static bool HasNewFinds(); // a gift waits in a volume, or a chest is ready
    void RefreshTabs();
    void RefreshChests();
    void RefreshRedPoints();
    void ChickHasShowPage();
    void ChickRedPointAndJump();
    void LeadToGift();
    void GlideTo(BookGroup_Item* volume);
    void TakeOff(BookGroup_Item* volume);
    void Open(BookGroup_Item* volume);
    void SetTheCat();

    QList<BookType_Item*> m_types;
    tw::PlayPtr m_glide, m_flight;
    double m_glided = 0; // how far GlideTo has scrolled
};
