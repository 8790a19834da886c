// The sounds of the game by the moment they belong to, as content/settings/SO_AudioClip.json fills them.
#pragma once
#include "engine/data/Json.h"
#include <QList>

struct AudioClipData {
    QString audioClip; // the sound's simple name; empty: nothing is played
    float volumn = 1;
};

class AudioClipSO {
public:
    AudioClipSO(); // a slot without a sound stays empty and is logged

#define CLIP(name) AudioClipData name = One(#name)
private:
    Json m_asset; // what the slots below are read from

public:
    CLIP(homeBgm);
    QList<AudioClipData> levelBgms = All("levelBgms");
    QList<AudioClipData> Composites = All("Composites"); // by the merged item's level, from 1

    CLIP(Tap_Eliminate);
    CLIP(Produce);
    CLIP(Produce_EXP);
    CLIP(Produce_Bubble);
    CLIP(Break_Initial);
    CLIP(Break_Cobweb);
    CLIP(Break_Bubble);
    CLIP(Break_Box);
    CLIP(Use_Coins);
    CLIP(merge_tips);
    CLIP(put_down);
    CLIP(Get_EXP);
    CLIP(Get_Coins);
    CLIP(Get_Gems);
    CLIP(Get_Energy);
    CLIP(Get_Reward);
    CLIP(Get_Good);
    CLIP(Button);
    CLIP(Window_Open);
    CLIP(Window_Close);
    CLIP(Get_EXPReward);
    CLIP(Recharge);
    CLIP(Shop_Buy);
    CLIP(moveHomePage);
    CLIP(getNewMergeItem);
    CLIP(wolfHowls);
    CLIP(unlockSellReturnBtn);
    CLIP(unlockStorePackOne);
    CLIP(taskFinishFlyNear);
    CLIP(taskFinishFlyFar);
    CLIP(finishTaskAndGetStar);
    CLIP(chainBookOpen);
    CLIP(boxGetReward);
    CLIP(btn_Receive);
    CLIP(spinReward);
    CLIP(chest_open);
    CLIP(chest_reward_show);
    CLIP(complete);
    CLIP(cardPackShake);
    CLIP(cardPackTear);
    CLIP(cardPackOpen);
    CLIP(cardTurn);
    CLIP(cardGolden);
    CLIP(stamp);
    CLIP(pageComplete);
    CLIP(albumComplete);
    CLIP(firework);
    CLIP(clockTick);
    CLIP(ovenBell);
    CLIP(chew);
#undef CLIP

private:
    AudioClipData One(const char* slot) const;
    QList<AudioClipData> All(const char* slot) const;
};
