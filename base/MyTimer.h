// How countdowns and ages look, in the player's language.
#pragma once
#include <QString>
#include <chrono>

namespace MyTimer {

QString ReturnTextUntilSecond_MaxShowTwo(std::chrono::milliseconds span); // "1d 2h", "59s"; "0" below a second
QString ReturnTextUntilSecond_MaxShowTwo(double seconds);
QString ReturnAge(std::chrono::milliseconds span); // "2 h ago"; empty below a minute

}
