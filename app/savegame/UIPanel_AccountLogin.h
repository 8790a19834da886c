// The player's accounts: whoever signs in with a name from elsewhere finds the saved game again on another phone. Each
// way to sign in is a balloon; the saved game is in the cat's care. Open this panel on TopPopup, or the counters hang
// in its sky.
#pragma once
#include "app/savegame/SignInBalloon.h"
#include "engine/drawing/Burst.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"

class UIPanel_AccountLogin : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, lbl_Title)
    REF(SignInBalloon, btn_Email)
    REF(SignInBalloon, btn_Google)
    REF(SignInBalloon, btn_Facebook)
    REF(UiText, lbl_AccountTitle)
    REF(UiText, lbl_Account)
    REF(UiButton, btn_Copy)
    REF(UiText, lbl_StateTitle)
    REF(UiText, lbl_LoginState)
    REF(UiButton, btn_Save)
    REF(UiButton, btn_Recovery)
    REF(QQuickItem, cat)
    REF(Burst, stars)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    void OnRefresh();

private:
    using Told = Quelto::FirebaseSystem::Told;
    using Refused = Quelto::FirebaseSystem::Refused;
    using Ask = std::function<void(Told success, Refused fail)>;

    static void CheckSavedGame(const QString& result, UIPanel_AccountLogin* panel);
    void RefreshAccount();
    void Serve(SignInBalloon* balloon, const QString& provider, const Ask& signIn);
    void SignIn(SignInBalloon* balloon, const Ask& signIn);
    void AskToUnlink(SignInBalloon* balloon, const QString& provider);
    void Unlink(SignInBalloon* balloon, const QString& provider);
    void AskForEmail();
    void FailCallBack(SignInBalloon* balloon, const QString& result, const QString& message);
    // Signs in with the name that was just refused, since it belongs to another game.
    void Switch(SignInBalloon* balloon);
    void Copy();
    void Save(std::function<void()> then = {}); // `then` is called once the game is saved, and not if that fails
    void Recover();
    template <class Request> void ShowOver(Request request); // this page stays visible behind the request
};
