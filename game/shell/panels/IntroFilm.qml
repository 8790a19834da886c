import QtQuick
import Vantorel
import "."

IntroFilm {
    id: film
    town: town
    storm: storm
    night: night
    day: day
    clouds: clouds
    rain: rain
    lightning: lightning
    umbrella: umbrella
    owl: owl
    lights: [mill, school, left, right, lane]
    people: [gardener, baker, painter]
    stars: stars
    logo: logo
    anchors.fill: parent

    component Light: Picture { // in a window
        width: 230
        height: 230
        opacity: 0
        scale: .3
        source: "glow"
        tint: UiPalette.sunTop
    }
    component Person: Picture {
        y: 1290
        width: 300
        height: 300
        scale: 0
        transformOrigin: Item.Bottom
    }

    Item {
        id: town
        width: parent.width
        height: parent.height
        transformOrigin: Item.Center

        TownScene { anchors.fill: parent; light: UiPalette.stormLight }
        TownScene { id: night; anchors.fill: parent; opacity: 0; light: UiPalette.moonLight }
        Item { // on the usual canvas, whatever the screen's shape
            x: (parent.width - width) / 2
            y: parent.height - height
            width: 1080
            height: 2160

            Picture { id: owl; x: 690; y: 470; width: 130; height: 130; scale: 0; source: "1f989" }
            Light { id: mill; x: 205; y: 660 }
            Light { id: school; x: 430; y: 590 }
            Light { id: left; x: 640; y: 640 }
            Light { id: right; x: 750; y: 660 }
            Light { id: lane; x: 425; y: 1250 }
        }
        TownScene { id: day; anchors.fill: parent; opacity: 0 }
        Item {
            x: (parent.width - width) / 2
            y: parent.height - height
            width: 1080
            height: 2160
            Person { id: baker; x: 130; source: "1f468-1f3fe-200d-1f373" }
            Person { id: painter; x: 650; source: "1f468-1f3fb-200d-1f3a8" }
            Person { id: gardener; x: 390; source: "1f469-1f3fb-200d-1f33e" }
        }
    }
    Item {
        id: storm
        anchors.fill: parent
        clip: true
        RainFall { id: rain; y: -height / 4; width: parent.width; height: parent.height * 4 / 3 }
        Row {
            id: clouds
            y: 20
            spacing: -160
            Picture { width: 700; height: 700; source: "1f327-fe0f"; tint: UiPalette.stormLight }
            Picture { y: -130; width: 800; height: 800; source: "26c8-fe0f"; tint: UiPalette.stormLight }
            Picture { y: 60; width: 660; height: 660; source: "1f327-fe0f"; tint: UiPalette.stormLight }
        }
        Picture { id: umbrella; x: 1150; y: 1050; width: 260; height: 260; source: "2602-fe0f" }
        UiBackdrop {
            id: lightning
            anchors.fill: parent
            opacity: 0
            pattern: 0
            color: UiPalette.milk
            foot: UiPalette.sky
        }
    }
    Burst { id: stars; x: parent.width / 2; y: 420; size: 64; speed: 800; life: 1.4 }
    GameLogo {
        id: logo
        anchors.horizontalCenter: parent.horizontalCenter
        y: 300
        width: 860
        height: 258
        scale: 0
    }
}
