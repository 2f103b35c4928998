// Clips end, loop and are heard as loud as they were told to be.
#include "engine/Audio.h"
#include "EngineTest.h"
#include "engine/Assets.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"

namespace {
// Length is set by hand and not measured from the sound. A source ends by Length alone, so tests
// that open no device can leave the sound out.
std::shared_ptr<AudioClip> MakeClip(const std::string& name, float length, std::string sound = "") {
    auto clip = std::make_shared<AudioClip>();
    clip->Name = name;
    clip->Length = length;
    clip->Sound = std::move(sound);
    return clip;
}
// Silence.
std::string Wave(uint32_t seconds = 1, uint32_t rate = 8000) {
    // RestOfHeader is what follows the first 8 bytes of the 44-byte header: 4 for "WAVE", 24 for
    // the format chunk and 8 for the head of the data. One second at 8000 gives 8000 bytes of data
    // and 8036 as the size after "RIFF".
    constexpr uint32_t Plain = 1, Channels = 1, BytesOfSample = 1, SizeOfFormat = 16, RestOfHeader = 36;
    const uint32_t length = seconds * rate;
    // Copies the first bytes as they lie in memory. WAV wants the lowest byte first, which holds
    // on little-endian machines.
    auto number = [](uint32_t value, int bytes) { return std::string(reinterpret_cast<const char*>(&value), bytes); };
    const std::string format = number(Plain, 2) + number(Channels, 2) + number(rate, 4) +
                               number(rate * BytesOfSample, 4) + number(BytesOfSample, 2) +
                               number(8 * BytesOfSample, 2);
    // Samples of 8 bits have no sign, so their middle, 0x80, is silence. Zeros would be the lowest
    // level.
    return "RIFF" + number(RestOfHeader + length, 4) + "WAVEfmt " + number(SizeOfFormat, 4) + format + "data" +
           number(length, 4) + std::string(length, '\x80');
}
} // namespace

class AudioTest : public EngineTest {
protected:
    Ref<AudioSource> source;
    void SetUp() override {
        EngineTest::SetUp();
        source = SceneObject::Create("music")->AddComponent<AudioSource>();
    }
    // Listeners in Audio::Played outlast a test, but may hold references to its local variables,
    // as the one that collects names does.
    void TearDown() override {
        Audio::Played.Clear();
        EngineTest::TearDown();
    }
    static bool OpenSilentDevice() {
        // SDL reads this when the device is opened, so it has to be set before. The dummy driver
        // needs no sound hardware.
        setenv("SDL_AUDIODRIVER", "dummy", 1);
        return Audio::OpenDevice();
    }
    // The device gets its sounds with the next frame. This one is so short that nothing ends.
    static void LetItBegin() { Pass(0.0001, 0.0001); }
};

TEST_F(AudioTest, AClipEndsAfterItsLength) {
    source->Play();
    EXPECT_FALSE(source->IsPlaying()) << "it has none";
    source->Clip = MakeClip("a", 1);
    source->Play();
    // That makes 0.9 of 1 second. The 3 seconds in the pause don't count, and the last two frames
    // lead to 1.1, past the end.
    App::RunFrames(9, 0.1);
    EXPECT_TRUE(source->IsPlaying());
    Audio::SetPaused(true);
    App::RunFrames(30, 0.1);
    EXPECT_TRUE(source->IsPlaying());
    Audio::SetPaused(false);
    App::RunFrames(2, 0.1);
    EXPECT_FALSE(source->IsPlaying());
}

TEST_F(AudioTest, ALoopEndsWithItsClipOrWhenItIsHidden) {
    source->Clip = MakeClip("a", 1);
    source->Loop = true;
    source->Play();
    App::RunFrames(30, 0.1);
    EXPECT_TRUE(source->IsPlaying());
    // Another clip ends the playing even of a loop and doesn't begin by itself: Play() is needed
    // again.
    source->Clip = MakeClip("b", 1);
    EXPECT_FALSE(source->IsPlaying());
    source->Play();
    source->Object().SetActive(false);
    EXPECT_FALSE(source->IsPlaying());
}

TEST_F(AudioTest, WhatBeginsIsToldWithItsVolume) {
    std::vector<std::string> played;
    Audio::Played.Add([&](const AudioClip& clip, float volume) { played.push_back(clip.Name + ToText(volume)); });
    source->Clip = MakeClip("a", 1);
    source->Volume = 0.5f;
    source->Play();
    source->Object().SetActive(false);
    // Showing the object now starts the clip without Play(), which gives the second "a0.5".
    // PlayOnce() has no source and is told with volume 1.
    source->PlayWhenShown = true;
    source->Object().SetActive(true);
    EXPECT_TRUE(source->IsPlaying());
    Audio::PlayOnce(MakeClip("b", 1));
    EXPECT_EQ(played, (std::vector<std::string>{"a0.5", "a0.5", "b1"}));
}

TEST_F(AudioTest, TheDevicePlaysWhatTheSourcesDo) {
    ASSERT_TRUE(OpenSilentDevice());
    source->Clip = MakeClip("a", 1, Wave());
    source->Play();
    Audio::PlayOnce(MakeClip("b", 1, Wave()));
    // Bytes that are no WAV are left out without disturbing the others, so two of the three sounds
    // are heard.
    Audio::PlayOnce(MakeClip("broken", 1, "no sound"));
    LetItBegin();
    EXPECT_EQ(Audio::CountHeard(), 2);
    source->Stop();
    // A stop reaches the device with the next frame, as a start does.
    App::RunFrame(0.0001);
    EXPECT_EQ(Audio::CountHeard(), 1);
    Audio::CloseDevice();
    EXPECT_EQ(Audio::CountHeard(), 0);
}

// A player who travels hears a dozen pieces of music, which mustn't all stay in memory.
TEST_F(AudioTest, MusicThatIsOverTakesNoMemoryForLong) {
    ASSERT_TRUE(OpenSilentDevice());
    const std::string music = Wave(30, 44100);
    std::vector<std::shared_ptr<AudioClip>> clips;
    // All six clips stay alive in the vector, so only what was made from them for playing can be
    // given up.
    for (int i = 0; i < 6; ++i) {
        clips.push_back(MakeClip("music", 30, music));
        source->Clip = clips.back();
        source->Play();
        LetItBegin();
        ASSERT_EQ(Audio::CountHeard(), 1) << i;
    }
    // The six files together have less than 8 million bytes. The limit of 26,214,400 can only be
    // passed by the larger forms made for playing, if those of finished pieces were kept.
    EXPECT_LT(Audio::MemoryTaken(), 25u << 20);
    source->Clip = clips.front();
    source->Play();
    LetItBegin();
    EXPECT_EQ(Audio::CountHeard(), 1) << "it is made ready again";
    Audio::CloseDevice();
}
