import QtQuick
import Vantorel
import "."

UI_MonthCard {
    id: card
    text_title: title
    text_days: days
    body: body
    holes: holes
    trans_buyPage: sale
    t_immediate_title: now
    t_immediate_gemsCount: atOnce.gems
    t_immediate_energyCount: atOnce.energy
    t_everyDay_title: later
    btn_buy: buy
    trans_signInPage: use
    t_dailycollection_title: delivery
    t_dailycollection_gemsCount: today.gems
    t_dailycollection_energyCount: today.energy
    btn_receive: collect
    go_received: received
    t_received: tomorrow
    go_waiting: hourglass
    width: 1016
    height: 640

    readonly property var ramp: isForWeek ? UiPalette.blue : UiPalette.honey

    component Prizes: Row {
        id: prizes
        property alias gems: gems
        property alias energy: energy
        property real side: 150
        spacing: 10
        UiPlate { id: gems; width: prizes.side; height: width; ramp: UiPalette.blue; icon: "1f48e" }
        UiPlate { id: energy; width: prizes.side; height: width; icon: "26a1" }
    }

    TouchItem { anchors.fill: parent } // what lies under the ticket can't be tapped
    TicketPaper { ramp: card.ramp }
    UiTitle {
        id: title
        x: 56
        y: 24
        width: 600
        height: 78
        px: 60
        outline: 5
        alignment: Qt.AlignLeft | Qt.AlignVCenter
        edge: card.ramp.edge
    }
    UiTitle {
        id: days
        x: 710
        y: 24
        width: 280
        height: 78
        alignment: Qt.AlignCenter
        edge: card.ramp.edge
    }

    Item {
        id: body

        Item {
            id: sale
            y: card.isForWeek ? 26 : 0 // the week's ticket has only one row of days
            UiText { id: now; x: 56; y: 138; width: 280; height: 64; alignment: Qt.AlignLeft | Qt.AlignVCenter; px: 34; shrinks: true; weight: Font.Bold }
            UiText { id: later; x: 352; y: 138; width: 330; height: 64; alignment: Qt.AlignLeft | Qt.AlignVCenter; px: 34; shrinks: true; weight: Font.Bold }
            Prizes { id: atOnce; x: 48; y: 206 }
            UiText { x: 364; y: 240; px: 60; weight: Font.Bold; kind: UiText.Second; text: "+" }
            Prizes {
                x: 410
                y: 228
                side: 128
                spacing: 8
                gems.text: today.gems.text
                energy.text: today.energy.text
            }
        }
        Item {
            id: use
            UiText { id: delivery; x: 56; y: 142; width: 620; height: 56; px: 42; shrinks: true; weight: Font.Bold }
            Prizes {
                id: today
                x: 357 - width / 2
                y: 204
                side: card.isForWeek ? 210 : 180
                spacing: 60
            }
        }
        TicketHoles {
            id: holes
            x: 48
            y: card.isForWeek ? 424 : 404
            ramp: card.ramp
        }

        Picture { x: 712; y: 146; width: 280; height: 280; source: "glow" }
        Picture {
            visible: sale.visible
            x: 750
            y: 168
            width: 204
            height: 204
            source: card.isForWeek ? "1f6a4" : "26f5"
        }
        Picture {
            visible: collect.visible
            x: 750
            y: 168
            width: 204
            height: 204
            rotation: -5
            source: "1f381"
        }
        PayButton {
            id: buy
            objectName: "buyTicket"
            x: 716
            y: 412
            width: 270
            height: 160
            radius: 60
            px: 68
        }
        UiButton {
            id: collect
            objectName: "collect"
            x: 716
            y: 412
            width: 270
            height: 160
            radius: 60
            px: 58
            pulse: true
        }
        Item {
            id: received
            UiDot { x: 772; y: 190; height: 160; ramp: UiPalette.green; icon: "tick" }
            UiTitle {
                id: tomorrow
                x: 710
                y: 430
                width: 284
                height: 120
                px: 56
                alignment: Qt.AlignCenter
                edge: card.ramp.edge
            }
        }
        Picture { id: hourglass; x: 790; y: 430; width: 124; height: 124; source: "231b" }
    }
}
