import QtQuick
import Vantorel
import "."

UI_Shop_AD {
    hanger: row
    text_title: row.title
    text_des: row.words
    btn_buyAD: row.button
    go_Buy: row.rest
    clock: row.clock
    text_tag: row.tag
    go_gems: row.gems
    text_num1: row.gems.count
    width: 1040
    height: row.height

    HangerRow { id: row; width: parent.width }
}
