import QtQuick
import Vantorel
import "."

Item_LevelGrowthFund {
    stem: stem
    flower: flower
    leaf_Free: free
    leaf_Vip: gold
    btn_claimFree: pick
    btn_claimVip: pickGold
    width: 1080

    VineStem {
        id: stem
        x: 500
    }
    GrowthLeaf {
        id: free
        x: 36
        y: 18
        UiButton {
            id: pick
            objectName: "pick"
            x: 106
            y: 150
            width: 224
            height: 88
            px: 42
            ramp: UiPalette.berry
            quick: true
        }
    }
    GrowthLeaf {
        id: gold
        x: 592
        y: 18
        golden: true
        UiButton {
            id: pickGold
            objectName: "pickGold"
            x: 122
            y: 150
            width: 224
            height: 88
            px: 42
            ramp: UiPalette.honey
        }
    }
    VineFlower {
        id: flower
        x: 476
        y: 66
    }
}
