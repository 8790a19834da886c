import "."

UI_Shop_GemsOrCoins {
    isForCoins: true
    icon: "1fa99"
    title: "Obj/Name/Icon_Reward_Coins"
}
