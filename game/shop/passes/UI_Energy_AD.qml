import QtQuick
import Vantorel
import "."

UI_Energy_AD {
    hanger: row
    text_title: row.title
    text_des: row.words
    btn_buyAD: row.button
    go_Buy: row.rest
    clock: row.clock
    text_tag: row.tag
    go_gems: row.gems
    text_num1: row.gems.count
    width: 836
    height: row.height

    HangerRow { id: row; width: parent.width }
}
