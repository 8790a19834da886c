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
    people: sellers.all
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
    component Cloud: Picture { source: "2601-fe0f"; tint: UiPalette.storm }

    TownSquare {
        id: town
        transformOrigin: Item.Center
        MarketStall {
            id: stall
            x: 200
            y: 872
            goods.opacity: 0
            StallPeople { id: sellers }
        }

        Rectangle {
            id: night
            x: -1080
            y: -2160
            width: 3240
            height: 4320
            opacity: 0
            color: UiPalette.night
        }
        Light { id: mill; x: 205; y: 660 }
        Light { id: school; x: 430; y: 590 }
        Light { id: left; x: 640; y: 640 }
        Light { id: right; x: 750; y: 660 }
        Light { id: lamp; x: 140; y: 860; width: 800; height: 700 }
        Picture { id: owl; x: 690; y: 470; width: 130; height: 130; scale: 0; source: "1f989" }
        Picture { // the same baker, in the light
            id: earlyBird
            x: stall.x + sellers.baker.x
            y: stall.y + sellers.baker.y
            width: sellers.baker.width
            height: width
            scale: 0
            transformOrigin: Item.Bottom
            source: sellers.baker.source
        }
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
