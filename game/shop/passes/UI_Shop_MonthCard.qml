import QtQuick
import Vantorel
import "."

UI_Shop_MonthCard {
    uI_MonthCard: month
    uI_WeekCard: week
    heading: heading
    news: news
    width: 1016
    height: month.height + 118

    UI_MonthCard { id: month; objectName: "month" }
    UI_WeekCard { id: week; objectName: "week" }
    UiClickable {
        id: heading
        objectName: "other"
        z: 2
        width: parent.width
        height: 118
    }
    UiDot {
        z: 2
        x: parent.width - 40
        y: -10
        RedPoint { id: news }
    }
}
