import QtQuick
import Vantorel
import "."

// The market stall with its wares, on the first loading screen and in the intro film.
Item {
    width: 680
    height: 640

    component Ware: Picture {
        property double size
        width: size
        height: size
    }

    StallWood {}
    StallWood { counter: true }
    Ware { x: 10; y: 280; size: 140; source: "1f9fa" }
    Ware { x: 150; y: 318; size: 96; source: "1f9c1" }
    Ware { x: 236; y: 330; size: 90; source: "1f950" }
    Ware { x: 330; y: 324; size: 94; source: "1f370" }
    Ware { x: 430; y: 296; size: 120; source: "1f490" }
    Ware { x: 548; y: 334; size: 82; source: "1f34b" }
    Ware { x: 604; y: 338; size: 74; source: "1f34e" }
    UiAwning { x: -30; width: 740; height: 176; stripes: 9 }
    UiCard { x: -34; y: -14; width: 748; height: 34; radius: 17 }
}
