#include "base/MyTimer.h"
#include "base/Localization.h"
#include <QTime>

QString MyTimer::ReturnTextUntilSecond_MaxShowTwo(std::chrono::milliseconds span)
{
    const qint64 seconds = span.count() / 1000;
    const std::pair<const char*, qint64> units[] = {
        { "Obj/Time/Show1", seconds / 86400 },
        { "Obj/Time/Show2", seconds / 3600 % 24 },
        { "Obj/Time/Show3", seconds / 60 % 60 },
        { "Obj/Time/Show4", seconds % 60 },
    };
    const auto text
        = [](const auto& unit) { return Localization::Translate(unit.first, { QString::number(unit.second) }); };
    for (const auto* unit = units; unit != std::end(units); ++unit)
        if (unit->second > 0)
            return unit + 1 == std::end(units) ? text(*unit) : text(*unit) + " " + text(unit[1]);
    return "0";
}

QString MyTimer::ReturnTextUntilSecond_MaxShowTwo(double seconds)
{
    return ReturnTextUntilSecond_MaxShowTwo(std::chrono::milliseconds(qint64(seconds * 1000)));
}

QString MyTimer::ReturnClock(std::chrono::milliseconds span)
{
    using namespace std::chrono_literals;
    if (span >= 1h)
        return ReturnTextUntilSecond_MaxShowTwo(span);
    return span > 0ms ? QTime(0, 0).addMSecs(int(span.count())).toString("mm:ss") : "";
}

QString MyTimer::ReturnAge(std::chrono::milliseconds span)
{
    const qint64 minutes = span.count() / 60'000;
    for (const auto& [unit, key] :
        { std::pair(60 * 24, "Obj/Cloud/Text_d"), { 60, "Obj/Cloud/Text_h" }, { 1, "Obj/Cloud/Text_m" } })
        if (minutes >= unit)
            return Localization::Translate(key, { QString::number(minutes / unit) });
    return {};
}
