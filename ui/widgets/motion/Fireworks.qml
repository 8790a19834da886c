import QtQuick
import Vantorel
import "."

Fireworks {
    Repeater {
        model: [UiPalette.coral, UiPalette.honey, UiPalette.blue, UiPalette.green, UiPalette.berry]
        Burst {
            source: "glow"
            tints: [modelData.light, modelData.base, UiPalette.milk]
            size: 84
            speed: 700
            pull: 420
            life: 1.1
        }
    }
}
