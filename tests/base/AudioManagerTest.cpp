#include "base/AudioManager.h"
#include "engine/Sound.h"
#include "tests/support/Game.h"

struct AudioManagerTest : GameTest {
    struct Ear : SilentSound {
        double music = -1;
        void setVolume(double, double newMusic) override { music = newMusic; }
    };
    Ear* ear = new Ear;
    AudioManagerTest() { setSound(std::unique_ptr<Sound>(ear)); }
    AudioManager& audio = AudioManager::Instance();
    const double full = audio.audioClipSO.homeBgm.volumn;
};

TEST_F(AudioManagerTest, EveryMomentHasItsSound)
{
    EXPECT_EQ(logged, QStringList()); // it names the slots without one
    EXPECT_EQ(audio.audioClipSO.Composites.size(), 12);
    EXPECT_FALSE(audio.audioClipSO.levelBgms.isEmpty());
}

TEST_F(AudioManagerTest, EffectsObeyTheirSwitch)
{
    audio.PlayEffect(&AudioClipSO::Button); // the profile has told nothing yet
    EXPECT_EQ(ear->played, QStringList());
    audio.isEffectOn = true;
    audio.isMusicOn = false;
    audio.PlayEffect(&AudioClipSO::Button);
    for (const int level : { -1, 0, 1, 12, 13 })
        audio.PlayMergeSound(level);
    EXPECT_EQ(ear->played, QStringList({ "Button", "Merge_1", "Merge_12" }));
}

TEST_F(AudioManagerTest, MusicThatIsOffPlaysOnInSilence)
{
    audio.isMusicOn = false;
    audio.PlayBGM();
    EXPECT_EQ(ear->looping, "homeBgm");
    EXPECT_EQ(ear->music, 0);
    audio.isMusicOn = true;
    audio.ChangeActivePlayBGM();
    run(.5);
    EXPECT_NEAR(ear->music, full / 2, .05);
    run(.6);
    EXPECT_FLOAT_EQ(ear->music, full);
    audio.isMusicOn = false;
    audio.ChangeActivePlayBGM();
    EXPECT_EQ(ear->music, 0);
    EXPECT_EQ(ear->looping, "homeBgm");
}

TEST_F(AudioManagerTest, MusicIsSilentDuringAnAdvert)
{
    audio.PlayBGM();
    audio.PauseBGM();
    audio.PlayInMergeBGM(true);
    EXPECT_EQ(ear->music, 0);
    EXPECT_EQ(ear->looping, "levelBgm");
    audio.UnPauseBGM();
    EXPECT_FLOAT_EQ(ear->music, audio.audioClipSO.levelBgms[0].volumn);
    audio.StopBGM();
    EXPECT_EQ(ear->looping, "");
    audio.PlayBGM({});
    EXPECT_EQ(logged.size(), 1);
    EXPECT_EQ(ear->looping, "");
}
