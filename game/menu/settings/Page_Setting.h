// The settings: a desk with the player's pass as a citizen of the town, a radio, a note from the clouds, and signs that
// lead on. The template is UIPanel_Setting. Open it on TopPopup, or the counters hang over its title.
#pragma once
#include "engine/drawing/MaskedPicture.h"
#include "engine/scene/RecyclingList.h"
#include "game/menu/settings/DeskSign.h"
#include "game/menu/settings/PhotoFrame.h"
#include "game/menu/settings/TownStamp.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/controls/UiToggle.h"
#include "ui/widgets/motion/IdleMotion.h"
#include "ui/widgets/surfaces/RedPoint.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiTitle.h"

class Page_Setting : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, lbl_Title)
    REF(QQuickItem, places) // places on the desk, each with one thing

    REF(QQuickItem, pass)
    REF(UiTitle, lbl_Citizen)
    REF(UiText, lbl_ModifyName)
    REF(UiText, lbl_PlayerName)
    REF(UiButton, button_ChangeName)
    REF(UiText, text_GamePlayerID)
    REF(UiText, lbl_playerID)
    REF(UiButton, button_Copy)
    REF(MaskedPicture, playerHeadIcon)
    REF(PhotoFrame, go_Frame) // golden if the player has the month's pass
    REF(TownStamp, stamp)
    REF(RecyclingList, iconScrollView)

    REF(QQuickItem, radio)
    REF(QQuickItem, needle)
    REF(UiText, lbl_Sound)
    REF(UiText, lbl_Music)
    REF(UiText, lbl_Haptic)
    REF(UiToggle, button_Sound)
    REF(UiToggle, button_Music)
    REF(UiToggle, button_Haptic)

    REF(QQuickItem, bottomGroup) // the account
    REF(QQuickItem, cloud)
    REF(ObjBreathAnim, bobbing) // the cloud bobs while the game is saved there
    REF(UiText, lbl_CloudTitle)
    REF(UiText, lbl_LoginDesc)
    REF(UiButton, btn_Login)

    REF(DeskSign, button_Mail)
    REF(RedPoint, mailRedPoint)
    REF(DeskSign, button_Language)
    REF(DeskSign, button_RewardCode)
    REF(DeskSign, button_Help)
    REF(DeskSign, btn_Rank)
    REF(DeskSign, btn_Achievement)
    REF(DeskSign, btn_RateUs)
    REF(DeskSign, btn_MoreGame)
    REF(UiButton, button_TermsService)
    REF(UiButton, button_PrivacyPolicy)
    REF(UiButton, btn_deleteAcount)
    REF(UiText, lbl_Made)
    REF(UiText, lbl_versionInfo)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

private:
    Steps LayThings();
    void SetupLanguageText();
    void RefreshName();
    void RefreshSignInState();
    void SetMainIcon();
    void OnChooseHeadIcon(const QString& avatarName);
    void TuneIn(bool animated); // with music, the needle points at the town's station
    void CopyPlayerID();
    void Open(const char* panel) const; // slips of paper lie on the desk, other panels hide it for a while

    QStringList m_avatars;
};
