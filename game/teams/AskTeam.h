// A button waits for what the server of the teams says to its tap. What it refuses, LeagueManager tells; if nothing comes, the
// button does, and is there again.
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
TeamAnswer AskTeam(
    UiButton* button, QObject* host = nullptr, const std::function<void()>& then = {}); // while there is a host
