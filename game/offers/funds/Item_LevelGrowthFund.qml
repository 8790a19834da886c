import QtQuick
import Vantorel
import "."

Item_LevelGrowthFund {
    id: cell
    stem: stem
    flower: flower
    leaf_Free: free
    leaf_Vip: gold
    face_Free: freeFace
    face_Vip: goldFace
    trans_freeReward: freePrizes
    trans_VipReward: goldPrizes
    go_FreeClaimed: freeTick
    go_VipClaimed: goldTick
    go_Viplock: lock
    btn_claimFree: pick
    btn_claimVip: pickGold
    width: 1080

    VineStem {
        id: stem
        x: 500
    }
    Item {
        id: free
        x: 36
        y: 18
        width: 452
        height: 238
        transformOrigin: Item.Right

        VineLeaf { id: freeFace }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            anchors.horizontalCenterOffset: -8
            y: 16
            spacing: -10
            PrizeRow { id: freePrizes; cell: 132 }
        }
        UiDot {
            id: freeTick
            x: 248
            y: 104
            height: 70
            ramp: UiPalette.green
            icon: "tick"
        }
        UiButton {
            id: pick
            objectName: "pick"
            x: 106
            y: 150
            width: 224
            height: 88
            px: 42
            ramp: UiPalette.green
        }
    }
    Item {
        id: gold
        x: 592
        y: 18
        width: 452
        height: 238
        transformOrigin: Item.Left

        VineLeaf { id: goldFace; golden: true }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            anchors.horizontalCenterOffset: 8
            y: 16
            spacing: -10
            PrizeRow { id: goldPrizes; cell: 132 }
        }
        UiDot {
            id: goldTick
            x: 248
            y: 104
            height: 70
            ramp: UiPalette.green
            icon: "tick"
        }
        Picture {
            id: lock
            x: 362
            y: 122
            width: 88
            height: 88
            source: "1f512"
        }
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
