import QtQuick
import Vantorel
import "."

UI_MonthCard { isForWeek: true }
