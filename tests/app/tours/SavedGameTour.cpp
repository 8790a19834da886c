/*
 * Shows what the game says about saving, loading and the player's account. The first half opens
 * panels with prepared contents: notes, a choice between two saved games, and the panels for
 * downloading and loading. The second half keeps the account's panel open and walks through a
 * chain of steps, each of which changes the phone or taps something and is then looked at. These
 * steps build on one another, so they can't be reordered or run alone.
 */
#include "app/savegame/Black_Board.h"
#include "app/savegame/UIPanel_EmailLogin.h"
#include "app/savegame/UI_NewFiling.h"
#include "app/start/UIPanel_Download.h"
#include "base/Localization.h"
#include "engine/run/Clock.h"
#include "tests/app/tours/Languages.h"
#include "ui/panels/UIPanel_LoginTip.h"

using Localization::Translate;

TEST_P(Languages, HaveRoomAroundTheSavedGame)
{
    // Pairs of keys for title and text, and what is put into the text where it has a place for it.
    // A note without the third entry passes an empty word.
    static constexpr struct {
        const char *title, *text, *about = "";
    } notes[] {
        { "Saving/Full/Title", "Saving/Full/Text" },
        { "Saving/Damaged/Title", "Saving/Damaged/Text" },
        { "Saving/CloudDamaged/Title", "Saving/CloudDamaged/Text" },
        { "Saving/CloudSilent/Title", "Saving/CloudSilent/Text" },
        { "Code/Refused", "Code/NoAnswer" },
        { "Obj/AccountError/Tips1", "Obj/Account/NoAnswer" },
        { "Obj/AccountError/Tips2", "Obj/AccountError/Tips4" },
        { "Obj/AccountError/Tips2", "Obj/Account/SwitchLoses", "15" },
        { "Obj/AccountError/Tips2", "Obj/Account/SwitchMayLose", "15" },
        { "Obj/Account/UnbindTitle", "Obj/Account/UnbindText", "Marigold" },
    };
    // Some notes share a title but none share a text, so the text's key names the picture. Its
    // slashes become hyphens, as in -Saving-Full-Text, since a slash would read as a folder.
    for (const auto& [title, text, about] : notes)
        show(UIPanelData_LoginTip(Translate(title), Translate(text, { about }), Translate("Saving/Okay")),
            QString(text).replace('/', '-'));
    // One number makes both differences: 0 gives level 15 on both sides and a date of now, 1 gives
    // level 16 and yesterday, 12 gives level 27 and twelve days ago.
    for (const int days : { 0, 1, 12 }) {
        UIPanelData_NewFiling games;
        games.localLevel = 15;
        games.cloudLevel = 15 + days;
        games.cloudDate = QDateTime::fromMSecsSinceEpoch(clocks().device.now()).addDays(-days);
        show(games, QString::number(days));
    }
    show("UI_Nosignal");
    for (const char* panel : { "UIPanel_DownloadFail", "UIPanel_ExitGame" })
        show(UIPanelDataBase(panel, UIShowLayer::Top));
    show(UIPanelData_Download(30'000'000, "preload", {}, {}));
    show(UIPanelData_EmailLogin());
    panels().ShowUI(UIPanelDataBase("UIPanel_Loading", UIShowLayer::Loading));
    look("loading");
    // This panel is hidden by its name, as it lies on the Loading layer and not among the popups.
    panels().HideUI("UIPanel_Loading");
    run(1);

    // The account's panel, and what follows a tap there.
    struct Step {
        const char* name;
        QStringList commands;
    };
    // Settings stay until another step changes them: the cloud falls silent in the second step and
    // answers again in the third. The failing write of "not-saved" is taken back by the empty
    // cloudCalls of "copied".
    static const Step steps[] {
        { "guest", { "set signIn succeed", "touch UIPanel_AccountLogin/recovery" } },
        { "no-answer", { "set cloud silent", "touch UIPanel_AccountLogin/games", "wait 30" } },
        { "tied", { "set cloud succeed", "touch UIPanel_AccountLogin/games", "wait 3" } },
        { "both", { "touch UIPanel_AccountLogin/friends", "wait 3" } },
        { "saved", { "touch UIPanel_AccountLogin/save" } },
        { "not-saved", { R"(set cloudCalls {"setFirestore player_data":"fail"})", "touch UIPanel_AccountLogin/save" } },
        { "copied", { "set cloudCalls {}", "touch UIPanel_AccountLogin/copy" } },
    };
    panels().ShowUI(UIPanelDataBase("UIPanel_AccountLogin", UIShowLayer::TopPopup));
    look("account");
    // All commands of a step are done before its one picture is taken. The run afterwards gives
    // the panel time to settle, so that the words of one step don't show in the next picture.
    for (const auto& [name, commands] : steps) {
        for (const QString& command : commands)
            does(command);
        look(QString("account-") + name, .9); // soon: what the panel says after a tap goes again
        run(2);
    }
    close();
    show(UIPanelDataBase("UIPanel_Setting", UIShowLayer::TopPopup), "-account");
    // The answer of the cloud is handed over directly. An empty object follows, so that the block
    // doesn't stay.
    Black_Board::Instance().OnReadFirestoreSuccess(R"({"block":1})");
    look("account-blocked");
    Black_Board::Instance().OnReadFirestoreSuccess("{}");
    run(1);
}
