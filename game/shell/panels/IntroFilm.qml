import QtQuick
import Vantorel
import "."

IntroFilm {
    storm: storm
    clouds: clouds
    rain: rain
    lightning: lightning
    umbrella: umbrella
    night: night
    lane: lane
    dark: dark
    owl: owl
    lamp: lamp
    eyes: [boy, miller, painter, teacher]
    stars: stars
    logo: logo
    objectName: "IntroFilm"
    anchors.fill: parent

    component Cloud: Picture { source: "2601-fe0f"; tint: UiPalette.storm }
    component Eyes: Picture { width: 74; height: 74; scale: 0; source: "1f440" }
    component Night: Rectangle { color: UiPalette.night }

    TownSquare {
        MarketStall { x: 200; y: 872 }
    }
    Night {
        id: night
        anchors.fill: parent
        opacity: 0
    }
    TownPicture {
        id: lane
        visible: false
        scale: 1.3
        Night {
            id: dark
            anchors.fill: parent
        }
        Picture {
            id: lamp
            x: 140
            y: 730
            width: 800
            height: 800
            opacity: 0
            scale: .3
            source: "glow"
            tint: UiPalette.sunTop
        }
        Picture { // lies over the town's own owl, and is wide awake
            id: owl
            x: lane.owl.x
            y: lane.owl.y
            width: lane.owl.width
            height: width
            scale: 0
            source: lane.owl.source
        }
        Eyes { id: boy; x: 297; y: 912 }
        Eyes { id: miller; x: 178; y: 630 }
        Eyes { id: painter; x: 983; y: 770 }
        Eyes { id: teacher; x: 503; y: 912 }
    }
    Item {
        id: storm
        anchors.fill: parent
        clip: true
        Rectangle {
            anchors.fill: parent
            opacity: .72
            color: UiPalette.storm
        }
        Item {
            id: rain
            y: -height / 4
            width: parent.width
            height: parent.height * 4 / 3
            Repeater {
                model: 4
                RainFall { y: index * height; width: rain.width; height: rain.height / 4 }
            }
        }
        Row {
            id: clouds
            y: -120
            spacing: -240
            Cloud { y: -100; width: 700; height: 700 }
            Cloud { width: 800; height: 800 }
            Cloud { y: -140; width: 760; height: 760 }
            Cloud { y: -20; width: 700; height: 700 }
        }
        Picture { id: umbrella; x: parent.width + 80; y: 1050; width: 260; height: 260; source: "2602-fe0f" }
        Rectangle {
            id: lightning
            anchors.fill: parent
            opacity: 0
            color: UiPalette.milk
        }
    }
    Burst { id: stars; x: parent.width / 2; y: 420; size: 64; speed: 800; life: 1.4 }
    GameLogo { id: logo; x: (parent.width - width) / 2; y: 150; width: 860; height: 258; scale: 0 }
}
