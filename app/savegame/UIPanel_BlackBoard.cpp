/*
 * Tells the player of a block and lets the button close the page only when Black_Board no longer
 * reports one. Until then a tap opens the help desk and reads the flags again.
 */
#include "app/savegame/UIPanel_BlackBoard.h"
#include "app/savegame/Black_Board.h"
#include "base/Localization.h"
#include "game/menu/settings/HelpDesk.h"
#include "sdk/cloud/FirebaseSystem.h"

REGISTER(UIPanel_BlackBoard)

void UIPanel_BlackBoard::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_GoTo->onClick = [this] {
        if (!Black_Board::Instance().IsBlockAccount_All())
            return Close();
        HelpDesk::Open();
        // The answer comes after this tap has ended, so a lifted block lets the next tap close.
        Quelto::FirebaseSystem::Instance().ReadFirestoreAsync(
            Black_Board::CollectionName, // the block may have been lifted already
            [](const QString& flags) { Black_Board::Instance().OnReadFirestoreSuccess(flags); });
    };
}

Steps UIPanel_BlackBoard::OnShowUI()
{
    btn_GoTo->SetText(Localization::Translate("Obj/Banner/Btn/Text"));
    tmp_title->SetText(Localization::Translate("Obj/Other/Text5"));
    tmp_desc->SetText(Localization::Translate("Obj/Other/Text6"));
    co_await UIPanelBase::OnShowUI();
}
