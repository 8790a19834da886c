/*
 * Tests the speakers without a sound device: they are given a factory for voices that only write
 * down what they are told. Each new voice gets its own record in a deque, and the tests find a
 * record by the sound's name in its url. Time passes only through run(), so a fade can be checked
 * halfway. The last test uses the speakers that makeSpeakers() builds instead.
 */
#include "engine/sound/Speakers.h"
#include "tests/support/Game.h"
#include <deque>
#include <numeric>

namespace {

struct Heard {
    QString url;
    bool isPlaying = false, endless = false, rests = false;
    double volume = 1;
    int starts = 0;
};

class TestVoice : public Voice {
public:
    explicit TestVoice(Heard& heard) : m_heard(heard) {}
    void start(const QString& url, bool endless) override
    {
        m_heard.url = url;
        m_heard.endless = endless;
        m_heard.isPlaying = true;
        ++m_heard.starts;
    }
    void setVolume(double volume) override { m_heard.volume = volume; }
    void stop() override { m_heard.isPlaying = false; }
    void rest(bool isOn) override
    {
        m_heard.rests = isOn;
        // A rest ends a short effect for good, while an endless sound stays marked as playing and
        // only rests.
        m_heard.isPlaying &= m_heard.endless;
    }

private:
    Heard& m_heard;
};

struct SoundTest : GameTest {
    // A deque, because the voices hold references to these records, and emplace_back leaves
    // references to a deque's elements valid. A vector would move them when it grows.
    std::deque<Heard> voices;
    Speakers real { [this] { return std::make_unique<TestVoice>(voices.emplace_back()); } };
    Sound& speakers = real;

    // Finds the first record whose url contains the name. A voice that is used again has a new
    // url, so its former sound is no longer found; then the default record comes back, with no
    // starts and volume 1.
    const Heard& voiceOf(const QString& name) const
    {
        static const Heard none;
        const auto found = std::find_if(voices.begin(), voices.end(), [&](auto& v) { return v.url.contains(name); });
        return found == voices.end() ? none : *found;
    }
    int starts() const
    {
        return std::accumulate(
            voices.begin(), voices.end(), 0, [](int sum, auto& voice) { return sum + voice.starts; });
    }
};

}

TEST_F(SoundTest, EffectsShareEightVoices)
{
    for (int i = 0; i < 7; ++i)
        speakers.play("complete", 1);
    speakers.play("Button", .5); // the shortest effect
    EXPECT_EQ(std::count_if(voices.begin(), voices.end(), [](auto& voice) { return voice.starts == 1; }), 8);
    EXPECT_EQ(voiceOf("Button").volume, .5);
    speakers.play("Get_Good", 1); // takes the place of the one that ends first
    // No url names Button any more, so this is the empty record. The voice went on to Get_Good,
    // which is its second start: 8 + 1 = 9 starts in all.
    EXPECT_EQ(voiceOf("Button").starts, 0);
    EXPECT_EQ(voiceOf("Get_Good").starts, 2);
    EXPECT_EQ(starts(), 9);
}

TEST_F(SoundTest, HeldEffectsGoOnUntilLetGo)
{
    const int rain = speakers.hold("complete", .5);
    EXPECT_TRUE(voiceOf("complete").endless);
    for (int i = 0; i < 20; ++i)
        speakers.play("Button", 1);
    EXPECT_EQ(voiceOf("complete").starts, 1); // no other effect took its voice
    speakers.letGo(rain);
    EXPECT_FALSE(voiceOf("complete").isPlaying);
    // Held effects give up their voices to nobody: eight holds take all eight, and the ninth gets
    // 0, which stands for no voice.
    for (int i = 0; i < 8; ++i)
        EXPECT_NE(speakers.hold("complete", 1), 0);
    EXPECT_EQ(speakers.hold("complete", 1), 0);
    speakers.play("Button", 1);
    speakers.letGo(rain); // let go long ago: nothing happens
    // The old number must not stop a later hold that may now use the same voice, so all eight
    // still play.
    EXPECT_EQ(
        std::count_if(voices.begin(), voices.end(), [](auto& voice) { return voice.endless && voice.isPlaying; }), 8);
}

TEST_F(SoundTest, MusicFadesIntoTheNext)
{
    speakers.loop("homeBgm", 1);
    // The fade lasts one second, so half a second gives about .5, and 1.1 seconds in all are past
    // its end.
    run(.5);
    EXPECT_NEAR(voiceOf("homeBgm").volume, .5, .05);
    run(.6);
    EXPECT_EQ(voiceOf("homeBgm").volume, 1);
    EXPECT_TRUE(voiceOf("homeBgm").endless);

    loop().scale = 0; // music fades even while the game stands still
    speakers.loop("complete", 1);
    run(.5);
    EXPECT_NEAR(voiceOf("homeBgm").volume, .5, .05);
    EXPECT_NEAR(voiceOf("complete").volume, .5, .05);
    speakers.loop("homeBgm", 1); // the former music, which still fades, goes on where it is
    run(1.1);
    // One start shows that the music was turned up again from about .5, not begun anew.
    EXPECT_EQ(voiceOf("homeBgm").starts, 1);
    EXPECT_EQ(voiceOf("homeBgm").volume, 1);
    EXPECT_FALSE(voiceOf("complete").isPlaying);

    speakers.stopLoop(1);
    run(1.1);
    EXPECT_FALSE(voiceOf("homeBgm").isPlaying);
}

TEST_F(SoundTest, MusicThatChangesQuicklyIsNeverCutOff)
{
    speakers.loop("homeBgm", 0);
    speakers.loop("complete", 1);
    run(.2);
    speakers.loop("chest_open", 1);
    run(.2);
    EXPECT_TRUE(voiceOf("homeBgm").isPlaying);
    // homeBgm started at full volume and has faded for .4 of a second, which leaves about .6.
    // Music that is fading out keeps its own voice, however many pieces follow it.
    EXPECT_GT(voiceOf("homeBgm").volume, .5);
    EXPECT_LT(voiceOf("complete").volume, .2);
    run(1);
    for (const char* gone : { "homeBgm", "complete" })
        EXPECT_FALSE(voiceOf(gone).isPlaying) << gone;
    EXPECT_EQ(voiceOf("chest_open").volume, 1);
}

TEST_F(SoundTest, AnAccompanimentComesAndGoesWithItsMusic)
{
    speakers.loop("chest_open", 0);
    speakers.loop("homeBgm", 1, "complete");
    run(1.1);
    EXPECT_EQ(voiceOf("homeBgm").volume, 1);
    EXPECT_EQ(voiceOf("complete").volume, 1);
    EXPECT_FALSE(voiceOf("chest_open").isPlaying);
    // The same music without its accompaniment: homeBgm plays on, and only "complete" fades out.
    speakers.loop("homeBgm", 1);
    run(1.1);
    EXPECT_TRUE(voiceOf("homeBgm").isPlaying);
    EXPECT_FALSE(voiceOf("complete").isPlaying);
}

TEST_F(SoundTest, MutedMusicPlaysOn)
{
    speakers.setVolume(0, 0);
    speakers.loop("homeBgm", 0);
    speakers.play("Button", 1);
    EXPECT_EQ(voiceOf("Button").starts, 0);
    // A muted effect isn't started at all, but muted music is, at volume 0. So it can be turned up
    // later in the middle of the tune, without a second start.
    EXPECT_TRUE(voiceOf("homeBgm").isPlaying);
    EXPECT_EQ(voiceOf("homeBgm").volume, 0);
    speakers.setVolume(1, .4);
    EXPECT_EQ(voiceOf("homeBgm").volume, .4);
    EXPECT_EQ(voiceOf("homeBgm").starts, 1);
}

TEST_F(SoundTest, WhatIsEndlessGoesOnAfterARest)
{
    // Lists the sounds that can be heard now, by file name without folder and ending. They are
    // sorted, so the order of the voices doesn't matter.
    const auto playing = [this] {
        QStringList names;
        for (const auto& voice : voices)
            if (voice.isPlaying && !voice.rests)
                names << voice.url.section('/', -1).section('.', 0, 0);
        names.sort();
        return names.join(' ');
    };
    speakers.loop("homeBgm", 0);
    speakers.hold("complete", 1);
    speakers.play("Button", 1);
    const QString endless = "complete homeBgm";
    speakers.rest(true);
    EXPECT_EQ(playing(), "");
    speakers.play("Get_Good", 1); // a short effect isn't made up for after the rest
    EXPECT_EQ(playing(), "");
    // A hold that begins during the rest stays silent until the rest is over, and is heard then.
    speakers.hold("chest_open", 1);
    EXPECT_EQ(playing(), "");
    speakers.rest(false);
    EXPECT_EQ(playing(), "chest_open " + endless);
    EXPECT_EQ(voiceOf("homeBgm").starts, 1) << "where it stood";
}

TEST_F(SoundTest, AnUnknownSoundLeavesTheRestAlone)
{
    speakers.loop("homeBgm", 0);
    speakers.loop("nothing", 0);
    speakers.play("nothing", 1);
    EXPECT_EQ(starts(), 1);
    EXPECT_TRUE(voiceOf("homeBgm").isPlaying);
    EXPECT_EQ(speakers.length("nothing"), 0);
    // Wide bounds, from .05 to .75: the length must be known, but the sound itself may be edited.
    EXPECT_NEAR(speakers.length("Button"), .4, .35);
}

TEST_F(SoundTest, RealSpeakersNeedNoDevice)
{
    setSound(makeSpeakers());
    sound().loop("homeBgm");
    // More effects than there are voices, so some must be taken over here too.
    for (int i = 0; i < 20; ++i)
        sound().play("Button");
    run(1);
    QCoreApplication::processEvents();
    sound().stopLoop();
    EXPECT_GT(sound().length("homeBgm"), 1);
}
