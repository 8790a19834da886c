import QtQuick
import Vantorel
import "."

// Where each thing lies stands in TownSquare.json, which the square's painter writes: tools/scenes/pass/TownSquare.cpp.
UI_DressUp {
    id: square
    readonly property real unit: width / 1080
    anchors.centerIn: parent // as in TownPicture
    width: Math.max(parent.width, parent.height / 2)
    height: 2 * width
    baker: baker
    heap: heap
    light: light
    paper: paper

    component Part: Picture {
        readonly property rect place: square.PlaceOf(source)
        x: place.x * square.unit
        y: place.y * square.unit
        width: place.width * square.unit
        height: place.height * square.unit
    }
    component Piece: DressUpPiece {
        id: piece
        readonly property string name: "square_" + number
        readonly property bool isNext: number === square.next
        readonly property rect place: square.PlaceOf(name)
        // Where the number stands, clear of the page's buttons.
        property point mark: Qt.point(place.x + place.width / 2, place.y + place.height / 2)
        property alias behind: behind.data // what is drawn behind the piece, in units of the whole square
        default property alias before: before.data
        x: place.x * square.unit
        y: place.y * square.unit
        width: place.width * square.unit
        height: place.height * square.unit
        enabled: piece.look === DressUpPiece.There // chalk doesn't answer a tap
        m_type: DressUpItem.item
        shape: name
        chalk: chalk
        step: step
        cloth: cloth

        Item {
            id: chalk
            property real rest: 1
            width: rest * piece.width
            height: piece.height
            clip: rest < 1
            visible: piece.look !== DressUpPiece.There
            opacity: piece.isNext ? 1 : .25 // pale, since the twelve drawings overlap
            Picture {
                width: piece.width
                height: piece.height
                source: piece.look === DressUpPiece.There ? "" : piece.name + "_chalk"
            }
        }
        Item {
            id: behind
            x: -piece.x
            y: -piece.y
            visible: there.visible
        }
        Picture {
            id: there
            width: piece.width
            height: piece.height
            visible: piece.look === DressUpPiece.There
            source: piece.look === DressUpPiece.Chalk ? "" : piece.name
        }
        Item {
            id: before
            x: -piece.x
            y: -piece.y
            visible: there.visible
        }
        Item {
            id: cloth
            width: piece.width
            height: 0
            clip: true
            visible: height > 0
            Picture {
                width: piece.width
                height: piece.height
                source: cloth.visible || piece.look === DressUpPiece.Coming ? piece.name + "_covered" : ""
            }
        }
        TouchItem {
            id: step
            objectName: piece.name
            parent: numbers
            x: piece.mark.x * square.unit - width / 2
            y: piece.mark.y * square.unit - height / 2
            width: 112 * Math.min(square.unit, 1.4)
            height: width
            visible: piece.isNext && piece.look !== DressUpPiece.There
            UiStep { anchors.fill: parent; text: piece.number }
        }
    }
    component Neighbour: DressUpItem {
        property real middle
        property real foot
        property real size
        property alias source: picture.source
        property real pace: 1
        x: middle * square.unit - width / 2
        y: foot * square.unit - height
        width: size * square.unit
        height: width
        m_type: DressUpItem.tips
        shape: picture.source
        Picture {
            id: picture
            anchors.fill: parent
            transformOrigin: Item.Bottom
            rotation: 3 * Math.sin(parent.pace * square.time)
        }
    }

    Picture { anchors.fill: parent; source: "square_ground" }
    Part { source: "square_sails"; rotation: 14 * square.time }
    Part { id: wheel; source: "square_wheel"; rotation: 6 * square.time }
    Repeater {
        model: 8
        Part {
            readonly property real angle: index * Math.PI / 4 + wheel.rotation * Math.PI / 180
            source: "square_cabin"
            x: (place.x + 100 * Math.cos(angle)) * square.unit
            y: (place.y + 100 * Math.sin(angle)) * square.unit
        }
    }
    Part { source: "square_roofs" }

    // From far to near.
    Piece { number: 5; mark: Qt.point(272, 790) }
    Piece {
        number: 8
        mark: Qt.point(400, 600)
        Repeater {
            model: 22
            Part {
                source: "square_pennant" + index
                transformOrigin: Item.Top
                rotation: 9 * Math.sin(2.4 * square.time + .7 * index)
            }
        }
    }
    Piece {
        number: 6
        Neighbour { middle: 540; foot: 948; size: 190; source: "Figures[Mirel_0]"; pace: 2.6 }
        Part { source: "square_rail" }
    }
    Piece { number: 3; mark: Qt.point(758, 900) }
    Piece {
        number: 2
        mark: Qt.point(272, 1118)
        behind: Neighbour { middle: 262; foot: 1098; size: 196; source: "Figures[Victoria_0]" }
    }
    Piece {
        number: 7
        behind: Neighbour { middle: 812; foot: 1098; size: 196; source: "Figures[George_0]"; pace: .8 }
    }
    Piece { number: 4; mark: Qt.point(272, 1242) }
    Piece {
        number: 1
        Part {
            id: water
            source: "square_water"
            transform: Scale {
                origin.y: water.height
                yScale: 1 + .05 * Math.sin(5 * square.time)
            }
        }
    }
    Piece { number: 10 }
    Piece { number: 11 }
    Piece { number: 9 }
    Piece { number: 12 }

    Item { id: numbers }
    Repeater { // what falls in this month
        model: 6
        Picture {
            readonly property real speed: square.look.fallSpeed * (.8 + .08 * index) / 1000
            readonly property real turn: square.look.fallTurn
            readonly property real ways: index * .37 + square.time * speed
            readonly property real way: ways - Math.floor(ways)
            source: square.look.falls
            x: square.width * ((index * .31 + .1) % 1) + 60 * square.unit * Math.sin(9 * way + index)
            y: square.height * (.25 + .65 * way)
            width: square.look.fallSize * square.unit
            height: width
            opacity: Math.min(1, 8 * way, 8 - 8 * way)
            rotation: turn * (square.time + 5 * index)
        }
    }
    Item {
        id: light
        width: 1000 * square.unit
        height: width
        opacity: 0
        visible: opacity > 0
        Picture { anchors.fill: parent; source: "rays"; tint: UiPalette.lamp }
        Picture { anchors.fill: parent; anchors.margins: parent.width / 5; source: "glow"; tint: UiPalette.lamp }
    }
    Item { // Andrew, who pulls the cloth off a new piece
        id: baker
        width: 330 * square.unit
        height: 330 * square.unit
        opacity: 0
        visible: opacity > 0
        Picture {
            x: 22 * square.unit
            width: 286 * square.unit
            height: width
            source: "Figures[Andrew_0]"
        }
        Picture {
            id: heap
            y: 160 * square.unit
            width: 330 * square.unit
            height: 230 * square.unit
            source: "square_cloth"
        }
    }
    Confetti { id: paper }
}
