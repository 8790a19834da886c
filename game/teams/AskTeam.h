// Makes a button wait until the teams' server has answered its tap. If the server refuses, LeagueManager tells the
// player why. If no answer comes, the button says so, and can be tapped again.
//
//   const auto [done, failed] = AskTeam(btnSure, this, [this] { Close(); });
//   LeagueManager::Instance().LeaveLeague(done, failed);
#pragma once
#include <functional>

class QObject;
class UiButton;

struct TeamAnswer {
    std::function<void()> done, failed;
};
// `then` runs once the server has agreed, unless `host` has gone by then.
TeamAnswer AskTeam(UiButton* button, QObject* host = nullptr, const std::function<void()>& then = {});
