// How countdowns and ages look, in the player's language.
#pragma once
#include <QString>
#include <chrono>

namespace MyTimer {

QString ReturnTextUntilSecond_MaxShowTwo(std::chrono::milliseconds span); // "1d 2h", "59s"; "0" below a second
QString ReturnTextUntilSecond_MaxShowTwo(double seconds);
QString ReturnClock(std::chrono::milliseconds span); // "04:59", from an hour on "1h 5m"; empty: no time is left
QString ReturnAge(std::chrono::milliseconds span);   // "2 h ago"; empty below a minute

}
