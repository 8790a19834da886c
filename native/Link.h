// Some links come from outside, in mails, messages and promotions: only pages and the phone's store may open.
#pragma once
#include <QString>

bool MayOpen(const QString& address); // false: refused, and logged
