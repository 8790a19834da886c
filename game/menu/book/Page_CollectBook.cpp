#include "game/menu/book/Page_CollectBook.h"
#include "base/Localization.h"

REGISTER(Page_CollectBook)

void Page_CollectBook::InitUI()
{
    tabs->onChange = [this](int type) { ChangePage(type); };
    ChangePage(Items);
}

void Page_CollectBook::RefreshLanguageText()
{
    tabs->SetLabels({ Localization::Translate("Obj/Book/Finds"), Localization::Translate("Obj/Book/Stories") });
    gallery->RefreshLanguageText();
}

void Page_CollectBook::OnEnter() { ChangePage(tabs->chosen()); }

void Page_CollectBook::ChangePage(int type)
{
    tabs->Choose(type);
    finds->setVisible(type == Items);
    gallery->setVisible(type == Image);
    if (type == Image)
        gallery->Refresh();
}

QString Page_CollectBook::News() const { return SkinGallery::HasNews() ? "!" : ""; }
