import QtQuick
import Vantorel
import "."

BattlePassRankRewardItem {
    free: free
    vip: vip
    width: 1040

    PassGift {
        id: free
        objectName: "free"
        x: 74
    }
    PassGift {
        id: vip
        objectName: "vip"
        x: 664
        golden: true
    }
}
