// Some numbers of a table differ between groups of players. The remote value of the player's group names the columns:
// [{"target": "LoopCD", "add": 0, "mul": 0.5}].
#pragma once
#include "engine/data/Json.h"
#include <QString>
#include <memory>

class VariableConfig {
public:
    explicit VariableConfig(const QString& table);

    float GetCachedVariableFloat(std::string_view column, float value) const; // (value + add) * mul
    int GetCachedVariableInt(std::string_view column, int value) const;       // the same, rounded up

private:
    std::shared_ptr<const Json> m_variables;
};
