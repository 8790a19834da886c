import QtQuick
import Vantorel
import "."

FairStage {
    place: place
    speech: speech
    day: day
    title: title
    plate: plate
    countDown: plate.clock
    width: 1040
    height: 732

    FairWood {
        y: 16
        width: 1040
        height: 716
    }
    FairWood {
        piece: FairWood.Curtain
        x: 12
        y: 40
        width: 1016
        height: 610
    }
    FairWood {
        piece: FairWood.Shade
        x: 12
        y: 96
        width: 1016
        height: 50
    }
    Picture {
        x: 8
        y: 232
        width: 420
        height: 420
        source: "Figures[Mirel_0]"
        ObjBreathAnim { m_type: ObjBreathAnim.Breath }
    }
    Picture {
        x: 20
        y: 500
        width: 164
        height: 164
        source: "1f941"
    }
    Picture {
        x: 356
        y: 534
        width: 126
        height: 126
        source: "1fa97"
    }
    SpeechBubble {
        x: 424
        y: 166
        width: 578
        height: 136
        UiText {
            id: speech
            anchors {
                fill: parent
                leftMargin: 28
                rightMargin: 20
            }
            px: 38
            weight: Font.DemiBold
            alignment: Qt.AlignLeft | Qt.AlignVCenter
        }
    }
    Item { // the playbill
        x: 464
        y: 338
        width: 534
        height: 276
        rotation: -1.5
        UiCard {
            anchors.fill: parent
            radius: 24
        }
        DailyPlace {
            id: place
            x: 16
            y: 16
            width: 226
            height: 236
            radius: 14
        }
        Picture {
            x: 36
            y: 34
            width: 186
            height: 186
            source: place.picture
        }
        Column {
            x: 266
            width: 244
            anchors.verticalCenter: parent.verticalCenter
            anchors.verticalCenterOffset: -4
            spacing: 8
            UiText {
                id: day
                width: 258
                px: 38
                lines: 2
                shrinks: true
                weight: Font.DemiBold
                color: UiPalette.ink2
            }
            UiTitle {
                id: title
                width: parent.width
                height: plate.visible ? 116 : 136
                px: plate.visible ? 50 : 60
                lines: 2
                shrinks: false
                edge: place.ramp.edge
                alignment: Qt.AlignLeft
            }
            ClockPlate { id: plate }
        }
    }
    Repeater { // footlights
        model: 8
        Rectangle {
            x: 82 + 118 * index
            y: 608
            width: 52
            height: 52
            radius: 26
            color: UiPalette.sunTop
            border { width: 6; color: UiPalette.bark }
        }
    }
    FairWood { // the boards that Mirel stands on
        piece: FairWood.Counter
        y: 644
        width: 1040
        height: 88
    }
    UiAwning {
        x: -14
        y: -4
        width: 1068
        height: 112
        color: UiPalette.berry.base
        stripes: 14
    }
}
