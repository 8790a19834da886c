// The month's pass, as far as the day's goals know it: their points count there, too. game/seasons implements it.
#pragma once

struct PassPoints {
    virtual ~PassPoints() = default;
    virtual bool IsOpen() const { return false; }
    virtual void AddExpByCompleteDailyTask(int) {}
};
