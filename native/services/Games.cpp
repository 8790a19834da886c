#include "native/NativeFamily.h"
#include "native/Outcome.h"
#include "native/Records.h"

namespace {
// The phone's own service for games: who plays, leaderboards, achievements and saved games.
struct Games {
    LocalNative& phone;
    Records device { phone.store, "device" };
    Records scores { phone.store, "scores" }, achievements { phone.store, "achievements" };
    Records games { phone.store, "games" };

    bool IsIn() { return device.Get("player").isText(); }
    QString Name() { return device.Get("player").toQString(); }
    void LogIn()
    {
        const PhoneDialog dialog { "Games", "1f3ae", "Who plays?", "Your name on leaderboards.", "That's me",
            "Cancel" };
        DecideSignIn(phone, dialog, [this](Outcome outcome, const PhoneChoice& choice) {
            if (outcome == Outcome::Succeed && device.Set("player", choice.name))
                phone.SendCallback("onLoginGoogleSuccess", choice.name);
            else
                phone.SendCallback("onLoginGoogleFailure", "");
        });
    }
    void LogInSilently() { phone.SendCallback("onSilentLoginGoogle", IsIn() ? "0" : "1"); }
    void LogOut()
    {
        device.Remove("player");
        phone.SendCallback("onLogoutGoogle", "0");
    }

    void SetScore(const QString& board, qint64 score) // only the best score is kept
    {
        const bool done = IsIn() && scores.Set(board, std::max<qint64>(scores.Get(board).toInt(), score));
        phone.SendCallback("onUpdateLeaderBoard", board + (done ? "|0" : "|1"));
    }
    void SetAchievement(const QString& achievement, int step)
    {
        const bool done = IsIn() && achievements.Set(achievement, step);
        phone.SendCallback("onUpdateAchievement", achievement + (done ? "|0" : "|1"));
    }
    void Show(const QString& title, const Records& records)
    {
        QStringList lines;
        for (const auto& key : records.Keys())
            lines << key + ": " + QString::fromStdString(records.Get(key).write());
        if (phone.screen)
            phone.screen->Ask(
                { title, "1f3c6", Name(), lines.isEmpty() ? "Nothing yet. But the shelf is dusted." : lines.join('\n'),
                    "OK", "" },
                [](const PhoneChoice&) {});
    }
    void ShowBoards() { Show("Leaderboards", scores); }
    void ShowBoard(const QString&) { ShowBoards(); }
    void ShowAchievements() { Show("Achievements", achievements); }

    void SaveGame(const QString& name, const QString& data)
    {
        phone.SendCallback(games.Set(name, data) ? "onSaveGameSuccess" : "onSaveGameFailed", name);
    }
    void ChooseSavedGame() // always the last one saved
    {
        const auto names = games.Keys();
        phone.SendCallback("onSavedGameRead", names.isEmpty() ? "" : games.Get(names.last()).toQString());
    }
};
}

static const NativeFamily<Games> gamesFamily { {
    { "isGoogleLogin", &Games::IsIn },
    { "loginGoogle", &Games::LogIn },
    { "silentLoginGoogle", &Games::LogInSilently },
    { "logoutGoogle", &Games::LogOut },
    { "updateGoogleLeaderBoard", &Games::SetScore },
    { "updateGoogleAchievement", &Games::SetAchievement },
    { "showGoogleLeaderBoards", &Games::ShowBoards },
    { "showGoogleLeaderBoard", &Games::ShowBoard },
    { "showGoogleAchievements", &Games::ShowAchievements },
    { "writeSavedGame", &Games::SaveGame },
    { "showSavedGamesUI", &Games::ChooseSavedGame },
} };
