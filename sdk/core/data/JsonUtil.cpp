/*
 * Throws what the parser reports in its Fault as an Error, the type that the callers' handlers
 * catch.
 */
#include "sdk/core/data/JsonUtil.h"

namespace Quelto::JsonUtil {

Json Parse(const QString& text)
{
    if (text.isEmpty())
        return {};
    Json::Fault fault;
    Json value = Json::parse(text.toUtf8(), &fault);
    if (!fault.what.empty())
        throw Error(QString::fromStdString(fault.what));
    return value;
}

}
