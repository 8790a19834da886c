import QtQuick
import Vantorel
import "."

// A large picture of the town, which fills the screen. In front of each stand one or two neighbours who aren't painted
// into it, so that they can move. Children are placed on a canvas of 1080 x 2160 over the picture.
Picture {
    id: town
    default property alias things: near.data
    property alias owl: first
    readonly property var neighbours: [first, second]
    readonly property var homes: ({ // by picture: where its neighbours stand, and the light there
        chapter00_Skin: [ // Mill Lane at dusk
            { who: "1f989", x: 540, foot: 662, size: 120, light: UiPalette.locked },
            { who: "1f408", x: 537, foot: 1374, size: 170, light: UiPalette.lamp }],
        chapter01_Skin: [
            { who: "1f408", x: 660, foot: 800, size: 190, light: UiPalette.lamp }],
        chapter02_Skin: [
            { who: "1f9a2", x: 330, foot: 1120, size: 120, light: "white" },
            { who: "1f54a-fe0f", x: 430, foot: 620, size: 110, light: "white" }],
        chapter03_Skin: [
            { who: "1f407", x: 620, foot: 1530, size: 150, light: "white" },
            { who: "1f426", x: 800, foot: 476, size: 76, light: "white" }],
        chapter04_Skin: [
            { who: "1f994", x: 510, foot: 1540, size: 160, light: UiPalette.lamp }],
        chapter05_Skin: [
            { who: "1f98b", x: 400, foot: 720, size: 92, light: UiPalette.lamp },
            { who: "1f98b", x: 730, foot: 690, size: 76, light: UiPalette.lamp }],
        chapter06_Skin: [
            { who: "1f989", x: 830, foot: 812, size: 130, light: UiPalette.lamp },
            { who: "1f407", x: 410, foot: 1540, size: 150, light: UiPalette.locked }],
        chapter07_Skin: [
            { who: "1f986", x: 330, foot: 1540, size: 260, light: "white" },
            { who: "1f425", x: 650, foot: 1535, size: 110, light: "white" }],
        chapter08_Skin: [
            { who: "1f408", x: 420, foot: 1474, size: 140, light: UiPalette.locked },
            { who: "1f99e", x: 640, foot: 1474, size: 120, light: UiPalette.locked }],
        halloween_Skin: [
            { who: "1f408-200d-2b1b", x: 440, foot: 1560, size: 150, light: "white" },
            { who: "1f987", x: 640, foot: 420, size: 90, light: "white" }],
        christmas_Skin: [
            { who: "1f427", x: 400, foot: 1540, size: 130, light: "white" }],
        valentine_Skin: [
            { who: "1f54a-fe0f", x: 850, foot: 560, size: 120, light: "white" }],
        thanksgiving_Skin: [
            { who: "1f983", x: 712, foot: 1466, size: 136, light: "white" }],
        newyear_Skin: [
            { who: "1f408", x: 370, foot: 1484, size: 150, light: UiPalette.lamp }]
    })
    anchors.centerIn: parent // the houses are in the picture's middle, so that a wide window shows them, too
    width: Math.max(parent.width, parent.height / 2)
    height: 2 * width
    source: "chapter00_Skin"

    component Neighbour: Picture {
        property var home
        visible: home !== undefined
        x: visible ? home.x - width / 2 : 0
        y: visible ? home.foot - height : 0
        width: visible ? home.size : 0
        height: width
        source: visible ? home.who : ""
        tint: visible ? home.light : "white"
        transformOrigin: Item.Bottom
    }
    component Canvas: Item {
        width: 1080
        height: 2160
        scale: town.width / width
        transformOrigin: Item.TopLeft
    }

    Canvas {
        Neighbour { id: first; home: (town.homes[town.source] ?? [])[0] }
        Neighbour { id: second; home: (town.homes[town.source] ?? [])[1] }
    }
    Canvas { id: near }
}
