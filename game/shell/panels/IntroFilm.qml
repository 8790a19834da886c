import QtQuick
import Vantorel
import "."

IntroFilm {
    town: town
    goods: stall.goods
    storm: storm
    clouds: clouds
    rain: rain
    lightning: lightning
    umbrella: umbrella
    night: night
    lights: [lamp, mill, school, left, right]
    people: [baker, farmer, painter]
    owl: owl
    earlyBird: earlyBird
    stars: stars
    logo: logo
    objectName: "IntroFilm"
    anchors.fill: parent

    component Light: Picture {
        width: 230
        height: 230
        opacity: 0
        scale: .3
        source: "glow"
        tint: UiPalette.sunTop
    }
    component Person: Picture {
        width: 230
        height: 230
        scale: 0
        transformOrigin: Item.Bottom
    }
    component Cloud: Picture { source: "2601-fe0f"; tint: UiPalette.storm }

    TownSquare {
        id: town
        transformOrigin: Item.Center
        MarketStall {
            id: stall
            x: 200
            y: 872
            goods.opacity: 0
            Person { id: baker; x: 62; y: 182; source: "1f469-1f3fb-200d-1f373" }
            Person { id: farmer; x: 390; y: 182; source: "1f468-1f3fd-200d-1f33e" }
            Person { id: painter; x: 222; y: 172; source: "1f469-1f3fe-200d-1f3a8" }
        }

        UiBackdrop {
            id: night
            x: -1080
            y: -2160
            width: 3240
            height: 4320
            opacity: 0
            pattern: 0
            color: UiPalette.night
            foot: UiPalette.night
        }
        Light { id: mill; x: 205; y: 660 }
        Light { id: school; x: 430; y: 590 }
        Light { id: left; x: 640; y: 640 }
        Light { id: right; x: 750; y: 660 }
        Light { id: lamp; x: 140; y: 860; width: 800; height: 700 }
        Picture { id: owl; x: 690; y: 470; width: 130; height: 130; scale: 0; source: "1f989" }
        Person { id: earlyBird; x: 262; y: 1054; source: baker.source } // the same baker, in the light
    }
    Item {
        id: storm
        anchors.fill: parent
        clip: true
        UiBackdrop {
            anchors.fill: parent
            opacity: .72
            pattern: 0
            color: UiPalette.storm
            foot: UiPalette.storm
        }
        RainFall { id: rain; y: -height / 4; width: parent.width; height: parent.height * 4 / 3 }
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
    GameLogo { id: logo; x: (parent.width - width) / 2; y: 150; width: 860; height: 258; scale: 0 }
}
