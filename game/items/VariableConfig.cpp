#include "game/items/VariableConfig.h"
#include "sdk/core/config/ConfigService.h"
#include "sdk/core/data/ConvertExtensions.h"
#include <cmath>

VariableConfig::VariableConfig(const QString& table)
    : m_variables(Quelto::ConfigService::TryGetProductSegmentValue(table))
{
}

float VariableConfig::GetCachedVariableFloat(std::string_view column, float value) const
{
    using namespace Quelto::ConvertExtensions;
    static const Json::Array none;
    const auto& variables = m_variables ? m_variables->array() : none;
    const auto isNumber = [](const Json& part) { return part.isNull() || Parse<float>(Text(part)); };
    const auto isIt = [&](const Json& variable) {
        return variable["target"].toText() == column && isNumber(variable["add"]) && isNumber(variable["mul"]);
    };
    const auto found = std::find_if(variables.rbegin(), variables.rend(), isIt); // the last entry counts
    return found == variables.rend() ? value : (Float((*found)["add"]) + value) * Float((*found)["mul"]);
}

int VariableConfig::GetCachedVariableInt(std::string_view column, int value) const
{
    return int(std::ceil(GetCachedVariableFloat(column, float(value))));
}
