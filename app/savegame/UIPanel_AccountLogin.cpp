/*
 * Runs the page where names are linked and unlinked and the game is saved or fetched back.
 * OnRefresh carries the cloud's state to the screen and reads it afresh each time, so it may be
 * called at any moment. A tap on a balloon goes through Serve to SignIn, AskForEmail or
 * AskToUnlink; a success leads on to CheckSavedGame, a refusal to FailCallBack, which may offer a
 * Switch and so come back to SignIn. Answers may arrive after the panel has gone, so the callbacks
 * of the cloud hold it in a QPointer and test that before they use it.
 */
#include "app/savegame/UIPanel_AccountLogin.h"
#include "app/savegame/Black_Board.h"
#include "app/savegame/CloudSystem.h"
#include "app/savegame/UIPanel_EmailLogin.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "base/MyTimer.h"
#include "base/TimeManager.h"
#include "engine/scene/Stage.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "sdk/bridge/BraxoSdk.h"
#include "ui/panels/TextTipSystem.h"
#include "ui/panels/UIPanel_LoginTip.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/AwaitAnswer.h"
#include "ui/widgets/motion/ObjectAnim.h"

REGISTER(UIPanel_AccountLogin)

using Localization::Translate;
using Quelto::cloud, Quelto::FirebaseSystem;
using Result = Quelto::SignInOperationResult;

// Linked right now, and under a name: an anonymous account does not count.
static bool hasName() { return cloud().IsFirebaseLinked() && !cloud().IsAnonymous(); }

static bool isBlocked() { return Black_Board::Instance().IsBlockAccount_CanPlayLocal(); } // as the cloud has last told
static bool canSaveBeforeSwitch() { return hasName() && cloud().CanUploadCloudData() && !isBlocked(); }

static QString accountId() // empty: a guest
{
    // While nothing is linked, the last known id stands in, so that the player still sees which
    // account is meant.
    if (cloud().IsFirebaseLinked())
        return cloud().IsAnonymous() ? "" : cloud().FirebaseID();
    return FirebaseSystem::LastCache_FirebaseID();
}

static QString ageOf(const QDateTime& date)
{
    const QString age = MyTimer::ReturnAge(TimeManager::ServerUtcNow() - date);
    return age.isEmpty() ? Translate("Obj/Account/JustNow") : age;
}

// Takes a key, not a text: the translation happens here.
static void say(const QQuickItem* over, const char* text, TextTipColorType color = TextTipColorType::Yellow)
{
    TextTipSystem::Instance().ShowTip(stage().worldOf(over) + QPointF(0, .1), Translate(text), color);
}

// Called even if the panel has gone: whoever has signed in may have another saved game now.
void UIPanel_AccountLogin::CheckSavedGame(const QString& result, UIPanel_AccountLogin* panel)
{
    auto& saved = CloudSystem::Instance();
    // Asked before any saving: if the account takes no upload of this game, LookAfterSignIn has to
    // deal with what lies there first.
    if (!cloud().CanUploadCloudData())
        saved.LookAfterSignIn(result);
    else if (panel) // the new name must lead to the game as it is now
        panel->Save();
    else
        saved.SavePlayerDataAndUploadCloud();
}

void UIPanel_AccountLogin::OnInitUI()
{
    UIPanelBase::OnInitUI();
    lbl_Title->SetText(Translate("Obj/Account/Title"));
    lbl_AccountTitle->SetText(Translate("Obj/Account/Account"));
    btn_Save->SetText(Translate("Obj/Account/Save"));
    btn_Recovery->SetText(Translate("Obj/Account/Eecovery"));
    btn_Copy->onClick = [this] { Copy(); };
    btn_Save->onClick = [this] { Save(); };
    btn_Recovery->onClick = [this] { Recover(); };
    cloud().firebaseConnectedAction.listen(this, [this] { OnRefresh(); });
    loop().startSteps(this, [this]() -> Steps {
        // The body runs before the first wait. The refresh also keeps the shown age of the copy up
        // to date.
        for (;; co_await WaitSeconds { 1, true }) // the cloud may have done what was asked, but never answered
            OnRefresh();
    });

    Serve(btn_Google, FirebaseSystem::AccountProvider_GooglePlayGames,
        [](auto success, auto fail) { cloud().SignIn_WithGooglePlayGames(success, fail); });
    Serve(btn_Facebook, FirebaseSystem::AccountProvider_Facebook,
        [](auto success, auto fail) { cloud().SignIn_WithFackbook(success, fail); });
    // No way to sign in is passed, so a tap on an unlinked balloon opens the email form.
    Serve(btn_Email, FirebaseSystem::AccountProvider_Email, {});
}

Steps UIPanel_AccountLogin::OnShowUI()
{
    OnRefresh();
    co_await UIPanelBase::OnShowUI();
}

void UIPanel_AccountLogin::OnRefresh()
{
    RefreshAccount();
    const auto show = [](SignInBalloon* balloon, const QString& provider, const char* label) {
        const bool isLinked = FirebaseSystem::IsProviderLinked(provider);
        // A linked account without a display name keeps the label, but its balloon is tied all the
        // same.
        const QString name = isLinked ? FirebaseSystem::GetProviderLinkedDisplayName(provider) : "";
        balloon->SetText(name.isEmpty() ? Translate(label) : name);
        balloon->Tie(isLinked);
    };
    show(btn_Google, FirebaseSystem::AccountProvider_GooglePlayGames, "Obj/Account/Google");
    show(btn_Facebook, FirebaseSystem::AccountProvider_Facebook, "Obj/Account/Fb");
    show(btn_Email, FirebaseSystem::AccountProvider_Email, "Obj/Account/Email");
}

void UIPanel_AccountLogin::RefreshAccount()
{
    // An id "abcdefgh1234" is shown as "abcd efgh".
    const QString id = accountId();
    btn_Copy->setVisible(!id.isEmpty());
    // The beginning of the id is enough to tell accounts apart; btn_Copy copies all of it.
    lbl_Account->SetText(id.isEmpty() ? Translate("Obj/Account/Unbound") : id.left(4) + ' ' + id.mid(4, 4));

    const QDateTime date = cloud().FirestoreDataDate;
    const bool isAway = !cloud().IsFirebaseLinked();
    // The cloud holds a copy, but the game on this phone is not the account's. Without a valid
    // date no copy is known of.
    const bool isOther = !cloud().IsGameOfAccount() && date.isValid();
    lbl_StateTitle->SetText(id.isEmpty() || isOther ? "" : Translate("Obj/Account/CloudSaveTitle"));
    lbl_LoginState->SetColor(isAway && !id.isEmpty() ? palette().coral.lip : palette().ink);
    // The first case that fits wins, so the order counts: a copy of another game is told even to a
    // guest, and a guest without a connection still reads the invitation. The age appears only if
    // the account is linked now and the copy belongs to this game.
    lbl_LoginState->SetText(isOther ? Translate("Obj/Account/StillUpThere")
            : id.isEmpty()          ? Translate("Obj/Account/Invitation")
            : isAway                ? Translate("Obj/Chain/WatchVideo_Text6")
            : date.isValid()        ? ageOf(date)
                                    : Translate("Obj/Account/NeverSaved"));
}

void UIPanel_AccountLogin::Serve(SignInBalloon* balloon, const QString& provider, const Ask& signIn)
{
    // Copies provider and signIn, which must outlive this call. What a tap does is decided when it
    // comes, as the link may have changed since.
    balloon->onClick = [=, this] {
        if (cloud().IsBusy()) // perhaps with the sign-in of the start
            say(balloon, "Obj/Account/OneAtATime");
        else if (FirebaseSystem::IsProviderLinked(provider))
            AskToUnlink(balloon, provider);
        else if (signIn)
            SignIn(balloon, signIn);
        else
            AskForEmail();
    };
}

void UIPanel_AccountLogin::SignIn(SignInBalloon* balloon, const Ask& signIn)
{
    // Calling isFirst ends the waiting; it returns true only for an answer that came in time.
    const auto isFirst = AwaitAnswer(balloon, [balloon] { say(balloon, "Obj/Account/NoAnswer"); });
    signIn(
        [isFirst, panel = QPointer(this)](auto& result) {
            isFirst(); // called only to end the waiting: a sign-in counts even after "NoAnswer"
            if (panel)
                panel->OnRefresh();
            CheckSavedGame(result, panel);
        },
        [isFirst, panel = QPointer(this), balloon](auto& result, auto& message) {
            // isFirst stands before the panel, so the waiting ends even without it. A refusal
            // after "NoAnswer" is dropped, as the player has been told of a failure already.
            if (isFirst() && panel)
                panel->FailCallBack(balloon, result, message);
        });
}

void UIPanel_AccountLogin::AskForEmail()
{
    UIPanelData_EmailLogin request;
    request.successCallBack = [panel = QPointer(this)](auto& result) {
        UISystem::Instance().HideUI("UIPanel_EmailLogin");
        if (panel)
            panel->OnRefresh();
        CheckSavedGame(result, panel);
    };
    // The form stays open behind the notice for another try; a success or a switch hides it.
    request.failCallBack = [panel = QPointer(this)](auto& result, auto& message) {
        if (panel)
            panel->FailCallBack(panel->btn_Email, result, message);
    };
    ShowOver(request);
}

void UIPanel_AccountLogin::FailCallBack(SignInBalloon* balloon, const QString& result, const QString& message)
{
    if (result != Result::ChangeAccountManual) {
        const bool hasReason = result != "error";
        // Message "No connection" with result "offline" gives "No connection (offline)". The bare
        // result "error" explains nothing, so its message is left out.
        const QString why = hasReason ? QString("%1 (%2)").arg(message, result) : Translate("Obj/Account/NoAnswer");
        return ShowOver(
            UIPanelData_LoginTip(Translate("Obj/AccountError/Tips1"), why, Translate("Obj/Chain/CunDangButton")));
    }
    // A game that has left its account still lies there as it was then. A guest's game has no account to lie in.
    const bool mayComeBack = !cloud().IsGameOfAccount() && !FirebaseSystem::LastCache_FirebaseID().isEmpty();
    // Either the game can be saved now, or its own account already holds it unchanged. A guest
    // without a last known id fails both and reads SwitchLoses.
    const bool isSafe = canSaveBeforeSwitch() || (mayComeBack && CloudSystem::Instance().IsSavedAsItIs());
    const char* text = isSafe ? "Obj/AccountError/Tips4"
        : mayComeBack         ? "Obj/Account/SwitchMayLose" // the name may belong to the game's own account
                              : "Obj/Account/SwitchLoses";
    const QString question = Translate(text, { QString::number(TaskGoalsManager::Instance().curLevelIndex()) });
    ShowOver(UIPanelData_LoginTip(Translate("Obj/AccountError/Tips2"), question, Translate("Obj/AccountError/Switch"),
        [panel = QPointer(this), balloon] {
            // Done even if this panel has gone, since the form may still be open.
            UISystem::Instance().HideUI("UIPanel_EmailLogin");
            if (panel)
                panel->Switch(balloon);
        }));
}

void UIPanel_AccountLogin::Switch(SignInBalloon* balloon)
{
    const auto enter = [=, this] {
        SignIn(balloon, [](auto success, auto fail) { cloud().RelinkLastChooseProvider(success, fail); });
    };
    // Save calls enter only when the copy has arrived in time; otherwise the switch does not take
    // place, and the player stays in the old account.
    if (canSaveBeforeSwitch())
        Save(enter); // so that the player finds this game again
    else
        enter();
}

// Asks first, since the name may be the only way back to this game.
void UIPanel_AccountLogin::AskToUnlink(SignInBalloon* balloon, const QString& provider)
{
    if (!FirebaseSystem::CanUnlink(provider))
        return say(balloon, "Obj/Account/Unboundfailed", TextTipColorType::Red);
    ShowOver(UIPanelData_LoginTip(Translate("Obj/Account/UnbindTitle"),
        Translate("Obj/Account/UnbindText", { balloon->text() }), Translate("Obj/Account/UnbindButton"),
        [panel = QPointer(this), balloon, provider] {
            if (panel)
                panel->Unlink(balloon, provider);
        }));
}

void UIPanel_AccountLogin::Unlink(SignInBalloon* balloon, const QString& provider)
{
    const auto isFirst = AwaitAnswer(balloon, [balloon] { say(balloon, "Obj/Account/NoAnswer"); });
    // A late answer shows no tip; while the panel lives, the refresh each second still shows
    // whether the name is linked.
    const auto answer = [isFirst, panel = QPointer(this)](const char* text, TextTipColorType color) {
        if (!isFirst() || !panel)
            return;
        panel->OnRefresh();
        say(panel->lbl_LoginState, text, color);
    };
    cloud().SignOut_With(
        provider, [answer](auto&) { answer("Obj/Account/Unboundsuccess", TextTipColorType::Green); },
        [answer](auto&, auto&) { answer("Obj/Account/Unboundfailed", TextTipColorType::Red); });
}

void UIPanel_AccountLogin::Copy()
{
    Quelto::BraxoSdk::Instance().CopyText(accountId());
    say(btn_Copy, "Obj/Set/copyid/Title");
}

void UIPanel_AccountLogin::Save(std::function<void()> then)
{
    // Nothing is sent, and then is not called either.
    if (!cloud().IsFirebaseLinked())
        return say(btn_Save, "Obj/Chain/WatchVideo_Text6");
    const auto isFirst = AwaitAnswer(btn_Save.get(), [this] { say(btn_Save, "Obj/Account/NoAnswer"); });
    CloudSystem::Instance().SavePlayerDataAndUploadCloud([=, panel = QPointer(this)](bool hasArrived) {
        const bool isAwaited = isFirst(); // false: too late, or the player has chosen this game meanwhile
        if (!panel)
            return;
        panel->OnRefresh();
        if (!hasArrived) { // if another game lies in the cloud, a question follows
            // A copy with a valid date lies there while uploads are refused. A block is still
            // named before it, as the first reason.
            const bool hasOther = !cloud().CanUploadCloudData() && cloud().FirestoreDataDate.isValid();
            return say(panel->btn_Save,
                isBlocked()    ? "Obj/Account/Blocked"
                    : hasOther ? "Obj/Account/CloudKeepsItsOwn"
                               : "Obj/Account/NotSaved");
        }
        // A copy that arrives too late must not start a switch the player no longer expects, so it
        // falls through and is only celebrated. In time, the switch follows at once and the
        // celebration is left out.
        if (then && isAwaited)
            return then();
        AudioManager::PlayEffect(&AudioClipSO::Get_Reward);
        ObjectAnim::PlayGrabbed(panel->cat);
        ObjectAnim::PlayGrabbed(panel->lbl_LoginState);
        panel->stars->play(18);
    });
}

void UIPanel_AccountLogin::Recover()
{
    // A last known id is not enough to fetch a game. It only changes the tip: without any id the
    // player reads Unbound, with one the same words as in Save.
    if (!hasName())
        return say(btn_Recovery, accountId().isEmpty() ? "Obj/Account/Unbound" : "Obj/Chain/WatchVideo_Text6");
    const auto isFirst = AwaitAnswer(btn_Recovery.get(), [this] { say(btn_Recovery, "Obj/Account/NoAnswer"); });
    CloudSystem::Instance().RecoveryFirestorePlayerData([isFirst, panel = QPointer(this)](const char* whyNot) {
        // A null whyNot brings no tip. isFirst is called before the other tests, so the waiting
        // ends in any case.
        if (isFirst() && panel && whyNot)
            say(panel->btn_Recovery, whyNot);
    });
}

template <class Request> void UIPanel_AccountLogin::ShowOver(Request request)
{
    // False: another panel covers this page already. The request then covers that panel, too, or both would be seen.
    const bool stands = mainGroup->isEnabled();
    // On the layer of this page, wherever that was opened, so the request appears with it and not
    // on a layer of its own.
    request.layer = UIPanelData->layer;
    UISystem::Instance().ShowUI(std::move(request), { .skipHide = stands });
}
