import QtQuick
import Vantorel
import "."

Item_CheckPointGrowthFund {
    stem: stem
    flower: flower
    leaf_Free: free
    leaf_Vip: gold
    btn_claim: pick
    width: 1080

    VineStem {
        id: stem
        x: 500
        isTree: true
    }
    GrowthLeaf {
        id: free
        x: 36
        y: 18
        isTree: true
    }
    GrowthLeaf {
        id: gold
        x: 592
        y: 18
        golden: true
    }
    VineFlower {
        id: flower
        x: 476
        y: 66
        isTree: true
    }
    UiButton {
        id: pick
        objectName: "pick"
        x: 428
        y: 172
        width: 224
        height: 88
        px: 42
        ramp: UiPalette.green
    }
}
