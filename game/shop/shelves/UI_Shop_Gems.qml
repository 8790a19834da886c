import "."

UI_Shop_GemsOrCoins {
    icon: "1f48e"
    title: "Obj/Name/Icon_Reward_Gems"
}
